import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { inBackground } from '@/services/log';
import { destinationOf } from '@/services/navigation/DESTINATION';
import { navigate } from '@/services/navigation/NavigationService';
import { goToStep, refreshUserOrStartAnew } from '@/services/navigation/steps';
import { doneUnlessRefused } from '@/services/network/changes';
import { RequestError } from '@/services/network/RequestError';
import { accepted } from '@/services/network/readReply';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { FormPage } from '@/widgets';
import { loadUnansweredCategories, saveCategoryAnswers } from '../../category-questions/api';
import type { TopicAnswers } from '../../category-questions/questionnaire';
import { TopicQuestionsForm } from '../../category-questions/TopicQuestionsForm';
import { StepFrame } from '../../onboarding/StepFrame';
import { StepTitle } from '../../onboarding/StepTitle';

/** The questions of each further category in turn. */
export function AddCategoryInformation() {
  const loaded = useLoaded(loadSetsOrLeave);
  const [place, setPlace] = useState(0);
  const page = useRef<ScrollView>(null);
  const sets = loaded.data ?? [];
  const current = sets[place];

  const [saveEnrollment, isSubmitting] = useSubmitOnce(async (answers: TopicAnswers, isAllValid: boolean) => {
    if (!isAllValid) return;
    doneUnlessRefused(await saveCategoryAnswers({ ...answers, fromPage: 'enrollAllTopicDetails' }));
    if (place === sets.length - 1) return goToDashboard();
    setPlace(place + 1);
    page.current?.scrollTo({ y: 0, animated: false });
  });

  return (
    <StepFrame loaded={loaded} label="Loading">
      {current ? (
        <FormPage ref={page}>
          <StepTitle>{`Complete Category details for ${current.topicName ?? ''}`}</StepTitle>
          <TopicQuestionsForm
            topicQuestions={current}
            isSubmitting={isSubmitting}
            saveEnrollment={saveEnrollment}
          />
        </FormPage>
      ) : null}
    </StepFrame>
  );
}

async function loadSetsOrLeave() {
  const reply = await loadUnansweredCategories();
  const { topicAttributeList: sets = [], nextStep } = reply;
  if (accepted(reply) && sets.length > 0) return sets;

  const route = destinationOf(nextStep);
  if (accepted(reply) || nextStep === 'DASHBOARD') await goToDashboard();
  else if (route && route !== 'AddCategoryInformation') await goToStep(nextStep, { replace: true });
  else throw new RequestError('unusable', 'The reply has neither questions nor another step');
  return [];
}

async function goToDashboard() {
  if (!(await refreshUserOrStartAnew())) return;
  inBackground(StorageUtils.setActiveStep('DASHBOARD'), 'Storing the step');
  navigate('Dashboard');
}
