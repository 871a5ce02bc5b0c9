import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef } from 'react';
import { isAppActive, onAppStateChange } from '@/platform/lifecycle';
import { useTimers } from './clock';
import { useStableCallback } from './hooks/useStableCallback';
import { StoreActions, store } from './store/store';

/** A load that begins before news must not answer whoever asks after it. */
export const newsCount = () => store.getState().filter.newsCount;

/**
 * Something may have changed that pages show, whichever they are. The server's answer to a change tells by
 * itself (`outcomeOf`), and so does one that was lost (`useSubmitOnce`). A load never tells.
 */
export const tellNews = () => void store.dispatch(StoreActions.tellNews());

/** What one press does comes as several pieces of news, and often closes a screen. One load is enough for all. */
const SOON = 100;

/**
 * Runs `reload` after news: at once if the provider sees the screen, else when they come back to it. It is for
 * facts that others change, never for a form or whatever else is half done. What lies outside all screens is
 * always seen. With `onReturn` it loads at every return; with `unseen` it does not wait for one, which is for
 * what other screens need too. `reload` is told whether the provider has just come back to the screen.
 *
 * Returns a function to call where all news so far is shown already, or is being loaded.
 */
export function useNews(reload: (isBack: boolean) => unknown, { onReturn = false, unseen = false } = {}) {
  const act = useStableCallback(reload);
  const timers = useTimers();
  const screen = useContext(NavigationContext);
  const known = useRef(newsCount());
  const hasLeft = useRef(false);

  useEffect(() => {
    let heard = known.current;
    const catchUp = (isBack = false) => {
      const isSeen = isAppActive() && screen?.isFocused() !== false;
      if (known.current === newsCount() || !(isSeen || unseen)) return;
      known.current = newsCount();
      act(isBack);
    };
    const catchUpSoon = () => {
      timers.cancelAll();
      timers.after(SOON, catchUp);
    };
    const stops = [
      onAppStateChange(catchUpSoon),
      screen?.addListener('blur', () => {
        hasLeft.current = true;
      }),
      screen?.addListener('focus', () => {
        if (onReturn && hasLeft.current) known.current = -1;
        catchUp(true);
      }),
      store.subscribe(() => {
        if (heard === newsCount()) return;
        heard = newsCount();
        catchUpSoon();
      }),
    ];
    return () => {
      for (const stop of stops) stop?.();
    };
  }, [act, timers, screen, onReturn, unseen]);

  return useCallback(() => {
    known.current = newsCount();
  }, []);
}
