import { useCallback, useState } from 'react';
import { useAccount } from '@/services/account/storedAccount';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { tellFailedChange } from '@/services/network/changes';
import { EmptyState, LinkText } from '@/widgets';
import { type EnquiryListItem, loadShelvedPage, unarchiveEnquiry } from '../api';
import { ContactedMenuOptions } from '../ContactedMenuOptions';
import { CARD_VARIANTS } from '../card/cardFacts';
import { closedCountOf, useFreshCounts } from '../counts';
import { EnquiryRows } from '../list/EnquiryRows';
import { ListIntroduction } from '../list/ListIntroduction';
import { type ListSettings, NO_ENQUIRIES } from '../list/listSettings';
import { isContacted } from '../list/openEnquiry';
import { useEnquiryList } from '../list/useEnquiryList';
import { urgentTagOf } from './urgentTag';

const ARCHIVED: ListSettings = {
  type: 'ARCHIVE',
  loadPage: (offset) => loadShelvedPage('ARCHIVE_ENQUIRY_LIST', offset),
  card: CARD_VARIANTS.archived,
  leavesOn: [],
  open(item, { isTransactionTutor, updateStateOnBack }) {
    const enquiry = { enquiryId: item.enqId, isArchived: true, headerTitle: item.name, updateStateOnBack };
    if (isTransactionTutor) navigate('TransactionEnquiryPage', enquiry);
    else navigate(isContacted(item) ? 'ContactedMessageBoxPage' : 'EnquiryDetailPage', enquiry);
  },
};
const CLOSED: ListSettings = {
  ...ARCHIVED,
  loadPage: (offset) => loadShelvedPage('CLOSED_ENQUIRIES', offset),
};

/** The enquiries that have closed, or those that the provider has archived. */
export function ArchivedEnquiryPage({
  params: { showClosedEnq, enqCount = 0 },
}: ScreenProps<'ArchivedEnquiryPage'>) {
  const { isTransactionTutor } = useAccount();
  const enquiries = useEnquiryList(showClosedEnq ? CLOSED : ARCHIVED);
  const { list } = enquiries;
  const { counts } = useFreshCounts();
  const newCount = counts && (showClosedEnq ? closedCountOf(counts) : counts.data.archivedCount);
  useHeader({ title: `${showClosedEnq ? 'Closed' : 'Archived'} Enquiries (${newCount ?? enqCount})` });

  const [underWay] = useState(() => new Set<number>());
  const unarchive = useStableCallback(async (enqId: number) => {
    if (underWay.has(enqId)) return;
    underWay.add(enqId);
    await unarchiveEnquiry(enqId)
      .then(() => list.removeRow(enqId), tellFailedChange)
      .finally(() => underWay.delete(enqId));
  });

  const menuOf = useCallback(
    (item: EnquiryListItem) =>
      item.showUnArchive && !item.isIgnored ? (
        <ContactedMenuOptions
          key={item.enqId}
          enquiryItem={item}
          fromTransactionTutor={isTransactionTutor}
          unArchiveAction={() => void unarchive(item.enqId)}
        />
      ) : null,
    [isTransactionTutor, unarchive],
  );

  return (
    <EnquiryRows
      enquiries={enquiries}
      tagOf={urgentTagOf}
      cornerOf={menuOf}
      header={list.rows.length === 0 ? null : showClosedEnq ? WHY_CLOSED : WHY_ARCHIVED}
      empty={<EmptyState {...NO_ENQUIRIES} />}
    />
  );
}

const WHY_ARCHIVED = <ListIntroduction>The enquiries that you archieve, appear here.</ListIntroduction>;

const WHY_CLOSED = (
  <ListIntroduction>
    Enquiries close when they reach their max number of allowed responses or when the time limit is reached.
    To not miss out on these enquiries, ensure you respond as soon as you get a matching enquiry. You can also
    consider setting up Auto-response{' '}
    <LinkText inline onPress={() => void openUrl('/newProvider/enquiryResponsePreference')}>
      here
    </LinkText>
    .
  </ListIntroduction>
);
