import { useEffect, useState } from 'react';
import { isIos } from '@/platform/device';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { showSnackBarMessage } from '@/services/snackBar';
import { videoClass } from '@/services/video-class/videoClass';
import type { LiveClassLaunchStatus } from './api';

export function useJoin() {
  const [isWaiting, setWaiting] = useState(false);
  useEffect(() => videoClass.onEvent(({ type }) => type === 'SDK_FAILED' && setWaiting(false)), []);

  const [joinClass, isJoining] = useSubmitOnce(
    async (status: LiveClassLaunchStatus) => {
      const { meetingNumber = '', userName = '', zakToken = '', startUrl, launchUrl } = status;
      if (status.classProvider === 'HMS') return videoClass.joinRoom(status.roomCode ?? '', userName);
      if (isIos() && !startUrl) return launchUrl && videoClass.openZoomUrl(launchUrl);
      setWaiting(!isIos());
      await videoClass.joinMeeting(meetingNumber, userName, zakToken).finally(() => setWaiting(false));
    },
    () => showSnackBarMessage('negetive', 'The class could not be opened. Please try again.'),
  );

  return { joinClass, isJoining, isWaiting, stopWaiting: () => setWaiting(false) };
}
