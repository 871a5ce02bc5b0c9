import { useEffect, useRef, useState } from 'react';
import { useLatest } from '@/services/hooks/useLatest';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { openUrl } from '@/services/links/InAppBrowser';
import { inBackground, logFailure } from '@/services/log';
import { WEB_STEP } from '@/services/navigation/DESTINATION';
import { firstStepOf, openFirstScreen } from '@/services/navigation/steps';
import { failureText } from '@/services/network/RequestError';
import { sessionNumber } from '@/services/session/sessionNumber';
import { signOut } from '@/services/session/signOut';
import { useChanged } from '@/services/store/hooks';
import { LoadFrame } from '@/widgets';
import { SwitchBack } from '../navigator/SwitchBack';
import { preloadScreen } from '../navigator/screenLoader';
import { refreshUserData } from './refreshUserData';

const STEP_STILL_OPEN = 'The next step of your profile is not finished yet.';

const logOut = { label: 'Log out', onPress: () => inBackground(signOut({ tellServer: true })) };

/** Picks the first screen. A step that is done on the web site keeps it open underneath. */
export function AuthLoadingScreen() {
  const [failure, setFailure] = useState<string>();
  const begin = useLatest();
  // Opened again each time it is closed, the page would leave no way to log out.
  const openedStep = useRef<string>(undefined);

  const decide = useStableCallback(async () => {
    const isLatest = begin();
    const session = sessionNumber();
    const counts = () => isLatest() && session === sessionNumber();
    setFailure(undefined);
    try {
      const { route, reply } = await refreshUserData();
      if (route !== WEB_STEP) {
        await preloadScreen(route);
        if (counts()) openFirstScreen(route, reply);
      } else if (counts()) {
        const step = `${session} ${firstStepOf(reply)}`;
        if (step === openedStep.current) return setFailure(STEP_STILL_OPEN);
        openedStep.current = step;
        if (!(await openUrl('')) && counts())
          setFailure('The next step of your profile could not be opened.');
      }
    } catch (error) {
      logFailure('Choosing the first screen failed', error);
      if (counts()) setFailure(failureText(error));
    }
  });

  function tryAgain() {
    openedStep.current = undefined;
    void decide();
  }

  useEffect(() => void decide(), [decide]);
  useChanged('authLoadinScreenUpdateCount', decide);

  return (
    <>
      {failure ? <SwitchBack /> : null}
      <LoadFrame
        status={failure ? 'failed' : 'loading'}
        label="Loading, please wait..."
        message={failure}
        onRetry={tryAgain}
        wayOut={logOut}
      />
    </>
  );
}
