import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import type { EnquiryCounts } from '../account/enquiryCounts';
import { useStableCallback } from '../hooks/useStableCallback';
import { isEmpty } from '../isEmpty';
import { sessionNumber } from '../session/sessionNumber';
import type { FilterState } from './filterSlice';
import { type AppState, store } from './store';
import type { RefreshTabs } from './types';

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

/** What the counts say of one list. */
export type FigureOf = (counts: EnquiryCounts) => number | string | undefined;

/** Runs `reload` when the counts say something else of a list. The first ones come beside its first rows. */
export function useFigure(figureOf: FigureOf | undefined, reload: () => unknown) {
  useChanged('enquiryCountsObject', (counts, before) => {
    if (!isEmpty(before.data) && figureOf?.(counts) !== figureOf?.(before)) reload();
  });
}

/** Runs `reload` once for each dispatched refresh mask that names this list. */
export function useRefreshMask(list: keyof RefreshTabs, reload: () => unknown) {
  useChanged('refreshTab', (mask) => mask[list] && reload());
}
