import { useEffect, useMemo, useState } from 'react';
import type { ViewedOption } from '../list/EnquiryListHeader';
import type { EnquiryListHandle } from '../list/useEnquiryList';

/** More rows than a screen holds, so that scrolling can ask for the rest. */
const ENOUGH_ROWS = 12;

/** "All" or "Not viewed". Unread rows may wait on later pages, so a short view loads on by itself. */
export function useViewedOption({ list }: EnquiryListHandle) {
  const [option, onOptionChange] = useState<ViewedOption>('All');
  const rows = useMemo(
    () => (option === 'All' ? list.rows : list.rows.filter((row) => row.isUnread)),
    [option, list.rows],
  );

  const { firstPage, nextPage, loadMore, setShowsSome } = list;
  useEffect(() => setShowsSome(option !== 'All'), [setShowsSome, option]);
  useEffect(() => {
    if (rows.length < ENOUGH_ROWS && firstPage === 'idle' && nextPage === 'idle') loadMore();
  }, [rows, firstPage, nextPage, loadMore]);

  return { rows, option, onOptionChange, hasEnded: nextPage === 'ended' };
}
