import type { UnknownAction } from '@reduxjs/toolkit';
import type { EnquiryCounts } from '../account/enquiryCounts';
import type { UserDetail, UserDetailsReply } from '../account/types';
import type { EnquiryFilterObject, FilterGroup, RefreshTabs, StudentFilterObject } from './types';

/** Screens never read these numbers, only whether they changed. */
const counters = {
  /** Goes up with each of the others: see `useNews`. */
  newsCount: 0,
  /** What `newsCount` was at the newest news of the provider's coins, plan or standing. */
  planUpdateCount: 0,
  enquiryDetailUpdateCount: 0,
  enquiryMainTabUpdateCount: 0,
  authLoadinScreenUpdateCount: 0,
  appRaterCount: 0,
  introVideoUpdateCount: 0,
  refreshStudentFilterCount: 0,
  refreshMessageListCount: 0,
  refreshCalendarEventCount: 0,
  refreshChatScreenCount: 0,
  refreshNewEnquiryCount: 0,
};

const NO_ENQUIRY_FILTER: EnquiryFilterObject = {
  categoryList: [],
  localityList: [],
  classLocation: [],
  branchList: [],
  stateList: [],
};
const NO_STUDENT_FILTER: StudentFilterObject = { batchList: [], courseList: [], statusList: [] };
const NO_TABS: RefreshTabs = { all: false, new: false, contacted: false, starred: false, hired: false };

/** An empty record until the groups have been loaded. */
type FilterGroups = FilterGroup[] | Record<string, never>;
type AnyRecord = Record<string, unknown>;

/** What belongs to the signed-in account and goes with it. */
const accountFields = {
  initialFilterData: {} as FilterGroups,
  filterData: {} as FilterGroups,
  filterCount: 0,
  initialFilterObj: NO_ENQUIRY_FILTER as EnquiryFilterObject,
  filterObj: NO_ENQUIRY_FILTER as EnquiryFilterObject,
  refreshTab: NO_TABS,
  planData: {} as UserDetailsReply,
  user: {} as Partial<UserDetail>,
  activeHeaderLabel: '',
  chatItem: {} as { type?: string },
  isExpiryCheck: true as boolean | null,
  isExpiryDayRemaining: 0 as number | undefined,
  isExpiryDate: '' as string | undefined,
  studentFilterObj: NO_STUDENT_FILTER,
  studentFilterData: {} as AnyRecord,
  studentFilterCount: 0,
  refreshCallStatus: {} as AnyRecord,
  /** A flag, despite its name. */
  hideFreeTutorCount: false,
  enquiryCountsObject: { data: {} } as EnquiryCounts,
};

export type FilterState = typeof counters & typeof accountFields;

type Change<Payload> = (payload: Payload, state: FilterState) => Partial<FilterState>;
const changes = new Map<string, Change<never>>();

const setExpiryDate = action(
  'update_is_expiryDate',
  (expiry: { numberOfDays?: number; dateToExpire?: string }) => ({
    isExpiryDayRemaining: expiry.numberOfDays,
    isExpiryDate: expiry.dateToExpire,
  }),
);
const setRefreshTab = action('resfresh_enquiry_list', (mask: RefreshTabs, { newsCount }) => ({
  refreshTab: copy(mask),
  newsCount: newsCount + 1,
}));

