import { useState } from 'react';
import type { CountryListReply } from '@/services/account/api';
import { isPhoneValid, phoneCountryOf } from '@/services/account/phoneCountry';
import { inputValidations } from '@/widgets';
import { type IdKind, INVALID_PHONE, kindOfId, type LoginMessage, NO_OTP } from './loginRules';

type LoginFields = typeof START;

const START = {
  showHomePage: true,
  form: 'email' as IdKind,
  id: '',
  password: '',
  countryId: undefined as number | undefined,
  /** The id last accepted: an address that passed its check, or a number that the server knows. */
  validatedId: undefined as string | undefined,
  /** "Get OTP" goes by e-mail. */
  isIdEmail: true,
  idError: undefined as string | undefined,
  passwordError: undefined as string | undefined,
  isPhoneValid: true,
  otp: NO_OTP,
  message: undefined as LoginMessage | undefined,
};

/** What the login screen holds, and all that changes it without the server. */
export function useLoginFields(countries: CountryListReply | undefined) {
  const [state, setState] = useState(START);
  const phoneCountry = phoneCountryOf(countries, state.countryId);
  const change = (fields: Partial<LoginFields> | ((before: LoginFields) => Partial<LoginFields>)) =>
    setState((before) => ({ ...before, ...(typeof fields === 'function' ? fields(before) : fields) }));

  return {
    state,
    change,
    phoneCountry,

    checkId(asKind: IdKind, emailError = 'Please enter a valid email id.') {
      const isEmail = asKind === 'email';
      const passes = isEmail ? inputValidations.email.test(state.id) : isPhoneValid(state.id, phoneCountry);
      if (isEmail) change({ isIdEmail: true, idError: passes ? undefined : emailError });
      else change({ isIdEmail: false, idError: passes ? undefined : INVALID_PHONE, isPhoneValid: passes });
      return passes;
    },
    checkPassword() {
      const passes = state.password.trim() !== '';
      change({ passwordError: passes ? undefined : 'Password cant be empty.' });
      return passes;
    },

    showForm(form: IdKind) {
      // A code that went to an address says nothing about a phone, and the other way round.
      const carried =
        form === state.form
          ? { otp: { ...state.otp, showOtpField: true } }
          : { otp: NO_OTP, idError: undefined, isPhoneValid: true };
      change({ ...carried, showHomePage: false, form, isIdEmail: form === 'email' });
    },

    editing: {
      typeId(typed: string) {
        change({ id: typed });
        if (typed === '') change({ idError: undefined });
        if (kindOfId(typed, state.form) === state.form) change({ isIdEmail: state.form === 'email' });
      },
      typePassword: (typed: string) => change({ password: typed }),
      pickCountry: (countryId: number | undefined) => change({ countryId, validatedId: undefined }),
      checkEmptyInputs() {
        if (state.id === '' || state.password === '')
          change({ idError: undefined, passwordError: undefined });
      },
      hideMessage: () => change({ message: undefined }),
    },
  };
}
