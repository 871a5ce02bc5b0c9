import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { type TopicAnswers, TopicQuestionsForm } from '@/auth';
import { useForgetTyping, useTyping } from '@/platform/common/halfTyped';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { FormPage, LoadFrame } from '@/widgets';
import { loadQuestions, saveAnswers } from './api';

const backToList = () => navigate('AdditionalClassesyouTeach');

/** The questions of each added class in turn. */
export function AddCategoryDetail({ params: { title } }: ScreenProps<'AddCategoryDetail'>) {
  const { data: sets, status, message, reload } = useLoaded(() => loadQuestions(title));
  const [place, setPlace] = useState(0);
  const page = useRef<ScrollView>(null);
  const questions = sets?.[place];
  useHeader({ title: (place > 0 && questions?.topicName) || title || 'Default Title' });

  const [save, isSaving] = useSubmitOnce(async (answers: TopicAnswers) => {
    await saveAnswers(answers);
    setPlace(place + 1);
    page.current?.scrollTo({ y: 0, animated: false });
  });

  const isDone = sets !== undefined && !questions;
  const noteTyping = useTyping(undefined);
  const forgetTyping = useForgetTyping();
  // The classes are in no list until all is answered. So the page counts as half typed from the start, and stays open.
  useEffect(() => {
    if (isDone) forgetTyping();
    else noteTyping();
  });
  useFocusEffect(
    useCallback(() => {
      if (isDone) backToList();
    }, [isDone]),
  );

  return (
    <LoadFrame status={status} label="Loading" message={message} onRetry={reload}>
      {questions ? (
        <FormPage ref={page}>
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
