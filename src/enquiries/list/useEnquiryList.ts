import { useEffect, useMemo, useState } from 'react';
import { clock } from '@/services/clock';
import { callNumber } from '@/services/contactApps';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { tellAccountNews, useNews } from '@/services/news';
import { usePagedList } from '@/services/paging/usePagedList';
import { accountSnapshot } from '@/services/storage/StorageUtils';
import { useStoreField } from '@/services/store/hooks';
import type { EnquiryListItem } from '../api';
import type { RowOperations } from '../card/EnquiryCard';
import { chosenGroupCount } from '../filter/enquiryFilter';
import { useRowReminder } from '../reminder/useRowReminder';
import { handBacks, savedChanges, updateStateOnBack } from '../rowNews';
import { toggleStar } from '../toggleStar';
import { enquiryPages } from './enquiryPages';
import type { ListSettings } from './listSettings';

const idOf = (row: EnquiryListItem) => row.enqId;

export type EnquiryListHandle = ReturnType<typeof useEnquiryList>;

/**
 * The rows of one enquiry list, and what a provider can do with them; draw it with `EnquiryRows`.
 * `reloadNotices` is for what the page loads again with each refresh.
 */
export function useEnquiryList(settings: ListSettings, reloadNotices?: () => void) {
  const applied = useStoreField('filterObj');
  const filter = useMemo(() => settings.filterOf?.(applied) ?? applied, [settings, applied]);
  const load = useMemo(() => enquiryPages(settings, filter), [settings, filter]);
  const list = useNews(usePagedList(load, idOf));
  const { changeRow, removeRow } = list;
  useEffect(
    () => savedChanges.listen(({ enqId, ...fields }) => changeRow(enqId, (row) => ({ ...row, ...fields }))),
    [changeRow],
  );

  const [random, setRandom] = useState(clock.now);
  const handleRefresh = useStableCallback(() => {
    tellAccountNews();
    list.refresh();
    reloadNotices?.();
    setRandom(clock.now());
  });
  /** What kept the rows away has most likely kept the counts away too. */
  const tryAgain = useStableCallback(() => {
    tellAccountNews();
    list.reload();
  });
  const { openReminder, reminderDialog } = useRowReminder(list, settings.reminderHint);

  useEffect(
    () =>
      handBacks.listen(({ id, type }) => {
        if (type === 'ignored' ? settings.type !== 'IGNORED' : settings.leavesOn.includes(type))
          removeRow(id);
        else if (type === 'read') changeRow(id, (row) => (row.isUnread ? { ...row, isUnread: false } : row));
        else if (type === 'contacted')
          changeRow(id, (row) => ({ ...row, isUnread: false, enquiryStatus: 'CONTACTED' }));
      }),
    [settings, changeRow, removeRow],
  );

  const onPressItem = useStableCallback((item: EnquiryListItem) =>
    settings.open(item, {
      isTransactionTutor: accountSnapshot().isTransactionTutor,
      flags: list.extra,
      itemIndex: list.rows.findIndex((row) => row.enqId === item.enqId),
      updateStateOnBack,
    }),
  );

  // The request flips whatever the server holds, so a row has only one under way.
  const [starring] = useState(() => new Set<number>());
  const doMakeEnquiryFavourite = useStableCallback(
    async ({ enqId, isStarred: wasStarred, reminderDate }: EnquiryListItem) => {
      if (starring.has(enqId)) return;
      const showStar = (isStarred: boolean | undefined) =>
        changeRow(enqId, (row) => (row.isStarred === isStarred ? row : { ...row, isStarred }));
      const leaves = settings.leavesWithoutStar && wasStarred && !reminderDate;
      starring.add(enqId);
      if (!leaves) showStar(!wasStarred);
      const hasChanged = await toggleStar(enqId, wasStarred, () => showStar(wasStarred));
      starring.delete(enqId);

      if (hasChanged && leaves) removeRow(enqId);
    },
  );

  const operations: RowOperations = useMemo(
    () => ({
      onPressItem,
      doMakeEnquiryFavourite,
      openReminder,
      doCallSeeker: (item) => callNumber(item.phoneNumber),
    }),
    [onPressItem, doMakeEnquiryFavourite, openReminder],
  );
  return {
    settings,
    list: { ...list, reload: tryAgain, refresh: handleRefresh },
    isFiltered: !settings.loadPage && chosenGroupCount(filter) > 0,
    operations,
    random,
    reminderDialog,
  };
}
