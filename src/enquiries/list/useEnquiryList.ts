import { useEffect, useMemo, useState } from 'react';
import { createSignal } from '@/platform/common/signal';
import { callNumber } from '@/services/contactApps';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import type { BackInfo, UpdateStateOnBack } from '@/services/navigation/routes';
import { usePagedList } from '@/services/paging/usePagedList';
import { accountSnapshot } from '@/services/storage/StorageUtils';
import { useRefreshMask, useStoreField } from '@/services/store/hooks';
import { StoreActions, store } from '@/services/store/store';
import { type EnquiryListItem, PAGE_SIZE } from '../api';
import type { RowOperations } from '../card/EnquiryCard';
import { toggleStar } from '../toggleStar';
import { enquiryPages } from './enquiryPages';
import type { ListSettings } from './listSettings';
import { openEnquiry } from './openEnquiry';

const PAGING = { pageSize: PAGE_SIZE, idOf: (row: EnquiryListItem) => row.enqId };

/** The rows of one enquiry list, and what a provider can do with them. */
export function useEnquiryList(settings: ListSettings) {
  const filter = useStoreField('filterObj');
  const list = usePagedList(
    useMemo(() => enquiryPages(settings.type, filter), [settings.type, filter]),
    PAGING,
  );
  const { changeRow, removeRow } = list;
  useRefreshMask(settings.watches, list.reloadInPlace);

  useEffect(
    () =>
      handBacks.listen(({ id, type }) => {
        if (settings.leavesOn.includes(type)) removeRow(id);
        else if (type === 'read') changeRow(id, (row) => (row.isUnread ? { ...row, isUnread: false } : row));
      }),
    [settings, changeRow, removeRow],
  );

  const onPressItem = useStableCallback((item: EnquiryListItem) =>
    openEnquiry(item, {
      ...settings,
      isTransactionTutor: accountSnapshot().isTransactionTutor,
      onRefresh: list.reloadInPlace,
      flags: list.extra,
      itemIndex: list.rows.findIndex((row) => row.enqId === item.enqId),
      updateStateOnBack,
    }),
  );

  // The request flips whatever the server holds, so a row has only one under way.
  const [starring] = useState(() => new Set<number>());
  const doMakeEnquiryFavourite = useStableCallback(
    async ({ enqId, isStarred: wasStarred }: EnquiryListItem) => {
      if (starring.has(enqId)) return;
      const showStar = (isStarred: boolean | undefined) =>
        changeRow(enqId, (row) => (row.isStarred === isStarred ? row : { ...row, isStarred }));
      starring.add(enqId);
      if (!settings.leavesOnStar) showStar(!wasStarred);
      const hasChanged = await toggleStar(enqId, wasStarred);
      starring.delete(enqId);

      if (!hasChanged) return showStar(wasStarred);
      if (settings.leavesOnStar) removeRow(enqId);
      // A reload may have brought the old star back meanwhile.
      else showStar(!wasStarred);
      store.dispatch(StoreActions.refreshEnquiryList(settings.refreshTab));
    },
  );

  const operations: RowOperations = useMemo(
    () => ({ onPressItem, doMakeEnquiryFavourite, doCallSeeker: (item) => callNumber(item.phoneNumber) }),
    [onPressItem, doMakeEnquiryFavourite],
  );
  return { list, operations };
}

const handBacks = createSignal<BackInfo>();

/** An enquiry stands in several lists, so each of them hears what its page hands back, and the counts follow. */
const updateStateOnBack: UpdateStateOnBack = (info) => {
  if (!info) return;
  handBacks.send(info);
  store.dispatch(StoreActions.refreshEnquiryTabs());
};
