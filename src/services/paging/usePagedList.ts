import { useEffect, useState } from 'react';
import { useWatched } from '@/platform/common/signal';
import { useStableCallback } from '../hooks/useStableCallback';
import { useRetries } from '../news';
import { PagedList, type PageLoader, type RowId } from './PagedList';

export type PagedListHandle<Row, Extra = unknown> = ReturnType<typeof usePagedList<Row, Extra>>;

/**
 * A paged list for a screen; draw it with `PagedListView`. It loads at mount and whenever `load` is
 * another function, so memoise `load` on what the list shows (type, filter, search text). While `load`
 * is absent the list waits.
 */
export function usePagedList<Row, Extra = undefined>(
  load: PageLoader<Row, Extra> | undefined,
  idOf: (row: Row) => RowId,
) {
  const [list] = useState(() => new PagedList<Row, Extra>(idOf));
  const state = useWatched(list);

  useEffect(() => {
    if (load) void list.load(load);
  }, [list, load]);
  const catchUp = useStableCallback(async () => load && list.catchUp(load));
  useRetries({ answers: state.answers, catchUp });

  return {
    ...state,
    idOf,
    catchUp,
    /** Loads again behind the rows on screen, which stay where they are. */
    reload: useStableCallback((): void => void (load && list.load(load))),
    /** The same, with the pull-to-refresh spinner. */
    refresh: useStableCallback((): void => void (load && list.load(load, 'refreshing'))),
    loadMore: useStableCallback(() => void list.loadNextPage()),
    setScrolled: list.setScrolled,
    setShowsSome: list.setShowsSome,
    changeRow: list.changeRow,
    removeRow: list.removeRow,
  };
}
