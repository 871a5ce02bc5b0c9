import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { CountryListReply } from '@/services/account/api';
import { localNumber } from '@/services/account/phoneCountry';
import { clock } from '@/services/clock';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { errorText, refused } from '@/services/network/readReply';
import { SOMETHING_WENT_WRONG } from '@/services/snackBar';
import { logIn, sendOtp, sendOtpToEmail, verifyNumber } from '../api';
import { doOnLogInSuccess } from './doOnLogInSuccess';
import { afterOtpReply, type IdKind, kindOfId, secretOf } from './loginRules';
import { useLoginFields } from './useLoginFields';

export type Login = ReturnType<typeof useLogin>;

const NOT_VERIFIED = 'Sorry, this phone number is not verified, Please login with your email Id.';

/** The login screen's requests. No failure touches what was typed. */
export function useLogin(countries: CountryListReply | undefined) {
  const { state, change, phoneCountry, checkId, checkPassword, showForm, editing } =
    useLoginFields(countries);
  const [isVerifying, setVerifying] = useState(false);

  const formsLeft = useRef(0);
  useEffect(() => () => void formsLeft.current++, []);

  /** The reply, or nothing once the provider has left the form that asked. */
  async function answerTo<Reply>(request: Promise<Reply>) {
    const before = formsLeft.current;
    const reply = await request;
    return formsLeft.current === before ? reply : undefined;
  }

  const { id, password, countryId } = state;
  const kind = kindOfId(id, state.form);
  const identity = { id: kind === 'phone' ? localNumber(id, phoneCountry) : id, countryId };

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
    setVerifying(true);
    const reply = await answerTo(verifyNumber(identity)).finally(() => setVerifying(false));
    if (!reply) return false;
    if (refused(reply, 'success')) {
      change({ message: { kind: 'negative', text: NOT_VERIFIED } });
      return false;
    }
    change((before) => ({ otp: { ...before.otp, showOtpField: true, sent: undefined } }));
    return true;
  }

  const [doFinalCheck, isLoggingIn] = useSubmitOnce(async () => {
    beginAttempt();
    const isIdAccepted = id === state.validatedId || (await acceptId(kind));
    // An empty form shows both of its errors.
    const isPasswordGiven = (isIdAccepted || id === '') && checkPassword();
    if (!isIdAccepted || !isPasswordGiven) return;

    const reply = await answerTo(logIn(identity, secretOf(password, state.otp)));
    if (!reply) return;
    if (!refused(reply, 'success')) return doOnLogInSuccess(reply);
    change({ message: { kind: 'negative', text: errorText(reply) || SOMETHING_WENT_WRONG } });
  });

  const [askForOtp, isSendingOtp] = useSubmitOnce(async () => {
    beginAttempt();
    const { otp, isIdEmail, validatedId } = state;
    const asKind = otp.sent ? kind : isIdEmail ? 'email' : 'phone';
    const isResend = otp.sent && id === validatedId;
    if (!isResend && !(await acceptId(asKind, 'Please enter a valid email id'))) return;

    const reply = await answerTo(asKind === 'email' ? sendOtpToEmail(identity) : sendOtp(identity));
    if (!reply) return;
    change((before) => afterOtpReply(before.otp, asKind, reply, clock.moment()));
    // The code would be typed behind the dots of a password that did not help.
    if (!refused(reply, 'success'))
      change((before) => (before.password === password ? { password: '' } : {}));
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
      formsLeft.current++;
      showForm(form);
    },
    showOptions() {
      formsLeft.current++;
      change({ showHomePage: true, message: undefined });
    },
  };
}
