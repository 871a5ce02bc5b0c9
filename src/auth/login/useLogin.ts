import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { clock } from '@/services/clock';
import { useLatest } from '@/services/hooks/useLatest';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { errorText, refused } from '@/services/network/readReply';
import { SOMETHING_WENT_WRONG } from '@/services/snackBar';
import { inputValidations } from '@/widgets';
import { logIn, sendOtp, sendOtpToEmail, verifyNumber } from '../api';
import { doOnLogInSuccess } from './doOnLogInSuccess';
import {
  afterOtpReply,
  cleanId,
  cleanPassword,
  type IdKind,
  INVALID_PHONE,
  kindOfId,
  type LoginMessage,
  NO_OTP,
} from './loginRules';

export type Login = ReturnType<typeof useLogin>;

const NOT_VERIFIED = 'Sorry, this phone number is not verified, Please login with your email Id.';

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

/** What the login screen holds and does. No failure touches what was typed. */
export function useLogin() {
  const [state, setState] = useState(START);
  const change = (fields: Partial<typeof START>) => setState((before) => ({ ...before, ...fields }));
  const [isVerifying, setVerifying] = useState(false);

  // A reply counts only for the form that asked: not after a change of form, nor after leaving the screen.
  const beginForm = useLatest();
  const isFormOpen = useRef<() => boolean>(() => true);

  const id = cleanId(state.id);
  const kind = kindOfId(id, state.form);
  const identity = { id, countryId: state.countryId };
  const password = cleanPassword(state.password, state.otp);

  function checkId(asKind: IdKind, emailError = 'Please enter a valid email id.') {
    const passes = inputValidations[asKind].test(id);
    if (asKind === 'email') change({ isIdEmail: true, idError: passes ? undefined : emailError });
    else change({ isIdEmail: false, idError: passes ? undefined : INVALID_PHONE, isPhoneValid: passes });
    return passes;
  }

  function checkPassword() {
    const passes = inputValidations.notEmpty.test(password);
    change({ passwordError: passes ? undefined : 'Password cant be empty.' });
    return passes;
  }

  /** The server is asked about a number, but not about an address. */
  async function acceptId(asKind: IdKind, emailError?: string) {
    if (!checkId(asKind, emailError)) return false;
    if (asKind === 'phone' && !(await doVerifyNumber())) return false;
    change({ validatedId: id });
    return true;
  }

  async function doVerifyNumber() {
    const counts = isFormOpen.current;
    setVerifying(true);
    const reply = await verifyNumber(identity).finally(() => setVerifying(false));
    if (!counts()) return false;
    if (refused(reply, 'success')) {
      change({ message: { kind: 'negative', text: NOT_VERIFIED } });
      return false;
    }
    setState((before) => ({ ...before, otp: { ...before.otp, showOtpField: true, sent: undefined } }));
    return true;
  }

  async function requestOtp(asKind: IdKind) {
    const counts = isFormOpen.current;
    const reply = await (asKind === 'email' ? sendOtpToEmail(identity) : sendOtp(identity));
    if (!counts()) return;
    const now = clock.now();
    setState((before) => ({ ...before, ...afterOtpReply(before.otp, asKind, reply, now) }));
  }

  async function makeLoginCall() {
    const counts = isFormOpen.current;
    const reply = await logIn(identity, password);
    if (!counts()) return;
    if (!refused(reply, 'success')) return doOnLogInSuccess(reply);
    change({ message: { kind: 'negative', text: errorText(reply) || SOMETHING_WENT_WRONG } });
  }

  const [doFinalCheck, isLoggingIn] = useSubmitOnce(async () => {
    Keyboard.dismiss();
    if (id === '') checkPassword();
    const isReady = id === state.validatedId && checkPassword();
    if (isReady || ((await acceptId(kind)) && checkPassword())) await makeLoginCall();
  });

  const [askForOtp, isSendingOtp] = useSubmitOnce(async () => {
    Keyboard.dismiss();
    if (state.otp.sent) {
      if (id === state.validatedId || (await acceptId(kind))) await requestOtp(kind);
    } else {
      const asKind = state.isIdEmail ? 'email' : 'phone';
      if (await acceptId(asKind, 'Please enter a valid email id')) await requestOtp(asKind);
    }
  });

  return {
    ...state,
    loading: isLoggingIn || isVerifying,
    isSendingOtp,
    doFinalCheck,
    /** "Get OTP", and after a first code "Resend OTP". */
    askForOtp,

    openForm(form: IdKind) {
      isFormOpen.current = beginForm();
      // A code that went to an address says nothing about a phone, and the other way round.
      const carried =
        form === state.form
          ? { otp: { ...state.otp, showOtpField: true } }
          : { otp: NO_OTP, idError: undefined, isPhoneValid: true };
      change({ ...carried, showHomePage: false, form, isIdEmail: form === 'email' });
    },
    showOptions() {
      beginForm();
      change({ showHomePage: true, message: undefined });
    },

    typeId(typed: string) {
      change({ id: typed });
      if (typed === '') change({ idError: undefined });
      if (kindOfId(cleanId(typed), state.form) === state.form) change({ isIdEmail: state.form === 'email' });
    },
    typePassword: (typed: string) => change({ password: typed }),
    pickCountry: (countryId: number | undefined) => change({ countryId, validatedId: undefined }),
    checkEmptyInputs() {
      if (state.id === '' || state.password === '') change({ idError: undefined, passwordError: undefined });
    },
    hideMessage: () => change({ message: undefined }),
  };
}
