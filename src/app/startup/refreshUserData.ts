import { refreshUser } from '@/services/account/refreshUser';
import type { UserDetailsReply } from '@/services/account/types';
import { clock } from '@/services/clock';
import { PushTokenUtil } from '@/services/device/PushTokenUtil';
import { type Destination, destinationOf } from '@/services/navigation/DESTINATION';
import { NavigationService } from '@/services/navigation/NavigationService';
import { firstStepOf, leadsIntoApp } from '@/services/navigation/steps';
import { RequestError } from '@/services/network/RequestError';
import { settleOpenOrders } from '@/services/payment/openOrders';
import { StorageUtils } from '@/services/storage/StorageUtils';

const PATIENCE = 5000;

/** Finds out where this provider belongs, and stores what the server says of them on the way. */
export async function refreshUserData(): Promise<{ route: Destination; reply: UserDetailsReply }> {
  const [token, account, lastStep] = await Promise.all([
    StorageUtils.getAccessToken(),
    StorageUtils.loadAccount(),
    StorageUtils.getActiveStep(),
  ]);
  if (account.user?.memberType === 'LEARNER') return { route: 'WrongAppScreen', reply: {} };
  if (!token) return { route: 'HomeScreen', reply: {} };

  // Where nearly every start ends: its code loads while the server thinks.
  NavigationService.preload('DashboardNavigationDrawer');
  const payment = settleOpenOrders();
  // What was paid may have ended the step that was open. A silent server must not hold up the start for long.
  if (!leadsIntoApp(lastStep))
    await Promise.race([payment, new Promise((goOn) => clock.app.after(PATIENCE, () => goOn(undefined)))]);
  const reply = await refreshUser();
  if (reply.user.memberType === 'LEARNER') return { route: 'WrongAppScreen', reply };

  await StorageUtils.setActiveStep(reply.nextStep);
  void PushTokenUtil.initFcmEvent();
  const route = destinationOf(firstStepOf(reply));
  if (!route) throw new RequestError('unusable', 'The reply names an unknown step');
  return { route, reply };
}
