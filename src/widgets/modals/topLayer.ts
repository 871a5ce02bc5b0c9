import { createContext, useContext, useLayoutEffect, useSyncExternalStore } from 'react';
import { createSignal } from '@/platform/common/signal';

/** The height of the modal that a widget stands in: 0 outside any, higher for each one opened later. */
export const LayerHeight = createContext(0);

const hostHeights = { snackBar: [] as number[], confirmation: [] as number[] };
const changes = createSignal();

/**
 * A phone draws a modal over everything else, so what must stay in front has a host in every modal.
 * Tells a host whether it is the front one of its kind.
 */
export function useIsTopLayer(kind: keyof typeof hostHeights) {
  const height = useContext(LayerHeight);
  const heights = hostHeights[kind];
  useLayoutEffect(() => {
    heights.push(height);
    changes.send();
    return () => {
      heights.splice(heights.indexOf(height), 1);
      changes.send();
    };
  }, [height, heights]);
  return useSyncExternalStore(changes.listen, () => heights.every((other) => other <= height));
}
