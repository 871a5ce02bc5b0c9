import { readEnquiryCounts } from '@/services/account/enquiryCounts';
import { doneIfAccepted, doneUnlessRefused } from '@/services/network/changes';
import {
  flag,
  list,
  number,
  orNull,
  page,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { shareWhileUnderWay } from '@/services/network/shareWhileUnderWay';
import type { FilterValue } from '@/services/store/types';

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
export type EnquiryListItem = ValueOf<typeof readListItem>;

const readListItem = record({
  enqId: required(number),
  name: text,
  /** A colour that begins with "#", or the address of a picture. */
  seekerImageUrl: text,
  categoryName: text,
  location: text,
  classLocPref: text,
  enquiryType: text,
  /** "CONTACTED", "HIRED" and "BUDGET_EXCEEDED" are told apart. */
  enquiryStatus: text,
  isUnread: flag,
  isStarred: flag,
  isArchive: flag,
  isIgnored: flag,
  showUnArchive: flag,
  /** The follow-up state as display text, such as "Scheduled". */
  tag: text,
  demoTime: textOrNumber,
  demoStatus: text,
  proposal_date: textOrNumber,
  dateToShow: text,
  /** 1 marks a new message from the student. */
  newMessage: number,
  postedOn: text,
  reminderDate: textOrNumber,
  reminderString: text,
  autoLimitExceeded: text,
  isStudentConvertedForNeed: flag,
  isPrimeNeed: flag,
  featuredStatus: text,
  isPlatinumLocalityMatched: flag,
  isFree: flag,
  isTrialClass: flag,
  isExclusive: flag,
  isDemoPaid: flag,
  isJob: flag,
  isReportInaccurate: flag,
  /** A number, one masked with "X", "Hidden", "Calls not allowed" or empty. */
  phoneNumber: text,
  isBrivoloLive: flag,
  isStudentAllowedToContactTutor: flag,
});

export type DeactivationDetails = ValueOf<typeof readDeactivation>;

const readDeactivation = record({
  deactivationType: record({ name: text }),
  nextReactivationDate: textOrNumber,
});

export type EnquiryListReply = ValueOf<typeof readList>;

/** What a list reply says about the account. */
export type AccountFlags = Omit<EnquiryListReply, 'dataList'>;

const accountFields = {
  /** False or null while the identity document awaits verification. */
  idCheckFlag: orNull(flag),
  numberOfDaysLeftForIdCheck: number,
  idCheckEndDate: text,
  isUnderTrainingMode: flag,
  demoAvailabilityStatus: flag,
  requiredDemoCount: number,
  isAccountDeactivated: flag,
  deactivationDetails: readDeactivation,
};

const readRows = required(page(readListItem));
const readList = record({ dataList: readRows, ...accountFields });
const readShelvedList = record({ data: required(record({ dataList: readRows })) });

export type WarningBarsReply = ValueOf<typeof readWarningBars>;

const readWarningBars = record({
  isNewSubscriptionForCompany: flag,
  isNewSubscriptionForV2: flag,
  isPlanExpired: flag,
  isPlanAboutToExpire21days: flag,
  isCoinsRenewal: flag,
  isCertificateRenewal: flag,
  isBuyAdCredits: flag,
});

export type FilterFields = Record<string, FilterValue[]>;

export type FilterOptionsReply = ValueOf<typeof readFilterOptions>;

const readFilterOptions = record({
  categoryList: required(list(record({ topicName: required(text), topicId: required(number) }))),
  branchList: required(list(record({ branchName: required(text), branchId: required(number) }))),
  localityList: required(list(record({ localityName: required(text), localityId: required(number) }))),
  stateDataList: list(record({ stateName: required(text), stateId: required(number) })),
  showStateDropDown: flag,
  showStudentLocation: flag,
});

export const server = requestsOf({
  GET_ENQUIRY_DETAILS_LIST: readList,
  REDUCED_COINS_ENQUIRY: record({ data: required(record({ enquiryList: readRows })), ...accountFields }),
  CLOSED_ENQUIRIES: readShelvedList,
  ARCHIVE_ENQUIRY_LIST: readShelvedList,
  UNARCHIVE_ENQUIRY: serverReply,
  WARNING_BARS: readWarningBars,
  GET_DASHBOARD_TAB_INFO: readEnquiryCounts,
  GET_FILTER_FOR_DASHBOARD: readFilterOptions,
  MARK_ENQUIRY_FAVOURITE: serverReply,
  ARCHIVE_ALL_CLOSED: serverReply,
});

export const PAGE_SIZE = 20;

export function loadEnquiryPage(type: EnquiryListType, offset: number, filter: FilterFields) {
  return server.post('GET_ENQUIRY_DETAILS_LIST', {
    OFFSET: offset,
    MAX: PAGE_SIZE,
    type,
    ...(type === 'STARRED' ? { filterObject: filter } : filter),
  });
}

export async function loadReducedPage(offset: number) {
  const { data, ...flags } = await server.post('REDUCED_COINS_ENQUIRY', { offset, limit: PAGE_SIZE });
  return { dataList: data.enquiryList, ...flags };
}

export async function loadShelvedPage(endpoint: 'CLOSED_ENQUIRIES' | 'ARCHIVE_ENQUIRY_LIST', offset: number) {
  return (await server.post(endpoint, { OFFSET: offset, MAX: PAGE_SIZE, type: 'ARCHIVE' })).data;
}

export async function unarchiveEnquiry(id: number | string) {
  return doneIfAccepted(await server.get('UNARCHIVE_ENQUIRY', { id }));
}

export function loadWarningBars() {
  return server.get('WARNING_BARS');
}

export function loadEnquiryCounts(filter: FilterFields) {
  return server.post('GET_DASHBOARD_TAB_INFO', filter);
}

/** At a start both dashboards of the newer home ask, and each again once the counts have come. */
export const loadFilterOptions = shareWhileUnderWay(() => server.get('GET_FILTER_FOR_DASHBOARD'));

/** The same request stars and unstars. */
export async function markEnquiryFavourite(id: number | string) {
  return doneUnlessRefused(await server.get('MARK_ENQUIRY_FAVOURITE', { id }));
}

export async function archiveClosedEnquiries(memberId: string | null | undefined) {
  return doneUnlessRefused(await server.post('ARCHIVE_ALL_CLOSED', { memberId }));
}
