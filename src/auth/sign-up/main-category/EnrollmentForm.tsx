import { useRef, useState } from 'react';
import type { View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { goToStep } from '@/services/navigation/steps';
import { accepted } from '@/services/network/readReply';
import { showToast } from '@/services/showToast';
import { showSnackBarMessage } from '@/services/snackBar';
import { type FieldHandle, StepsView, useScrollIntoView } from '@/widgets';
import type { TopicAnswers } from '../../category-questions/questionnaire';
import { TopicQuestionsForm } from '../../category-questions/TopicQuestionsForm';
import { StepTitle } from '../../onboarding/StepTitle';
import { AddressSection } from './AddressSection';
import { type Enrollment, saveEnrollmentData } from './api';
import { DegreeSection } from './DegreeSection';
import { checkDetails, NO_DETAILS, refusalText, type Section } from './details';
import { LanguageSection } from './LanguageSection';

type Props = { enrollment: Enrollment; countryId: Promise<number | string> };

const FILL_ALL = 'Please fill all the fields';

export function EnrollmentForm({ enrollment, countryId }: Props) {
  const { providerType, googleAddressId } = enrollment;
  const [details, setDetails] = useState(NO_DETAILS);
  const [marked, setMarked] = useState<Section[]>([]);
  const languageSection = useRef<View>(null);
  const degreeSection = useRef<View>(null);
  const addressSection = useRef<View>(null);
  const addressLine = useRef<FieldHandle>(null);
  const scrollIntoView = useScrollIntoView();

  function reveal(section: Section) {
    const sections = { degree: degreeSection, address: addressSection, languages: languageSection };
    if (section === 'address') addressLine.current?.focus();
    // After the focus too: the questions below are scrolling to the first of their own failures.
    scrollIntoView(sections[section === 'languageNames' ? 'languages' : section].current);
  }

  const [saveEnrollment, isSubmitting] = useSubmitOnce(async (answers: TopicAnswers, isAllValid: boolean) => {
    const { params, failing } = checkDetails(details, providerType);
    setMarked(failing);
    if (failing[0]) reveal(failing[0]);
    if (failing[0] || !isAllValid) return showToast(FILL_ALL);

    const country = providerType === 'COMPANY' && { countryId: await countryId };
    const reply = await saveEnrollmentData({ ...params, ...country, googleAddressId, ...answers });
    if (accepted(reply)) return goToStep(reply.nextStep, { replace: true });
    const refusal = refusalText(reply.errors);
    if (refusal) showSnackBarMessage('negetive', refusal);
    else showToast(FILL_ALL);
  });

  return (
    <>
      {providerType === 'INDIVIDUAL' ? (
        <>
          <StepsView activeStep={1} />
          <LanguageSection
            ref={languageSection}
            rows={details.languages}
            onChange={(languages) => setDetails({ ...details, languages })}
            isValid={!marked.includes('languages')}
            onValidChange={(isValid) =>
              setMarked(
                isValid ? marked.filter((section) => section !== 'languages') : [...marked, 'languages'],
              )
            }
            areNamesValid={!marked.includes('languageNames')}
          />
          <DegreeSection
            ref={degreeSection}
            degree={details.degree}
            onChange={(degree) => setDetails({ ...details, degree })}
            degreeTypes={enrollment.degreeTypes}
            isValid={!marked.includes('degree')}
          />
        </>
      ) : (
        <StepTitle>You are just a few steps away from contacting students</StepTitle>
      )}
      {providerType === 'COMPANY' ? (
        <AddressSection
          ref={addressSection}
          firstLine={addressLine}
          address={details.address}
          // The phone may fill in all lines at once.
          onChange={(lines) => setDetails((now) => ({ ...now, address: { ...now.address, ...lines } }))}
          locality={enrollment.locality}
          isValid={!marked.includes('address')}
        />
      ) : null}
      <TopicQuestionsForm
        topicQuestions={enrollment.topicQuestions}
        providerType={providerType}
        topicId={enrollment.topicId}
        cityId={enrollment.cityId}
        isSubmitting={isSubmitting}
        saveEnrollment={saveEnrollment}
      />
    </>
  );
}