export const filterActions = {
  tellNews: raises('tell_news', 'newsCount'),
  refreshCalendarEvents: raises('refresh_calendar_events', 'refreshCalendarEventCount'),
  updateEnquiryCountsObject: sets('save_enquiry_counts', 'enquiryCountsObject'),
  addFilterData: copies('add_filter_data', 'initialFilterData', 'filterData'),
  updateFilter: copies('update_filter', 'filterData'),
  updateFilterObj: copies('update_filter_object', 'filterObj'),
  updateFilterCount: sets('update_filter_count', 'filterCount'),
  resetFilter: signal('reset_filter', (state) => ({
    filterData: copy(state.initialFilterData),
    filterObj: copy(state.initialFilterObj),
    filterCount: 0,
  })),
  updateMessageList: copies('update_message_list', 'chatItem'),
  updateIncCallStatus: copies('update_inc_call_status', 'refreshCallStatus'),
  refreshAuthLoadingScreen: raises('refresh_authloading_screen', 'authLoadinScreenUpdateCount'),
  updatePlanData: copies('update_coins', 'planData'),
  updateUserData: copies('update_user', 'user'),
  updateTrialExpiry: sets('update_is_expiry', 'isExpiryCheck'),
  updateTrialDatesExpiry: (numberOfDays?: number, dateToExpire?: string) =>
    setExpiryDate({ numberOfDays, dateToExpire }),
  addStudentFilterData: copies('add_student_filter_data', 'studentFilterData'),
  applyStudentFilter: copies('update_student_filter', 'studentFilterObj'),
  updateStudentFilterCount: sets('update_student_filter_count', 'studentFilterCount'),
  resetStudentFilter: signal('reset_student_filter', () => ({ studentFilterObj: copy(NO_STUDENT_FILTER) })),
  refreshFreeTutorComponent: sets('refresh_free_tutor_component', 'hideFreeTutorCount'),
  refreshChatScreen: raises('refresh_chat_screen', 'refreshChatScreenCount'),
  updateHeaderLabel: sets('update_header_label', 'activeHeaderLabel'),

  refreshCoins: signal('refresh_coins_header', ({ newsCount }) => ({
    newsCount: newsCount + 1,
    planUpdateCount: newsCount + 1,
  })),

  // Part of the documented interface. Nothing here uses it yet.
  refreshEnquiryDetails: raises('refresh_enquiry_details', 'enquiryDetailUpdateCount'),
  refreshEnquiryTabs: raises('refresh_enquiry_tabs', 'enquiryMainTabUpdateCount'),
  refreshStudentFilterData: raises('refresh_student_filter_data', 'refreshStudentFilterCount'),
  refreshIntroVideos: raises('refresh_intro_videos', 'introVideoUpdateCount'),
  refreshMessageList: raises('refresh_message_list', 'refreshMessageListCount'),
  /** Flags left out are false. */
  refreshEnquiryList: (mask: Partial<RefreshTabs>) => setRefreshTab({ ...NO_TABS, ...mask }),
  refreshNewEnquiry: raises('refresh_new_enquiry', 'refreshNewEnquiryCount'),
  toggleAppRaterDialog: raises('app_rater', 'appRaterCount'),
};

/** The counters go on growing, so that no watcher takes the reset for a refresh. */
export const forgetAccount = signal('forget_account', () => accountFields);

export function filterReducer(
  state: FilterState = { ...counters, ...accountFields },
  { type, payload }: UnknownAction,
): FilterState {
  const change = changes.get(type);
  return change ? { ...state, ...change(payload as never, state) } : state;
}

function action<Payload>(type: string, change: Change<Payload>) {
  changes.set(type, change);
  return (payload: Payload) => ({ type, payload });
}

function signal(type: string, change: (state: FilterState) => Partial<FilterState>) {
  changes.set(type, (_payload, state) => change(state));
  return () => ({ type, payload: {} });
}

function raises(type: string, counter: keyof typeof counters) {
  return signal(type, (state) => ({ newsCount: state.newsCount + 1, [counter]: state[counter] + 1 }));
}

function sets<Field extends keyof FilterState>(type: string, field: Field) {
  return action(type, (payload: FilterState[Field]) => ({ [field]: payload }));
}

/** A copy has a new identity at every dispatch, which is what its watchers go by. */
function copies<Field extends keyof FilterState>(type: string, ...fields: Field[]) {
  return action(type, (payload: FilterState[Field]) =>
    Object.fromEntries(fields.map((field) => [field, copy(payload)])),
  );
}

function copy<Value>(value: Value): Value {
  return value === undefined ? value : JSON.parse(JSON.stringify(value));
}
