import { createContext, useContext, useLayoutEffect, useSyncExternalStore } from 'react';

/** The height of the modal that a widget stands in: 0 outside any, higher for each one opened later. */
export const LayerHeight = createContext(0);

const hostHeights = { snackBar: [] as number[], confirmation: [] as number[] };
const watchers = new Set<() => void>();

/**
 * A phone draws a modal over everything else, so what must stay in front has a host in every modal.
 * Tells a host whether it is the front one of its kind.
 */
export function useIsTopLayer(kind: keyof typeof hostHeights) {
  const height = useContext(LayerHeight);
  const heights = hostHeights[kind];
  useLayoutEffect(() => {
    heights.push(height);
    tellWatchers();
    return () => {
      heights.splice(heights.indexOf(height), 1);
      tellWatchers();
    };
  }, [height, heights]);
  return useSyncExternalStore(watch, () => heights.every((other) => other <= height));
}

function watch(watcher: () => void) {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

function tellWatchers() {
  for (const watcher of watchers) watcher();
}
