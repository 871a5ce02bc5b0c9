import { isAndroid } from '@/platform/device';
import { getIsAutoLaunch } from '@/platform/messages/calls';
import { openFromOutside } from '@/services/navigation/openFromOutside';
import { sessionNumber } from '@/services/session/sessionNumber';
import { StorageUtils } from '@/services/storage/StorageUtils';

const ACCEPTED_CALL = '1';

/** Opens the call or the live class for which the phone started the app. */
export async function autoLaunch() {
  if (!isAndroid()) return;
  const session = sessionNumber();
  const data = await StorageUtils.getCallSessionDetails();
  const launch = await getIsAutoLaunch(String(data?.messageId));
  if (launch === '' || session !== sessionNumber()) return;

  if (launch !== ACCEPTED_CALL) {
    openFromOutside('ZoomClassLauncher', { liveClassId: launch, autoLaunchClass: true });
  } else if (data) {
    // The answer itself may not have been stored yet. When it is, it finds this screen open.
    openFromOutside('ConnectingCall', { data: { ...data, callStatus: 'ACCEPTED' } });
    await StorageUtils.saveCallSessionDetails(null);
  }
}
