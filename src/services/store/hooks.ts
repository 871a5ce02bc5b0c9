import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useStableCallback } from '../hooks/useStableCallback';
import { sessionNumber } from '../session/sessionNumber';
import type { FilterState } from './filterSlice';
import { type AppState, store } from './store';

/** One field of the `filter` slice, to draw from. */
export function useStoreField<Field extends keyof FilterState>(field: Field): FilterState[Field] {
  return useSelector((state: AppState) => state.filter[field]);
}

/** Runs `action` once for each change of a counter or field; never on mount, and without a redraw. */
export function useChanged<Field extends keyof FilterState>(
  field: Field,
  action: (value: FilterState[Field], before: FilterState[Field]) => unknown,
) {
  const act = useStableCallback(action);
  useEffect(() => {
    let seen = store.getState().filter[field];
    let session = sessionNumber();
    return store.subscribe(() => {
      const value = store.getState().filter[field];
      const before = seen;
      const isNews = value !== before && session === sessionNumber();
      seen = value;
      session = sessionNumber();
      if (isNews) act(value, before);
    });
  }, [field, act]);
}
