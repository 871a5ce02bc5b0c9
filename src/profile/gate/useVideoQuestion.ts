import { useEffect, useRef, useState } from 'react';
import { onAppStateChange } from '@/platform/lifecycle';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { settings } from '@/services/settings';

/** Opens the how-to video, and asks once for each opening whether it was watched. */
export function useVideoQuestion() {
  const [isAsking, setAsking] = useState(false);
  const isWatching = useRef(false);

  const ask = useStableCallback(() => {
    if (isWatching.current) setAsking(true);
    isWatching.current = false;
  });

  useEffect(() => onAppStateChange((state) => state === 'active' && ask()), [ask]);

  // The app stays active under the iPhone's in-app browser: there only its closing tells of the return.
  async function watch() {
    isWatching.current = true;
    if (await openDirectLink(settings.HOW_TO_USE_VIDEO)) ask();
    isWatching.current = false;
  }

  return { watch, isAsking, close: () => setAsking(false) };
}
