import { AnalyticsLogger } from '@/services/AnalyticsLogger';
import { PushTokenUtil } from '@/services/device/PushTokenUtil';
import { goToStep } from '@/services/navigation/steps';
import { RequestError } from '@/services/network/RequestError';
import { beginSession } from '@/services/session/beginSession';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { carriesSession } from '../../login/doOnLogInSuccess';
import type { RegistrationReply } from './api';

/** Stores the new account as the session, and opens its first step. */
export async function addSignUpDetails(reply: RegistrationReply) {
  const { contactId, missedCallNo } = reply;
  if (!carriesSession(reply)) throw new RequestError('unusable', 'The reply holds no session');
  const login = { ...reply, user: { ...reply.user, contactId, missedCallNo, profileStatus: 'ENROLLMENT' } };
  await StorageUtils.setFromSignUp(true);
  await beginSession(login);
  void PushTokenUtil.sendFcmEventOnLogin();
  AnalyticsLogger.logEvent('tutor_signup');
  goToStep(reply.nextStep, { store: false, params: { data: login, fromSignup: true } });
}
