import { useEffect, useRef, useState } from 'react';
import { useWatched } from '@/platform/common/signal';
import { isAndroid, isIos } from '@/platform/device';
import { showAlert } from '@/platform/dialogs';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { inBackground } from '@/services/log';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { videoClass } from '@/services/video-class/videoClass';
import { initialiseBridge } from '../meeting/initialiseBridge';
import type { LiveClassLaunchStatus } from './api';
import { ClassLaunch } from './ClassLaunch';

/** Follows the class for as long as the screen is open. `autoJoin` runs once, with the first status. */
export function useClassLaunch(
  { liveClassId, sessionId, autoLaunchClass }: ScreenProps<'ZoomClassLauncher'>['params'],
  autoJoin: (status: LiveClassLaunchStatus) => void,
) {
  const close = useCloseScreen();
  const joinsByItself = useRef(autoLaunchClass);

  function onUnauthorised() {
    showAlert(
      'Unauthorised',
      'Sorry, you are not authorized to access this class. Please logout and login into the correct account.',
    );
    close();
  }

  function onStatus(status: LiveClassLaunchStatus) {
    if (isIos()) void initialiseBridge();
    if (joinsByItself.current) autoJoin(status);
    joinsByItself.current = false;
  }

  const [launch] = useState(() => new ClassLaunch(liveClassId, sessionId, { onUnauthorised, onStatus }));

  const prepareSdk = useStableCallback(() => {
    if (!isAndroid()) return;
    const preparing = videoClass
      .getSDKDownloaded(String(launch.classId ?? ''))
      .then((isThere) => (isThere ? undefined : videoClass.startDownloadingZoomSDK()));
    inBackground(preparing, 'Preparing for the class');
  });

  useEffect(() => {
    void launch.start();
    prepareSdk();
    return launch.stop;
  }, [launch, prepareSdk]);

  return { ...useWatched(launch), tryAgain: launch.start, prepareSdk };
}
