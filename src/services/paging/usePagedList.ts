import { useEffect, useState } from 'react';
import { useWatched } from '@/platform/common/signal';
import { useStableCallback } from '../hooks/useStableCallback';
import { PagedList, type PagedListSettings, type PageLoader } from './PagedList';

export type PagedListHandle<Row, Extra = unknown> = ReturnType<typeof usePagedList<Row, Extra>>;

/**
 * A paged list for a screen; draw it with `PagedListView`. It loads at mount and whenever `load` is
 * another function, so memoise `load` on what the list shows (type, filter, search text). While `load`
 * is absent the list waits.
 */
export function usePagedList<Row, Extra = undefined>(
  load: PageLoader<Row, Extra> | undefined,
  settings: PagedListSettings<Row>,
) {
  const [list] = useState(() => new PagedList<Row, Extra>(settings));
  const state = useWatched(list);

  useEffect(() => {
    if (load) void list.loadFirstPage(load);
  }, [list, load]);

  return {
    ...state,
    idOf: settings.idOf,
    /** Loads the first page again behind the rows on screen. */
    reload: useStableCallback(() => void (load && list.loadFirstPage(load))),
    /** For a change made elsewhere: the rows on screen are loaded again, and the scroll position stays. */
    reloadInPlace: useStableCallback(() => void (load && list.loadInPlace(load))),
    /** The first page, with the pull-to-refresh spinner. */
    refresh: useStableCallback(() => void (load && list.loadFirstPage(load, 'refreshing'))),
    loadMore: useStableCallback(() => void list.loadNextPage()),
    seePlace: list.seePlace,
    changeRow: list.changeRow,
    removeRow: list.removeRow,
  };
}
