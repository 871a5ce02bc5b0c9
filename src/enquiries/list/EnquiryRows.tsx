import { type ReactElement, useCallback } from 'react';
import { useAccount } from '@/services/account/storedAccount';
import { EmptyState, LinkText } from '@/widgets';
import { PagedListView } from '@/widgets/lists/PagedListView';
import type { EnquiryListItem } from '../api';
import { type CardParts, EnquiryCard } from '../card/EnquiryCard';
import { clearFilter } from '../filter/appliedFilter';
import { NO_ENQUIRIES } from './listSettings';
import type { EnquiryListHandle } from './useEnquiryList';

/** Keep the card's parts steady: every card is drawn again when one changes. */
type Props = CardParts & {
  enquiries: EnquiryListHandle;
  /** Some of the rows only, where a switch hides the others. */
  rows?: EnquiryListItem[];
  header?: ReactElement | null;
  empty: ReactElement | null;
  end?: ReactElement | null;
  covered?: number;
};

/** The cards of any enquiry list. */
export function EnquiryRows({ enquiries, header, empty, tagOf, cornerOf, ...view }: Props) {
  const { settings, list, isFiltered, operations, random, reminderDialog } = enquiries;
  const { providerType, isInternationalTutor } = useAccount();

  const renderItem = useCallback(
    ({ item }: { item: EnquiryListItem }) => (
      <EnquiryCard
        item={item}
        variant={settings.card}
        providerType={providerType}
        isInternationalTutor={isInternationalTutor}
        random={random}
        tagOf={tagOf}
        cornerOf={cornerOf}
        {...operations}
      />
    ),
    [settings, providerType, isInternationalTutor, random, tagOf, cornerOf, operations],
  );

  return (
    <>
      <PagedListView
        testID={`enquiries-${settings.type}`}
        list={list}
        renderItem={renderItem}
        ListHeaderComponent={header}
        empty={isFiltered && list.rows.length === 0 ? <AllFilteredOut /> : empty}
        {...view}
      />
      {reminderDialog}
    </>
  );
}

function AllFilteredOut() {
  return (
    <EmptyState {...NO_ENQUIRIES}>
      <LinkText onPress={clearFilter}>Clear Filter</LinkText>
    </EmptyState>
  );
}
