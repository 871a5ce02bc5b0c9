import { isAndroid } from '@/platform/device';
import { getIsAutoLaunch } from '@/platform/messages/calls';
import { openFromOutside } from '@/services/navigation/openFromOutside';
import { sessionNumber } from '@/services/session/sessionNumber';
import { errandUnderWay } from '@/services/storage/errands';
import { StorageUtils } from '@/services/storage/StorageUtils';

const ACCEPTED_CALL = '1';

/** Opens the call or the class for which the phone started the app, or the trial class behind which it had closed it. */
export async function autoLaunch() {
  const session = sessionNumber();
  const trial = await errandUnderWay('trialClass');
  const data = await StorageUtils.getCallSessionDetails();
  const launch = isAndroid() ? await getIsAutoLaunch(String(data?.messageId)) : '';
  if (session !== sessionNumber()) return;

  if (launch === '') {
    // A call that an iPhone has started the app for opens by itself, and nothing may come to lie over it.
    if (trial && data?.callStatus !== 'ACCEPTED')
      openFromOutside('ZoomClassLauncher', { liveClassId: undefined, sessionId: trial, hasJoined: true });
  } else if (launch !== ACCEPTED_CALL) {
    openFromOutside('ZoomClassLauncher', { liveClassId: launch, autoLaunchClass: true });
  } else if (data) {
    // The answer itself may not have been stored yet. When it is, it finds this screen open.
    openFromOutside('ConnectingCall', { data: { ...data, callStatus: 'ACCEPTED' } });
    await StorageUtils.saveCallSessionDetails(null);
  }
}
