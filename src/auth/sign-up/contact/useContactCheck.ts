import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { AnalyticsLogger } from '@/services/AnalyticsLogger';
import { patchUser, useAccount } from '@/services/account/storedAccount';
import type { UserDetail } from '@/services/account/types';
import { useTimers } from '@/services/clock';
import { useLatest } from '@/services/hooks/useLatest';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { inBackground } from '@/services/log';
import { destinationOf } from '@/services/navigation/DESTINATION';
import { NavigationService } from '@/services/navigation/NavigationService';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { goToStep } from '@/services/navigation/steps';
import { Refusal } from '@/services/network/RequestError';
import { signOut } from '@/services/session/signOut';
import { showSnackBarMessage } from '@/services/snackBar';
import { beginErrand, endErrand, errandUnderWay } from '@/services/storage/errands';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { useForm } from '@/widgets';
import { type Channel, type CheckReply, checkCode, sendCode } from './api';

export type ContactCheck = ReturnType<typeof useContactCheck>;

export const CODE_LENGTH = 6;
const RESEND_AFTER = 30_000;

const VERIFIED = {
  phone: 'Phone number is verified successfully',
  email: 'Email address is verified successfully',
};

/** Asking for a code, checking it, and ending the step. `numberPrefix` goes before the number of a provider abroad. */
export function useContactCheck(channel: Channel, numberPrefix = '') {
  const { user } = useAccount();
  const contact = String((channel === 'phone' ? user?.mobileNumber : user?.email) ?? '');
  // True after sign-up, false after a number was added, null after a plain sign-in.
  const origin = useLoaded(async () => (await StorageUtils.isFromSignUp()) ?? null);
  const fromSignup = origin.data ?? null;
  const [otpSent, setOtpSent] = useState(false);
  const [isDone, setDone] = useState(false);
  const isInFront = useIsInFront();
  const timers = useTimers();
  useEffect(
    () => (otpSent ? timers.after(RESEND_AFTER, () => setOtpSent(false)) : undefined),
    [otpSent, timers],
  );
  const beginContact = useLatest();
  const form = useForm({
    otp: { test: (code) => code.length >= CODE_LENGTH, errorMessage: 'Please enter valid OTP' },
  });

  const [resendOtp] = useSubmitOnce(async () => {
    const isSameContact = beginContact();
    // The code can arrive, and lead to another app, before this answer.
    await beginErrand('code', contact);
    await sendCode(channel, user).catch(async (error) => {
      if (error instanceof Refusal) await endErrand('code');
      throw error;
    });
    if (isSameContact()) setOtpSent(true);
  });

  // Another one would make invalid what is just being read in the mail app.
  const sendFirstCode = useStableCallback(async () => {
    if ((await errandUnderWay('code')) !== contact) resendOtp();
  });

  // Sign-up's code has been sent by the server.
  const needsCode = origin.status === 'ready' && fromSignup !== true;
  useEffect(() => {
    if (needsCode) void sendFirstCode();
  }, [needsCode, sendFirstCode]);

  /** Only the first success counts: a poll can answer after the code has. */
  async function goToEnrollPage(reply: CheckReply) {
    if (!isInFront()) return;
    setDone(true);
    Keyboard.dismiss();
    showSnackBarMessage('positive', VERIFIED[channel]);
    if (fromSignup && reply.isv2Flow) AnalyticsLogger.logEvent('tutor_signup_otp_verified');
    // After sign-in, home is meant wherever no known step is named.
    const isStep = fromSignup || destinationOf(reply.nextStep);
    await goToStep(isStep ? reply.nextStep : 'DASHBOARD', { replace: true });
  }

  /** Sent, and not answered: the server may have taken one of them. */
  const [unanswered] = useState(() => new Set<string>());
  const [verify, isVerifying] = useSubmitOnce(async () => {
    if (!form.validateInput()) return;
    const mobileNo = `${numberPrefix}${user?.mobileNumber ?? ''}`;
    const { otp } = form.values;
    const mayBeUsed = unanswered.has(otp);
    unanswered.add(otp);
    const reply = await checkCode(channel, user, { otp, mobileNo, fromSignup });
    unanswered.delete(otp);
    if (reply.result === 'valid') return goToEnrollPage(reply);
    if (!isInFront()) return;
    // The server knows what comes next.
    if (mayBeUsed) return NavigationService.openAlone('AuthLoadingScreen');
    setOtpSent(false);
    form.setError('otp', 'Invalid OTP');
    form.focus('otp');
  });

  const [logOut, isLoggingOut] = useSubmitOnce(() => signOut({ tellServer: true, waitForReply: true }));

  function updateUser({ mobileNumber, countryId, email }: UserDetail) {
    beginContact();
    setOtpSent(false);
    inBackground(patchUser({ mobileNumber, countryId, email }), 'Storing the contact');
  }

  return {
    user,
    origin,
    codeField: form.field('otp'),
    otpSent,
    resendOtp,
    verify,
    isVerifying,
    logOut,
    isOver: isDone || isLoggingOut,
    updateUser,
    goToEnrollPage,
  };
}
