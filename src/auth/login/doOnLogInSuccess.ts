import { storeProviderFlags } from '@/services/account/storedAccount';
import type { AcceptedLogin, LoginReply } from '@/services/account/types';
import { clock } from '@/services/clock';
import { PushTokenUtil } from '@/services/device/PushTokenUtil';
import { destinationOf } from '@/services/navigation/DESTINATION';
import { NavigationService, navigate } from '@/services/navigation/NavigationService';
import { firstStepOf, openFirstScreen } from '@/services/navigation/steps';
import { RequestError } from '@/services/network/RequestError';
import { settleOpenOrders } from '@/services/payment/openOrders';
import { beginSession, requireSession } from '@/services/session/beginSession';
import { sessionNumber } from '@/services/session/sessionNumber';
import { StorageUtils } from '@/services/storage/StorageUtils';

/** Stores the session and opens its first screen. A reply that leads nowhere rejects, and stores nothing. */
export async function doOnLogInSuccess(reply: LoginReply) {
  if (reply.newUser === true) return navigate('SignUp');
  requireSession(reply);

  if (reply.user.memberType === 'LEARNER') {
    await beginSession(reply);
    return NavigationService.openAlone('WrongAppScreen');
  }

  const route = destinationOf(stepAfterLogin(reply));
  if (!route) throw new RequestError('unusable', 'The reply names an unknown step');

  const user = { ...reply.user, toShowNewDashboard2: reply.toShowNewDashboard2 };
  const login = { ...reply, user };
  const writes = Promise.all([
    storeProviderFlags({ ...user, showGetStarted: reply.showGetStarted }),
    beginSession(login),
    StorageUtils.setFromDateForRateTheAppDialog(clock.date()),
  ]);
  const session = sessionNumber();
  await writes;
  if (session !== sessionNumber()) return;
  void PushTokenUtil.sendFcmEventOnLogin();
  openFirstScreen(route, login);
  void settleOpenOrders();
}

/** The same choice as at the start of the app, except that a temporary password must be changed first. */
function stepAfterLogin(reply: AcceptedLogin) {
  // A login reply need not say that the member is enabled.
  const user = { ...reply.user, memberEnabled: reply.user.memberEnabled !== false };
  return firstStepOf(user.showTempPwd === true ? { user, nextStep: 'CHANGE_PASSWORD' } : { ...reply, user });
}
