import { useState } from 'react';
import { View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useIsInFront } from '@/services/navigation/screenHooks';
import { tellRefusalAs } from '@/services/network/changes';
import { showSnackBarMessage } from '@/services/snackBar';
import {
  Button,
  ErrorLine,
  FormFooter,
  Input,
  Labelled,
  PriceInput,
  SelectField,
  Text,
  TextBolder,
  WhiteButton,
} from '@/widgets';
import { type ConvertedStudent, convertJob, convertToStudent } from '../api';
import { StepRow } from '../next-step/stepParts';
import { Choices, Note, QuestionPage } from '../pages/QuestionPage';
import { type AgreedTerms, LOCATIONS, locationFor, PRICINGS, readConversion } from './conversion';

/** Makes a student of an enquiry, with the agreed fee, or marks a job as taken. */
export function EnquiryConvertedOrNotPage({ params }: ScreenProps<'EnquiryConvertedOrNotPage'>) {
  const { name, enqId, enquiryType, classLocPref } = params.enquiryItem ?? {};
  const isJob = enquiryType === 'JOB';
  const { isCompany, isCoinsPlan } = useAccount();
  const close = useCloseScreen();
  const isInFront = useIsInFront();
  const [errorMsg, setErrorMsg] = useState('');
  const [terms, setTerms] = useState<AgreedTerms>({
    pricingType: 'Monthly',
    numberOfClasses: '',
    price: '',
    location: locationFor(classLocPref),
  });

  const [convert, isSubmitting] = useSubmitOnce(
    async () => {
      if (isJob) {
        await convertJob(enqId ?? '');
        return finish();
      }
      const conversion = readConversion(terms);
      setErrorMsg('error' in conversion ? conversion.error : '');
      if ('error' in conversion) return;
      finish(await convertToStudent(enqId ?? '', conversion));
    },
    tellRefusalAs(`Unable to ${isJob ? 'make' : 'mark'} student hired`),
  );

  function finish({ studentData: student }: { studentData?: ConvertedStudent } = {}) {
    const movesOn = isInFront();
    showSnackBarMessage('positive', 'This enquiry has been moved to hired list');
    params.updateStateOnBack?.();
    if (!movesOn) return close();
    if (!student) return NavigationService.popToTop();
    const headerTitle = [student.name, student.category].filter(Boolean).join(' - ');
    const enquiryItem = { ...student, attendeeId: student.attendeeId };
    NavigationService.restartAt('LiveStudentView', { headerTitle, enquiryItem });
  }

  return (
    <QuestionPage
      title={isJob ? 'Is this job converted?' : `Convert ${name || 'this enquiry'} as a student`}
      subtitle={
        isJob
          ? undefined
          : `If ${name || 'the student'} has agreed to start classes, you can convert this enquiry to student. `
      }
    >
      {isJob ? null : <TermsFields terms={terms} onChange={(change) => setTerms({ ...terms, ...change })} />}
      <FormFooter>
        {errorMsg ? <ErrorLine message={errorMsg} /> : null}
        <StepRow>
          <Button onPress={convert} isSubmitting={isSubmitting}>
            Convert
          </Button>
          <WhiteButton onPress={close}>Cancel</WhiteButton>
        </StepRow>
      </FormFooter>
      <View>
        <Text>{isJob ? 'Is this Job converted?' : 'This enquiry will move to the "Students" tab.'}</Text>
        <Note>
          {isCompany && isCoinsPlan
            ? "NOTE: Once the student confirms, you'll receieve 10 Brivolo coins and boost of 20 Velscore points."
            : 'NOTE: Boost your Velscore by letting us know whenever student has agreed to start classes with you.'}
        </Note>
      </View>
    </QuestionPage>
  );
}

function TermsFields({
  terms,
  onChange,
}: {
  terms: AgreedTerms;
  onChange: (change: Partial<AgreedTerms>) => void;
}) {
  const { currencySymbol } = useAccount();
  const { durationLabel, feeLabel } =
    PRICINGS.find(({ value }) => value === terms.pricingType) ?? PRICINGS[0];
  return (
    <>
      <SelectField<string>
        label="How are you charging?"
        showLabel
        options={PRICINGS}
        value={terms.pricingType}
        onChange={(pricingType) => pricingType && onChange({ pricingType })}
      />
      <Input
        label={durationLabel}
        keyboardType="numeric"
        value={terms.numberOfClasses}
        onChangeText={(numberOfClasses) => onChange({ numberOfClasses })}
      />
      <View>
        <TextBolder>{feeLabel}</TextBolder>
        <PriceInput
          label={feeLabel}
          tutorCurrencyCode={currencySymbol || '₹'}
          keyboardType="numeric"
          maxLength={10}
          value={terms.price}
          onChangeText={(price) => onChange({ price })}
        />
      </View>
      <Labelled label="Class Location" isRequired>
        <Choices
          label="Class Location"
          options={LOCATIONS}
          chosen={terms.location}
          onChoose={(location) => onChange({ location })}
        />
      </Labelled>
    </>
  );
}
