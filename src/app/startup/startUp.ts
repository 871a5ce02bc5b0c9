import { hideSplash, setBadgeCount, setStatusBarDark } from '@/platform/appChrome';
import { onBackPress } from '@/platform/backButton';
import { clearCookies } from '@/platform/cookies';
import { isIos } from '@/platform/device';
import { inBackground } from '@/services/log';
import { handleHardwareBack } from './hardwareBack';
import { listenForLinks } from './incomingLinks';
import { updateAppSessionCount } from './SessionCounterUtil';

/** Everything that a launch sets up beside the first screen. Hands back what undoes it. */
export function startUp() {
  inBackground(clearCookies(), 'Clearing cookies');
  hideSplash();
  if (isIos()) setBadgeCount(0);
  const stopBack = onBackPress(handleHardwareBack);
  const stopLinks = listenForLinks();
  setStatusBarDark();
  inBackground(updateAppSessionCount(), 'Counting the launch');

  return () => {
    stopBack();
    stopLinks();
  };
}
