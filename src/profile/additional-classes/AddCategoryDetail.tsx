import { useEffect } from 'react';
import { TopicQuestionsForm } from '@/auth';
import { useLoaded } from '@/services/hooks/useLoaded';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { FormPage, LoadFrame } from '@/widgets';
import { useSaveThen } from '../shared/useSaveThen';
import { loadQuestions, saveAnswers } from './api';

const backToList = () => navigate('AdditionalClassesyouTeach');

export function AddCategoryDetail({ params: { title } }: ScreenProps<'AddCategoryDetail'>) {
  useHeader({ title: title || 'Default Title' });
  const { data: questions, status, message, reload } = useLoaded(() => loadQuestions(title));
  const [save, isSaving] = useSaveThen(saveAnswers, backToList);

  useEffect(() => {
    if (questions === null) backToList();
  }, [questions]);

  return (
    <LoadFrame status={status} label="Loading" message={message} onRetry={reload}>
      {questions ? (
        <FormPage>
          <TopicQuestionsForm
            topicQuestions={questions}
            isSubmitting={isSaving}
            saveEnrollment={(answers, isAllValid) => isAllValid && save(answers)}
          />
        </FormPage>
      ) : null}
    </LoadFrame>
  );
}
