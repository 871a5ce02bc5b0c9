import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useSyncExternalStore } from 'react';
import { isAppActive, onAppStateChange } from '@/platform/lifecycle';
import { useTimers } from './clock';
import { useStableCallback } from './hooks/useStableCallback';
import { failedWith } from './network/RequestError';
import { StoreActions, store } from './store/store';

export const newsCount = () => store.getState().filter.newsCount;

const NEWEST = {
  'all news': newsCount,
  /** What may have changed the provider's coins, plan or standing. */
  'account news': () => store.getState().filter.planUpdateCount,
  /** None: a load that failed is tried again, and that is all. */
  'retry only': () => 0,
};

/**
 * Something may have changed that pages show, whichever they are. What became of a change tells by itself: one that was
 * done (`tellNewsIfDone`), refused (`tellRefusal`) or has failed (`useSubmitOnce`). Of all that loads only the counts
 * tell, for the lists that they count.
 */
export const tellNews = () => void store.dispatch(StoreActions.tellNews());

/** The same, and the provider's coins, plan or standing may have changed too. */
export const tellAccountNews = () => void store.dispatch(StoreActions.refreshCoins());

/** The same, for what the provider has done here: the copy in the phone's calendar follows it at once. */
export const tellOwnChange = () => void store.dispatch(StoreActions.refreshCalendarEvents());

/** What is shown, and how old it is: `useLoaded` and `usePagedList` know both. */
type Shown = {
  /** The news that there was when its load began. Absent until what was last asked for has come. */
  answers?: number;
  /** Waits for the load that is under way, or loads behind what is shown. */
  catchUp: () => Promise<unknown>;
};

/** What one press does comes as several pieces of news, and often closes a screen. One load is enough for all. */
const SOON = 100;
/** Before a load that failed is tried again. Twice as long after each refusal: it may be the server's last word. */
const PAUSE = 5000;

/**
 * Keeps true what others change: whenever it is older than the news and the provider sees it, it loads again in
 * place, without a word of a failure. Never for a form or whatever else is half done. What lies outside all screens
 * is always seen.
 */
export function useNews<Load extends Shown>(load: Load, wanted: keyof typeof NEWEST = 'all news'): Load {
  const screen = useContext(NavigationContext);
  const { answers } = load;
  const catchUp = useStableCallback(load.catchUp);
  const timers = useTimers();

  const subscribe = useCallback(
    (listener: () => void) => {
      const stops = [
        store.subscribe(listener),
        onAppStateChange(listener),
        screen?.addListener('focus', listener),
        screen?.addListener('blur', listener),
      ];
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [screen],
  );
  /** The news that the provider should see and does not. */
  const missing = useSyncExternalStore(subscribe, () => {
    const isSeen = isAppActive() && screen?.isFocused() !== false;
    const newest = NEWEST[wanted]();
    return isSeen && (answers ?? -1) < newest ? newest : undefined;
  });

  useEffect(() => {
    if (missing === undefined) return;
    let isMissing = true;
    let pause = PAUSE;
    const follow = async () => {
      await catchUp().catch((error) => {
        if (!failedWith(error, 'noAnswer')) pause *= 2;
      });
      // Once what was missing is shown, the timer goes with this effect.
      if (isMissing) timers.after(pause, follow);
    };
    if (answers === undefined) void follow();
    else timers.after(SOON, follow);
    return () => {
      isMissing = false;
      timers.cancelAll();
    };
  }, [missing, answers, catchUp, timers]);

  return load;
}
