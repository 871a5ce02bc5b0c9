import { AnalyticsLogger } from '@/services/AnalyticsLogger';
import { PushTokenUtil } from '@/services/device/PushTokenUtil';
import { goToStep } from '@/services/navigation/steps';
import { beginSession, requireSession } from '@/services/session/beginSession';
import { StorageUtils } from '@/services/storage/StorageUtils';
import type { RegistrationReply } from './api';

/** Stores the new account as the session, and opens its first step. */
export async function addSignUpDetails(reply: RegistrationReply) {
  const { contactId, missedCallNo } = reply;
  requireSession(reply);
  const login = { ...reply, user: { ...reply.user, contactId, missedCallNo, profileStatus: 'ENROLLMENT' } };
  await StorageUtils.setFromSignUp(true);
  await beginSession(login);
  void PushTokenUtil.sendFcmEventOnLogin();
  AnalyticsLogger.logEvent('tutor_signup');
  await goToStep(reply.nextStep);
}
