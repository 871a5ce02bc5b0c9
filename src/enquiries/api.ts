import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { getJson, postJson } from '@/services/network/ApiUtil';
import type { ServerReply } from '@/services/network/readReply';
import type { EnquiryCounts, FilterValue } from '@/services/store/types';

export type EnquiryListType =
  | 'ALL'
  | 'NEW'
  | 'CONTACTED'
  | 'STARRED'
  | 'DEMO_SCHEDULED'
  | 'DEMO_CANCELLED'
  | 'DEMO_ATTENDED'
  | 'DEMO_ABSENT'
  | 'PAYMENT_REQUESTED'
  | 'NEW_ENQUIRY'
  | 'INBOUND_ENQUIRY'
  | 'FREE_ENQUIRY'
  | 'IGNORED'
  | 'ARCHIVE'
  | 'REDUCED';

/** One row of an enquiry list. */
export type EnquiryListItem = {
  enqId: number;
  name?: string;
  /** A colour that begins with "#", or the address of a picture. */
  seekerImageUrl?: string;
  categoryName?: string;
  location?: string;
  classLocPref?: string;
  enquiryType?: string;
  /** "CONTACTED", "HIRED" and "BUDGET_EXCEEDED" are told apart. */
  enquiryStatus?: string;
  isUnread?: boolean;
  isStarred?: boolean;
  isArchive?: boolean;
  isIgnored?: boolean;
  showUnArchive?: boolean;
  /** The follow-up state as display text, such as "Scheduled". */
  tag?: string;
  demoTime?: string | number | null;
  demoStatus?: string;
  proposal_date?: string;
  dateToShow?: string;
  /** 1 marks a new message from the student. */
  newMessage?: number;
  postedOn?: string;
  reminderDate?: string | null;
  reminderString?: string;
  autoLimitExceeded?: string;
  isStudentConvertedForNeed?: boolean;
  isPrimeNeed?: boolean;
  featuredStatus?: string;
  isPlatinumLocalityMatched?: boolean;
  isFree?: boolean;
  isTrialClass?: boolean;
  isExclusive?: boolean;
  isDemoPaid?: boolean;
  isJob?: boolean;
  isReportInaccurate?: boolean;
  /** A number, one masked with "X", "Hidden", "Calls not allowed" or empty. */
  phoneNumber?: string;
  isBrivoloLive?: boolean;
  isStudentAllowedToContactTutor?: boolean;
};

export type DeactivationDetails = { deactivationType?: { name?: string }; nextReactivationDate?: string };

/** What a list reply says about the account. */
export type AccountFlags = {
  /** False or null while the identity document awaits verification. */
  idCheckFlag?: boolean | null;
  numberOfDaysLeftForIdCheck?: number;
  idCheckEndDate?: string;
  isUnderTrainingMode?: boolean;
  demoAvailabilityStatus?: boolean;
  requiredDemoCount?: number;
  isAccountDeactivated?: boolean;
  deactivationDetails?: DeactivationDetails | null;
};

export type EnquiryListReply = AccountFlags & { dataList?: EnquiryListItem[] };

export type FilterFields = Record<string, FilterValue[]>;

export type FilterOptionsReply = {
  categoryList?: { topicName: string; topicId: number }[];
  branchList?: { branchName: string; branchId: number }[];
  localityList?: { localityName: string; localityId: number }[];
  stateDataList?: { stateName: string; stateId: number }[];
  showStateDropDown?: boolean;
  showStudentLocation?: boolean;
};

export const PAGE_SIZE = 20;

export function fetchEnquiryPage(type: EnquiryListType, offset: number, filter: FilterFields) {
  return postJson<EnquiryListReply>(ApiEndpoints.GET_ENQUIRY_DETAILS_LIST, {
    OFFSET: offset,
    MAX: PAGE_SIZE,
    type,
    ...(type === 'STARRED' ? { filterObject: filter } : filter),
  });
}

export function fetchEnquiryCounts(filter: FilterFields) {
  return postJson<EnquiryCounts>(ApiEndpoints.GET_DASHBOARD_TAB_INFO, filter);
}

export function fetchFilterOptions() {
  return getJson<FilterOptionsReply>(ApiEndpoints.GET_FILTER_FOR_DASHBOARD);
}

/** The same request stars and unstars. */
export function markEnquiryFavourite(id: number | string) {
  return getJson<ServerReply>(ApiEndpoints.MARK_ENQUIRY_FAVOURITE, { id });
}

export function archiveClosedEnquiries(memberId: string | null | undefined) {
  return postJson<ServerReply>(ApiEndpoints.ARCHIVE_ALL_CLOSED, { memberId });
}
