import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { installReferrer, isAndroid } from '@/platform/device';
import type { CountryListReply } from '@/services/account/api';
import { HOME_COUNTRY_ID, isPhoneValid, localNumber, phoneCountryOf } from '@/services/account/phoneCountry';
import { useLatest } from '@/services/hooks/useLatest';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { inBackground } from '@/services/log';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { accepted } from '@/services/network/readReply';
import { showSnackBarMessage } from '@/services/snackBar';
import { type FieldHandle, useForm } from '@/widgets';
import { addSignUpDetails } from './addSignUpDetails';
import { loadPhoneRule, registerUser } from './api';
import { type Choices, type FieldKey, refusedFields, registrationParams, shownFields } from './registration';

export type SignUpForm = ReturnType<typeof useSignUp>;

const STREET = 'googleLocalityApiObject';

/** What the sign-up form holds and does. No failure touches what was typed. */
export function useSignUp(countries: CountryListReply | undefined) {
  const [choices, setChoices] = useState<Choices>({ providerType: 'INDIVIDUAL', countryId: HOME_COUNTRY_ID });
  const choose = (change: Partial<Choices>) => setChoices((before) => ({ ...before, ...change }));
  const [phoneMaxLength, setPhoneMaxLength] = useState(Infinity);
  const streetField = useRef<FieldHandle>(null);
  const begin = useLatest();
  const isInFront = useIsInFront();
  const phoneCountry = phoneCountryOf(countries, choices.countryId);
  const mobileOf = (typed: string) => localNumber(typed, phoneCountry);

  const form = useForm<FieldKey>({
    fullName: { validation: 'fullName' },
    name: { validation: 'fullName' },
    username: { validation: 'email', errorMessage: 'Please enter your email' },
    MOBILE: {
      test: (typed) => isPhoneValid(typed, phoneCountry) && mobileOf(typed).length <= phoneMaxLength,
    },
    catName: { test: () => choices.categoryId !== undefined },
    pin: { test: () => choices.isPinPicked === true },
    [STREET]: { test: () => choices.place !== undefined },
  });

  async function loadPhoneLength(countryId: number) {
    const isLatest = begin();
    const rule = await loadPhoneRule(countryId);
    if (isLatest()) setPhoneMaxLength(rule.phoneMaxLength ?? Infinity);
  }

  function showRefusal(errMap: Record<string, string> = {}) {
    const refusals = refusedFields(errMap, choices);
    for (const { key, message } of refusals) {
      form.setError(key, message);
      if (key === STREET) streetField.current?.setError(message, false);
      // The line under the number calls it invalid, which does not explain one that is taken.
      if (key === 'MOBILE') showSnackBarMessage('negetive', message);
    }
    if (refusals[0]) form.focus(refusals[0].key);
  }

  const [signUpUser, isSubmitting] = useSubmitOnce(async () => {
    if (!form.validateInput({ only: shownFields(choices) })) {
      // This field drops its error when it gets the focus, so it is marked and never focused.
      if (!choices.place) streetField.current?.setError('Please enter your street or location name.', false);
      return;
    }
    Keyboard.dismiss();
    const referrer = isAndroid() ? await installReferrer() : undefined;
    const texts = { ...form.values, MOBILE: mobileOf(form.values.MOBILE) };
    const reply = await registerUser(registrationParams(texts, choices, referrer));
    // Somebody else may be signing in by now.
    if (!isInFront()) return;
    if (accepted(reply)) await addSignUpDetails(reply);
    else showRefusal(reply.errMap);
  });

  return {
    form,
    choices,
    choose,
    streetField,
    pickCountry(countryId = HOME_COUNTRY_ID) {
      // At home the street's field goes, and would come back without showing what was picked.
      choose(countryId === HOME_COUNTRY_ID ? { countryId, place: undefined } : { countryId });
      setPhoneMaxLength(Infinity);
      inBackground(loadPhoneLength(countryId), 'Loading the length of phone numbers');
    },
    signUpUser,
    isSubmitting,
  };
}
