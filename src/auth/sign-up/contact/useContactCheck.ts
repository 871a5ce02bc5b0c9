import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { AnalyticsLogger } from '@/services/AnalyticsLogger';
import { patchUser, useAccount } from '@/services/account/storedAccount';
import type { UserDetail } from '@/services/account/types';
import { useLatest } from '@/services/hooks/useLatest';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { inBackground } from '@/services/log';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { goToStep } from '@/services/navigation/steps';
import { tellNewsIfDone, tellRefusal } from '@/services/network/outcome';
import { signOut } from '@/services/session/signOut';
import { showSnackBarMessage } from '@/services/snackBar';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { useForm } from '@/widgets';
import { type Channel, type CheckReply, checkCode, sendCode } from './api';

export type ContactCheck = ReturnType<typeof useContactCheck>;

export const CODE_LENGTH = 6;

const VERIFIED = {
  phone: 'Phone number is verified successfully',
  email: 'Email address is verified successfully',
};

/** Asking for a code, checking it, and ending the step. `numberPrefix` goes before the number of a provider abroad. */
export function useContactCheck(channel: Channel, numberPrefix = '') {
  const { user } = useAccount();
  // True after sign-up, false after a number was added, null after a plain sign-in.
  const origin = useLoaded(async () => (await StorageUtils.isFromSignUp()) ?? null);
  const fromSignup = origin.data ?? null;
  const [otpSent, setOtpSent] = useState(false);
  const [isDone, setDone] = useState(false);
  const isInFront = useIsInFront();
  const beginContact = useLatest();
  const form = useForm({
    otp: { test: (code) => code.length >= CODE_LENGTH, errorMessage: 'Please enter valid OTP' },
  });

  const [resendOtp] = useSubmitOnce(async () => {
    const isSameContact = beginContact();
    const outcome = tellNewsIfDone(await sendCode(channel, user));
    if (!outcome.isDone) tellRefusal(outcome);
    else if (isSameContact()) setOtpSent(true);
  });

  // Sign-up's code has been sent by the server.
  const needsCode = origin.status === 'ready' && fromSignup !== true;
  useEffect(() => {
    if (needsCode) resendOtp();
  }, [needsCode, resendOtp]);

  /** Only the first success counts: a poll can answer after the code has. */
  async function goToEnrollPage(reply: CheckReply) {
    if (!isInFront()) return;
    setDone(true);
    Keyboard.dismiss();
    showSnackBarMessage('positive', VERIFIED[channel]);
    if (fromSignup && reply.isv2Flow) AnalyticsLogger.logEvent('tutor_signup_otp_verified');
    try {
      await goToStep(reply.nextStep ?? (fromSignup ? undefined : 'DASHBOARD'));
    } catch (error) {
      setDone(false);
      throw error;
    }
  }

  const [verify, isVerifying] = useSubmitOnce(async () => {
    if (!form.validateInput()) return;
    const mobileNo = `${numberPrefix}${user?.mobileNumber ?? ''}`;
    const reply = await checkCode(channel, user, { otp: form.values.otp, mobileNo, fromSignup });
    if (reply.result === 'valid') return goToEnrollPage(reply);
    if (!isInFront()) return;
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
