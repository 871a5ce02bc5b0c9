import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { clock } from '@/services/clock';
import { useLatest } from '@/services/hooks/useLatest';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { errorText, refused } from '@/services/network/readReply';
import { SOMETHING_WENT_WRONG } from '@/services/snackBar';
import { logIn, sendOtp, sendOtpToEmail, verifyNumber } from '../api';
import { doOnLogInSuccess } from './doOnLogInSuccess';
import { afterOtpReply, type IdKind, kindOfId } from './loginRules';
import { useLoginFields } from './useLoginFields';

export type Login = ReturnType<typeof useLogin>;

const NOT_VERIFIED = 'Sorry, this phone number is not verified, Please login with your email Id.';

/** The login screen's requests. No failure touches what was typed. */
export function useLogin() {
  const { state, change, checkId, checkPassword, showForm, editing } = useLoginFields();
  const [isVerifying, setVerifying] = useState(false);

  // A reply counts only for the form that asked: not after a change of form, nor after leaving the screen.
  const beginForm = useLatest();
  const isFormOpen = useRef<() => boolean>(() => true);

  const { id, password, countryId } = state;
  const kind = kindOfId(id, state.form);
  const identity = { id, countryId };

  function beginAttempt() {
    Keyboard.dismiss();
    editing.hideMessage();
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
    change((before) => ({ otp: { ...before.otp, showOtpField: true, sent: undefined } }));
    return true;
  }

  async function requestOtp(asKind: IdKind) {
    const counts = isFormOpen.current;
    const reply = await (asKind === 'email' ? sendOtpToEmail(identity) : sendOtp(identity));
    if (!counts()) return;
    const now = clock.now();
    change((before) => afterOtpReply(before.otp, asKind, reply, now));
  }

  async function makeLoginCall() {
    const counts = isFormOpen.current;
    const reply = await logIn(identity, password);
    if (!counts()) return;
    if (!refused(reply, 'success')) return doOnLogInSuccess(reply);
    change({ message: { kind: 'negative', text: errorText(reply) || SOMETHING_WENT_WRONG } });
  }

  const [doFinalCheck, isLoggingIn] = useSubmitOnce(async () => {
    beginAttempt();
    if (id === '') checkPassword();
    const isReady = id === state.validatedId && checkPassword();
    if (isReady || ((await acceptId(kind)) && checkPassword())) await makeLoginCall();
  });

  const [askForOtp, isSendingOtp] = useSubmitOnce(async () => {
    beginAttempt();
    if (state.otp.sent) {
      if (id === state.validatedId || (await acceptId(kind))) await requestOtp(kind);
    } else {
      const asKind = state.isIdEmail ? 'email' : 'phone';
      if (await acceptId(asKind, 'Please enter a valid email id')) await requestOtp(asKind);
    }
  });

  return {
    ...state,
    ...editing,
    loading: isLoggingIn || isVerifying,
    isSendingOtp,
    doFinalCheck,
    /** "Get OTP", and after a first code "Resend OTP". */
    askForOtp,

    openForm(form: IdKind) {
      isFormOpen.current = beginForm();
      showForm(form);
    },
    showOptions() {
      beginForm();
      change({ showHomePage: true, message: undefined });
    },
  };
}
