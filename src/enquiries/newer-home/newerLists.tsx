import type { ReactElement } from 'react';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { EmptyState, LinkText } from '@/widgets';
import type { EnquiryListType } from '../api';
import { CARD_VARIANTS } from '../card/cardFacts';
import { newDashboardFilter } from '../filter/enquiryFilter';
import type { ListSettings } from '../list/listSettings';
import { isInContact, openingFrom } from '../list/openEnquiry';

/** A tab that `NewDashboardEnquiryList` draws. */
export type NewerTab = ListSettings & {
  empty: ReactElement | null;
  /** What "Not Viewed" says when no row is left. A list without it has no switch. */
  allViewed?: string;
};

const openAsInAll = openingFrom('all', isInContact);

function listOf(type: EnquiryListType): ListSettings {
  return {
    type,
    filterOf: newDashboardFilter,
    card: CARD_VARIANTS.newDashboard,
    leavesOn: ['archive', 'contacted'],
    open(item, opener) {
      if (!opener.isTransactionTutor) return openAsInAll(item, opener);
      const { itemIndex, updateStateOnBack } = opener;
      navigate('TransactionEnquiryPage', {
        enquiryId: item.enqId,
        newEquiryPage: true,
        type,
        itemIndex,
        updateStateOnBack,
      });
    },
  };
}

const ALL_NEW_VIEWED = 'You have Viewed all new enquiries!';

export const NEW: NewerTab = {
  ...listOf('NEW_ENQUIRY'),
  allViewed: ALL_NEW_VIEWED,
  empty: (
    <EmptyState
      title="No enquiries have been received yet!"
      text={
        <>
          {'Please review '}
          <LinkText inline onPress={() => void openUrl('/branch/showCategories')}>
            Classes Conducted
          </LinkText>
          {' section to ensure that you have selected all categories that you teach.'}
        </>
      }
    />
  ),
};

export const INBOUND: NewerTab = {
  ...listOf('INBOUND_ENQUIRY'),
  allViewed: 'You have Viewed all Inbound enquiries!',
  empty: (
    <EmptyState
      title="No Inbound Enquiries!"
      text="These are enquiries where the student has directly reached out to you by sending a message, calling, or by booking a demo. Increase your ranking to get more Inbound enquiries."
    >
      <LinkText onPress={() => navigate('RankingsPage')}>Check your Rank</LinkText>
    </EmptyState>
  ),
};

export const FREE: NewerTab = {
  ...listOf('FREE_ENQUIRY'),
  allViewed: ALL_NEW_VIEWED,
  empty: null,
};

export const IGNORED: NewerTab = {
  ...listOf('IGNORED'),
  empty: (
    <EmptyState
      title="No Ignored Enquiries!"
      text="The enquiries that have been ignored appear here and are available to contact until they are closed."
    />
  ),
};
