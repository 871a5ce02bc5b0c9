import { createContext, useContext, useLayoutEffect, useSyncExternalStore } from 'react';

/** The height of the modal that a widget stands in: 0 outside any, higher for each one opened later. */
export const LayerHeight = createContext(0);

/**
 * A phone draws a modal over everything else, so what must stay in front has a host in every modal.
 * The hook that this returns tells each host whether it is the one in front.
 */
export function createTopLayerHook() {
  const heights: number[] = [];
  const watchers = new Set<() => void>();

  function watch(watcher: () => void) {
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  }

  function tellWatchers() {
    for (const watcher of watchers) watcher();
  }

  return function useIsTopLayer() {
    const height = useContext(LayerHeight);
    useLayoutEffect(() => {
      heights.push(height);
      tellWatchers();
      return () => {
        heights.splice(heights.indexOf(height), 1);
        tellWatchers();
      };
    }, [height]);
    return useSyncExternalStore(watch, () => heights.every((other) => other <= height));
  };
}
