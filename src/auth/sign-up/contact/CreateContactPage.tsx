import { Keyboard } from 'react-native';
import { loadCountries, loadInternationalTutor } from '@/services/account/api';
import { isPhoneValid, localNumber, phoneCountryOf } from '@/services/account/phoneCountry';
import { patchUser } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { goToStep } from '@/services/navigation/steps';
import { showSnackBarMessage } from '@/services/snackBar';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { ButtonFullWidth, FormPage, Labelled, useForm } from '@/widgets';
import { StepTitle } from '../../onboarding/StepTitle';
import { createContact } from './api';
import { NumberRow } from './NumberRow';

/** For an account that has no mobile number. */
export function CreateContactPage() {
  const country = useLoaded(loadInternationalTutor).data?.country;
  const phoneCountry = phoneCountryOf(useLoaded(loadCountries).data, country?.id);
  const form = useForm({ phoneNumber: { test: (typed) => isPhoneValid(typed, phoneCountry) } });
  const { value, isValid, onChangeText } = form.field('phoneNumber');

  const [createContactForUser, isSubmitting] = useSubmitOnce(async () => {
    Keyboard.dismiss();
    if (!form.validateInput({ focusFirstInvalid: false })) return;
    const reply = await createContact(localNumber(value, phoneCountry));

    showSnackBarMessage('positive', 'Phone Nnumber saved successfully');
    const { contactId, phoneNumber: mobileNumber, missedCallNo } = reply;
    await Promise.all([
      patchUser({ contactId, mobileNumber, missedCallNo }),
      StorageUtils.setFromSignUp(false),
    ]);
    await goToStep(reply.nextStep);
  });

  return (
    <FormPage>
      <StepTitle>Please enter your Mobile number to continue</StepTitle>
      <Labelled label="Mobile Number" isRequired>
        <NumberRow
          country={country}
          phoneNumber={value}
          changeText={(_name, number) => onChangeText(number)}
          isValid={isValid}
        />
      </Labelled>
      <ButtonFullWidth isSubmitting={isSubmitting} onPress={createContactForUser}>
        Continue
      </ButtonFullWidth>
    </FormPage>
  );
}
