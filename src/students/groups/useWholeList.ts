import { useMemo } from 'react';
import type { Id } from '@/services/navigation/routes';
import { usePagedList } from '@/services/paging/usePagedList';

const idOf = (row: { id: Id }) => row.id;

/** A list that the server sends in one piece. It loads again whenever `load` is another function. */
export function useWholeList<Row extends { id: Id }>(load: () => Promise<Row[]>) {
  return usePagedList<Row>(
    useMemo(() => async () => ({ rows: await load(), isLast: true }), [load]),
    idOf,
  );
}
