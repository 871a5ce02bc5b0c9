import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef, useSyncExternalStore } from 'react';
import { createSignal } from '@/platform/common/signal';
import { isAppActive, onAppStateChange } from '@/platform/lifecycle';
import { type CancelTimer, pauseAfter, useTimers } from './clock';
import { useStableCallback } from './hooks/useStableCallback';
import { StoreActions, store } from './store/store';

export const newsCount = () => store.getState().filter.newsCount;

const NEWEST = {
  'all news': newsCount,
  /** What may have changed the provider's coins, plan or standing. */
  'account news': () => store.getState().filter.planUpdateCount,
  /** For a page on which something is being edited. */
  'no news': () => 0,
};

/**
 * Something may have changed that pages show, whichever they are. What became of a change tells by itself: one that was
 * done (`doneUnlessRefused`) or has failed (`useSubmitOnce`). Of all that loads only the counts tell, for the lists that
 * they count.
 */
export const tellNews = () => void store.dispatch(StoreActions.tellNews());

/** The same, and the provider's coins, plan or standing may have changed too. */
export const tellAccountNews = () => void store.dispatch(StoreActions.refreshCoins());

/** The same, for a class that was made, moved or cancelled: the copy in the phone's calendar follows it at once. */
export const tellClassChange = () => void store.dispatch(StoreActions.refreshCalendarEvents());

/** What is shown, and how old it is: `useLoaded` and `usePagedList` know both. */
type Shown = {
  /** The news that there was when its load began. Absent until what was last asked for has come. */
  answers?: number;
  /** Waits for the load that is under way, or loads behind what is shown. */
  catchUp: () => Promise<unknown>;
};

/** What one press does comes as several pieces of news, and often closes a screen. One load is enough for all. */
const SOON = 100;

/** A load that had failed was answered: the others need not wait much longer. */
const serverIsBack = createSignal();

/**
 * Keeps true what others change: whenever it is older than the news and the provider sees it, it loads again in
 * place, without a word of a failure. Never for a form or whatever else is half done. What lies outside all screens
 * is always seen.
 */
export function useNews<Load extends Shown>(load: Load, wanted: keyof typeof NEWEST = 'all news'): Load {
  const { answers } = load;
  useCatchUp(load, () => {
    const newest = NEWEST[wanted]();
    return answers !== undefined && answers < newest ? newest : undefined;
  });
  return load;
}

/**
 * What has not come yet is loaded until it does, while the provider would see it. `useLoaded` and `usePagedList` do so
 * by themselves.
 */
export function useRetries<Load extends Shown>(load: Load): Load {
  useCatchUp(load, () => (load.answers === undefined ? newsCount() : undefined));
  return load;
}

/** Loads until nothing is missing. `findMissing` names the news that should be shown and is not. */
function useCatchUp({ answers, ...load }: Shown, findMissing: () => number | undefined) {
  const screen = useContext(NavigationContext);
  const catchUp = useStableCallback(load.catchUp);
  const timers = useTimers();
  const failures = useRef(0);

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
  const missing = useSyncExternalStore(subscribe, () =>
    isAppActive() && screen?.isFocused() !== false ? findMissing() : undefined,
  );

  useEffect(() => {
    if (missing === undefined) return;
    let isMissing = true;
    let stopWaiting: CancelTimer | undefined;
    const follow = async () => {
      stopWaiting = undefined;
      await catchUp().catch(() => {
        failures.current += 1;
      });
      // Once what was missing is shown, the timer goes with this effect.
      if (isMissing) wait();
    };
    const wait = () => {
      stopWaiting = timers.after(pauseAfter(failures.current), follow);
    };
    const stopListening = serverIsBack.listen(() => {
      if (!stopWaiting) return;
      stopWaiting();
      failures.current = 0;
      wait();
    });
    if (answers === undefined) void follow();
    else timers.after(SOON, follow);
    return () => {
      isMissing = false;
      stopListening();
      timers.cancelAll();
    };
  }, [missing, answers, catchUp, timers]);

  useEffect(() => {
    if (answers === undefined || failures.current === 0) return;
    failures.current = 0;
    serverIsBack.send();
  }, [answers]);
}
