import { useEffect, useState } from 'react';
import { pauseAfter, useTimers } from '@/services/clock';
import { useLatest } from '@/services/hooks/useLatest';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { openUrl } from '@/services/links/InAppBrowser';
import { inBackground, logFailure } from '@/services/log';
import { WEB_STEP } from '@/services/navigation/DESTINATION';
import { firstStepOf, openFirstScreen } from '@/services/navigation/steps';
import { failureText } from '@/services/network/RequestError';
import { sessionNumber } from '@/services/session/sessionNumber';
import { signOut } from '@/services/session/signOut';
import { beginErrand, endErrand, errandUnderWay } from '@/services/storage/errands';
import { useChanged } from '@/services/store/hooks';
import { LoadFrame } from '@/widgets';
import { SwitchBack } from '../navigator/SwitchBack';
import { loadScreen } from '../navigator/screenLoader';
import { refreshUserData } from './refreshUserData';

const STEP_STILL_OPEN = 'One step of your profile is still open. Press "Try again" to finish it.';

const logOut = { label: 'Logout', onPress: () => inBackground(signOut({ tellServer: true })) };

/** Picks the first screen. A step that is done on the web site keeps it open underneath. */
export function AuthLoadingScreen() {
  const [failure, setFailure] = useState<string>();
  const begin = useLatest();
  const timers = useTimers();

  /** What the server does not answer is asked again by itself, and until then the page says why it stands still. */
  const decide = useStableCallback(async (failures: number = 0) => {
    const isLatest = begin();
    const session = sessionNumber();
    const counts = () => isLatest() && session === sessionNumber();
    if (failures === 0) setFailure(undefined);
    try {
      const { route, reply } = await refreshUserData();
      if (route !== WEB_STEP) {
        await loadScreen(route);
        if (counts()) openFirstScreen(route, reply);
      } else {
        const step = firstStepOf(reply) ?? '';
        // Opened again each time it is closed, the page would leave no way to log out.
        const wasOpened = (await errandUnderWay('webStep')) === step;
        if (!counts()) return;
        if (wasOpened) return setFailure(STEP_STILL_OPEN);
        await beginErrand('webStep', step);
        if (!(await openUrl('')) && counts())
          setFailure('The next step of your profile could not be opened.');
      }
    } catch (error) {
      logFailure('Choosing the first screen failed', error);
      if (!counts()) return;
      setFailure(failureText(error));
      timers.after(pauseAfter(failures + 1), () => counts() && decide(failures + 1));
    }
  });

  const tryAgain = () => void endErrand('webStep').then(() => decide());

  useEffect(() => void decide(), [decide]);
  useChanged('authLoadinScreenUpdateCount', () => decide());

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
