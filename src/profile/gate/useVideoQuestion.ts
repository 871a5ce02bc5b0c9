import { useEffect, useState } from 'react';
import { onAppStateChange } from '@/platform/lifecycle';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { settings } from '@/services/settings';
import { beginErrand, endErrand, errandUnderWay } from '@/services/storage/errands';

/** Opens the how-to video, and asks once for each opening whether it was watched. */
export function useVideoQuestion() {
  const [isAsking, setAsking] = useState(false);

  const ask = useStableCallback(async () => {
    if ((await errandUnderWay('howToVideo')) !== undefined) setAsking(true);
  });

  useEffect(() => {
    void ask();
    return onAppStateChange((state) => state === 'active' && ask());
  }, [ask]);

  // The app stays active under the iPhone's in-app browser: there only its closing tells of the return.
  async function watch() {
    await beginErrand('howToVideo');
    if (await openDirectLink(settings.HOW_TO_USE_VIDEO)) await ask();
    else await endErrand('howToVideo');
  }

  function close() {
    setAsking(false);
    void endErrand('howToVideo');
  }

  return { watch, isAsking, close };
}
