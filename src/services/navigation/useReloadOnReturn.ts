import { useEffect, useRef } from 'react';
import { useStableCallback } from '../hooks/useStableCallback';
import { onPageClosed } from '../links/InAppBrowser';
import { useIsInFront, useOnFocus } from './screenHooks';

/** Reloads when the provider comes back from a screen or a web page that lay over this one; not on opening. */
export function useReloadOnReturn(reload: () => unknown) {
  const act = useStableCallback(reload);
  const isInFront = useIsInFront();
  const hasOpened = useRef(false);

  useOnFocus(() => {
    if (hasOpened.current) act();
    hasOpened.current = true;
  });
  useEffect(() => onPageClosed(() => isInFront() && act()), [isInFront, act]);
}
