import type { BackInfo } from '@/services/navigation/routes';
import type { RefreshTabs } from '@/services/store/types';
import { Pictures } from '@/theme';
import type { EmptyStateProps } from '@/widgets';
import type { EnquiryListItem, EnquiryListType } from '../api';
import { CARD_VARIANTS, type CardVariant } from '../card/cardFacts';
import type { HeaderTab } from './EnquiryListHeader';

/** All that one enquiry list has of its own. A further list is a further row here. */
export type ListSettings = {
  type: EnquiryListType;
  header: HeaderTab;
  card: CardVariant;
  /** The flag of a refresh mask that reloads this list. */
  watches: keyof RefreshTabs;
  /** The lists that must reload after a change made here. */
  refreshTab: Partial<RefreshTabs>;
  /** Tells an enquiry's page which list opened it. */
  from?: 'all' | 'contacted';
  /** Which rows open on their conversation, for a provider who is not a transaction tutor. */
  opensConversation: (item: EnquiryListItem) => boolean;
  /** Rows open the newer home's page, which leads from one new enquiry to the next. */
  opensAnswerFlow?: boolean;
  /** The hand-backs that take a row off this list. */
  leavesOn: BackInfo['type'][];
  /** A row goes once its star has changed, and nothing is shown before the server has agreed. */
  leavesOnStar?: boolean;
  /** What the list says when it has no rows. */
  empty: Pick<EmptyStateProps, 'picture' | 'title' | 'text'>;
  /** The newer home shows it without its header, the classic home without its `empty` words. */
  isFollowUp?: boolean;
  linksToClosed?: boolean;
  /** Passes on what the replies say about the account, and reminds of the identity check. */
  mindsAccount?: boolean;
};

const isContacted = (item: EnquiryListItem) => item.enquiryStatus === 'CONTACTED';
const isInContact = (item: EnquiryListItem) =>
  isContacted(item) || Boolean(item.isBrivoloLive && item.isStudentAllowedToContactTutor);

const NO_ENQUIRIES = { picture: Pictures.empty_white_box, title: 'No Enquiries.' };

export const AllEnquiryList: ListSettings = {
  type: 'ALL',
  header: 'All',
  card: CARD_VARIANTS.all,
  watches: 'all',
  refreshTab: { new: true, contacted: true, starred: true },
  from: 'all',
  opensConversation: isInContact,
  leavesOn: ['archive'],
  empty: NO_ENQUIRIES,
  linksToClosed: true,
  mindsAccount: true,
};

export const NewEnquiryList: ListSettings = {
  type: 'NEW',
  header: 'New',
  card: CARD_VARIANTS.new,
  watches: 'new',
  refreshTab: { all: true, new: true, contacted: true, starred: true },
  from: 'all',
  opensConversation: isInContact,
  leavesOn: ['archive', 'contacted'],
  empty: NO_ENQUIRIES,
  linksToClosed: true,
};

export const ContactedEnquiryList: ListSettings = {
  type: 'CONTACTED',
  header: 'Contacted',
  card: CARD_VARIANTS.contacted,
  watches: 'contacted',
  refreshTab: { all: true, starred: true },
  from: 'contacted',
  opensConversation: () => true,
  leavesOn: ['archive'],
  isFollowUp: true,
  empty: {
    title: 'No Contacts Yet!',
    text: 'When you start contacting your enquiries, they will appear here. Make your first contact now to get started!',
  },
};

export const StarredEnquiryList: ListSettings = {
  type: 'STARRED',
  header: 'Starred',
  card: CARD_VARIANTS.starred,
  watches: 'starred',
  refreshTab: { all: true, new: true, contacted: true },
  opensConversation: isContacted,
  leavesOn: ['archive'],
  leavesOnStar: true,
  isFollowUp: true,
  empty: {
    title: 'No Starred Items Yet!',
    text: 'Star important enquiries to easily find them here. It helps you organize and follow-up on enquiries that have higher probability of converting!',
  },
};
