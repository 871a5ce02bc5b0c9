import type { BackInfo } from '@/services/navigation/routes';
import type { EnquiryFilterObject } from '@/services/store/types';
import { Pictures } from '@/theme';
import type { EmptyStateProps } from '@/widgets';
import type { EnquiryListReply, EnquiryListType } from '../api';
import { CARD_VARIANTS, type CardVariant } from '../card/cardFacts';
import type { HeaderTab } from './EnquiryListHeader';
import { isContacted, isInContact, type OpenEnquiry, openingFrom } from './openEnquiry';

/** All that the rows of one enquiry list have of their own. */
export type ListSettings = {
  type: EnquiryListType;
  /** What of the filter the list obeys, if not all. */
  filterOf?: (filter: EnquiryFilterObject) => EnquiryFilterObject;
  /** Where the rows come from, if not from the usual request. They take no filter. */
  loadPage?: (offset: number) => Promise<EnquiryListReply>;
  card: CardVariant;
  open: OpenEnquiry;
  /** The hand-backs that take a row off this list. */
  leavesOn: BackInfo['type'][];
  /** A row that loses its star goes, unless it has a reminder. */
  leavesWithoutStar?: boolean;
  /** In the place of the usual hint under a new reminder. */
  reminderHint?: string;
};

/** A tab that `EnquiryList` draws. */
export type ClassicTab = ListSettings & {
  header: HeaderTab;
  /** What the list says when it has no rows. */
  empty: Pick<EmptyStateProps, 'picture' | 'title' | 'text'>;
  /** The newer home shows it without its header, the classic home without its `empty` words. */
  isFollowUp?: boolean;
  linksToClosed?: boolean;
  /** Passes on what the replies say about the account, and shows the account's notices. */
  mindsAccount?: boolean;
};

export const NO_ENQUIRIES = { picture: Pictures.empty_white_box, title: 'No Enquiries.' };

export const AllEnquiryList: ClassicTab = {
  type: 'ALL',
  header: 'All',
  card: CARD_VARIANTS.all,
  open: openingFrom('all', isInContact),
  leavesOn: ['archive'],
  empty: NO_ENQUIRIES,
  linksToClosed: true,
  mindsAccount: true,
};

export const NewEnquiryList: ClassicTab = {
  type: 'NEW',
  header: 'New',
  card: CARD_VARIANTS.new,
  open: openingFrom('all', isInContact),
  leavesOn: ['archive', 'contacted'],
  empty: NO_ENQUIRIES,
  linksToClosed: true,
};

export const ContactedEnquiryList: ClassicTab = {
  type: 'CONTACTED',
  header: 'Contacted',
  card: CARD_VARIANTS.contacted,
  open: openingFrom('contacted', () => true),
  leavesOn: ['archive'],
  isFollowUp: true,
  empty: {
    title: 'No Contacts Yet!',
    text: 'When you start contacting your enquiries, they will appear here. Make your first contact now to get started!',
  },
};

export const StarredEnquiryList: ClassicTab = {
  type: 'STARRED',
  header: 'Starred',
  card: CARD_VARIANTS.starred,
  open: openingFrom(undefined, isContacted),
  leavesOn: ['archive'],
  leavesWithoutStar: true,
  isFollowUp: true,
  empty: {
    title: 'No Starred Items Yet!',
    text: 'Star important enquiries to easily find them here. It helps you organize and follow-up on enquiries that have higher probability of converting!',
  },
};
