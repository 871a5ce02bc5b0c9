import type { GatewayPayment } from '@/platform/outside/paymentSheet';
import { clearCookies } from '@/platform/storage/cookies';
import { setAnalyticsUser } from '@/platform/telemetry';
import type { AcceptedLogin, UserDetail } from '../account/types';
import { DateUtils } from '../dates/DateUtils';
import { withoutAbsent } from '../isEmpty';
import { inBackground } from '../log';
import { type Field, number, record, required, text, textOrNumber } from '../network/fields';
import { sessionNumber } from '../session/sessionNumber';
import type { EnquiryFilterObject, StudentFilterObject } from '../store/types';
import type { CallSessionDetails } from './CallSessionDetails';
import type { Errands } from './errands';
import {
  clearStoredValues,
  storedFlag,
  storedJson,
  storedList,
  storedText,
  storedTextOrEmpty,
} from './storedValue';

type AnyRecord = Record<string, unknown>;

/** An order whose end is not known. It holds nothing of the payer, nor what the gateway would need to open it again. */
export type OpenOrder = {
  transactionId: number | string;
  memberId: string | undefined;
  paymentDescription?: string | null;
  /** In paise. */
  payableAmount?: number;
  placedAt: number;
  /** The gateway's word that it is paid. */
  payment?: GatewayPayment;
  /** The provider has said that it is not paid, or wants to buy all the same. */
  isAnswered?: boolean;
  isNoticeClosed?: boolean;
};

const accessToken = storedText('ACCESS_TOKEN');
const user = storedJson<UserDetail>('USER');
const userId = storedText('USERID');
const adminMemberId = storedText('ADMIN_MEMBER_ID');
const userRole = storedText('USER_ROLE');
const providerType = storedText('PROVIDER_TYPE');
const profileStatus = storedText('PROFILE_STATUS');
const activeStep = storedText('ACTIVE_STEP');
const completeProfileUrl = storedJson<string>('COMPLETE_PROFILE_URL');
const coinsPlan = storedFlag('COINS_PLAN');
const fromSignUp = storedJson<boolean>('FROM_SIGNUP');
const errands = storedJson<Errands>('ERRANDS');

const transactionTutor = storedFlag('IS_TRANSACTION_TUTOR');
const tutorType = storedText('TUTOR_TYPE');
const calendarGetStarted = storedText('SHOW_CALENDAR_GET_STARTED');
const trainingMode = storedFlag('IS_UNDER_TRAINING_MODE');
const internationalTutor = storedFlag('isInternationalTutor');
const currencySymbol = storedText('currencySymbol');
const referralMaxAmount = storedTextOrEmpty('REFERRAL_MAX_AMOUNT');
const branchTopicId = storedJson<number | string>('BRANCH_ID');
const notificationPreference = storedJson<AnyRecord>('NOTIFICATION_PREFERENCE');
const introScript = storedJson<AnyRecord>('SCRIPT_OBJECT');
const enquiryFilter = storedJson<EnquiryFilterObject>('ENQUIRY_FILTER_OBJECT');
const studentFilter = storedJson<StudentFilterObject>('STUDENT_ENQUIRY_FILTER_OBJECT');
const openOrders = storedList(
  'OPEN_ORDERS',
  record({ transactionId: required(textOrNumber), placedAt: required(number) }) as Field<OpenOrder>,
);

const deviceDetails = storedJson<{ deviceId?: string }, AnyRecord>('deviceDetails');
const fcmToken = storedJson<string>('fcmToken');
const callSession = storedJson<CallSessionDetails, CallSessionDetails | null>('CALL_SESSION_DETAILS');
const callsHeardOf = storedList('CALLS_HEARD_OF', text);
const chatMember = storedTextOrEmpty('CURRENT_CHAT_MEMBER');
/** The members whose classes this phone's calendar copies, whoever is signed in. */
const calendarCopiedFor = storedList('CALENDAR_COPIED_FOR', text);
const localCalendarId = storedTextOrEmpty('LOCAL_CALENDAR_ID');

const lastFetchTime = storedText('LAST_FETCH_TIME');
const lastLoginDate = storedText('LAST_LOGIN_DATE');
const notificationCheckDate = storedJson<string, Date>('NOTIFICATION_CHECK_FROM_DATE');
const rateTheAppFromDate = storedJson<string, Date>('RATE_THE_APP_FROM_DATE');
const sessionCount = storedJson<number>('APP_SESSION_COUNT');
const updateDownloaded = storedFlag('APP_UPDATE_DOWNLOADED');
const recordingPopupShown = storedFlag('IS_RECORDING_POPUP_SHOWN');
const contactPolicyShown = storedFlag('IS_CONTACT_POLICY_SHOWN');
const notificationSettingPopup = storedFlag('NOTIFICATION_SETTING_POPUP');
const neverAskForLocation = storedFlag('LOCATION_PERMISSION');

/** Everything that the app keeps across launches, apart from the local database. */
export const StorageUtils = {
  // Sign-in and account
  saveUserDetail,
  clearStorage,
  loadAccount,
  getAccessToken: accessToken.get,
  fetchUserDetail: user.get,
  /** For a whole new record only. To change fields, use `patchUser`. */
  updateUserDetail: user.set,
  mergeUserDetail,
  getUserId: userId.get,
  getAdminUserId: adminMemberId.get,
  isCompany,
  getProfileStatus: profileStatus.get,
  getActiveStep: activeStep.get,
  setActiveStep,
  leaveEnrollment,
  getCompleteProfileUrl: completeProfileUrl.get,
  setCompleteProfileUrl: completeProfileUrl.set,
  isCoinsPlan: coinsPlan.get,
  isFromSignUp: fromSignUp.get,
  setFromSignUp: fromSignUp.set,
  getErrands: errands.get,
  updateErrands: errands.update,

  // Provider flags and preferences
  isTransactionTutor: transactionTutor.get,
  setTransactionTutor: transactionTutor.set,
  setTutorType: tutorType.set,
  showCalendarGetStarted: calendarGetStarted.get,
  setShowCalendarGetStarted: calendarGetStarted.set,
  setInternationalTutor: internationalTutor.set,
  setCurrencySymbolForTutor: currencySymbol.set,
  setreferralMaxAmount: referralMaxAmount.set,
  getBranchTopicId: branchTopicId.get,
  setBranchTopicId: branchTopicId.set,
  getPreference: notificationPreference.get,
  savePreference: notificationPreference.set,
  updatePreference: notificationPreference.update,
  getIntroScript: introScript.get,
  saveIntroScript: introScript.set,
  getEnquiryFilterObject: enquiryFilter.get,
  saveEnquiryFilterObject: (filter?: EnquiryFilterObject | null) => enquiryFilter.set(filter ?? null),
  getStudentEnquiryFilterObject: studentFilter.get,
  saveStudentEnquiryFilterObject: studentFilter.set,
  getOpenOrders: openOrders.get,
  setOpenOrders: openOrders.set,

  // Device, calls and calendar
  getDeviceId: async () => (await deviceDetails.get())?.deviceId,
  saveDeviceDetails: deviceDetails.set,
  getFcmToken: fcmToken.get,
  setFcmToken: fcmToken.set,
  getCallSessionDetails: callSession.get,
  saveCallSessionDetails: callSession.set,
  updateCallSessionDetails: callSession.update,
  updateCallsHeardOf: callsHeardOf.update,
  getCalendarSyncOn,
  saveCalendarSyncOn,
  getLocalCalendarId: localCalendarId.get,
  saveLocalCalendarId: localCalendarId.set,

  // Dates, counters and one-time prompts
  getLastFetchTime: lastFetchTime.get,
  setLastFetchTime: lastFetchTime.set,
  getLastLogInHistory: lastLoginDate.get,
  setLastLogInHistory: (time: Date) => lastLoginDate.set(time.toISOString()),
  getFromDateForNotificationCheck: notificationCheckDate.get,
  setFromDateForNotificationCheck: notificationCheckDate.set,
  getFromDateForRateTheAppDialog: rateTheAppFromDate.get,
  setFromDateForRateTheAppDialog: rateTheAppFromDate.set,
  isgreaterThanSevenDays,
  getSessionCount: sessionCount.get,
  setSessionCount: sessionCount.set,
  getIsUpdateDownloaded: updateDownloaded.get,
  setIsUpdateDownloaded: updateDownloaded.set,

  // Part of the documented interface. Nothing here uses it yet.
  getreferralMaxAmount: referralMaxAmount.get,
  getUserRole: userRole.get,
  getProviderType: providerType.get,
  getOptionBasedOnProviderType,
  setProfileStatus: profileStatus.set,
  getTutorType: tutorType.get,
  getisUnderTrainingMode: trainingMode.get,
  setisUnderTrainingMode: trainingMode.set,
  getInternationalTutor: internationalTutor.get,
  getCurrencySymbolForTutor: currencySymbol.get,
  getCurrentlyChattingMember: chatMember.get,
  setCurrentlyChattingMember: chatMember.set,
  showRateTheAppDialog: async (threshold: number) => ((await sessionCount.get()) ?? 0) > threshold,
  getRecordingPopupShown: recordingPopupShown.get,
  setRecordingPopupShown: recordingPopupShown.set,
  getIsContactPolicyShown: contactPolicyShown.get,
  setIsContactPolicyShown: contactPolicyShown.set,
  getShowNotificationSettingPopup: notificationSettingPopup.get,
  setShowNotificationSettingPopup: notificationSettingPopup.set,
  isNeverAskForLocationPermissionEnabled: neverAskForLocation.get,
  setNeverAskForLocationPermission: () => neverAskForLocation.set(true),
};

const accountValues = {
  user,
  memberId: userId,
  adminMemberId,
  providerType,
  profileStatus,
  isTransactionTutor: transactionTutor,
  tutorType,
  isCoinsPlan: coinsPlan,
  isInternationalTutor: internationalTutor,
  currencySymbol,
  referralMaxAmount,
};

type StoredAccount = {
  [Name in keyof typeof accountValues]: ReturnType<(typeof accountValues)[Name]['peek']>;
} & { isCompany: boolean };

let snapshot: { text: string; account: StoredAccount } | undefined;

/** The signed-in account as last read or written; the same record until something in it changes. */
export function accountSnapshot(): StoredAccount {
  const values = Object.entries(accountValues).map(([name, value]) => [name, value.peek()]);
  const text = JSON.stringify(values);
  if (snapshot?.text !== text) {
    const account = { ...Object.fromEntries(values), isCompany: providerType.peek() === 'COMPANY' };
    snapshot = { text, account };
  }
  return snapshot.account;
}

async function loadAccount() {
  await Promise.all(Object.values(accountValues).map((value) => value.get()));
  return accountSnapshot();
}

/** Keeps most of what is stored: that is how an administrator keeps `ADMIN_MEMBER_ID` while acting as a provider. */
async function saveUserDetail(reply: AcceptedLogin) {
  const memberId = JSON.stringify(reply.user.userid);
  // Issued together, so that no request is built from the new token and the former member's id.
  await Promise.all([
    completeProfileUrl.set(reply.user.completeProfileUrl || undefined),
    accessToken.set(reply.accessToken),
    user.set(reply.user),
    userId.set(memberId),
    profileStatus.set(reply.user.profileStatus || undefined),
    activeStep.set(reply.nextStep || undefined),
    providerType.set(reply.providerType || undefined),
    userRole.set(reply.role || undefined),
    adminMemberId.set(reply.role === 'ADMIN' ? memberId : undefined),
    coinsPlan.set(reply.user.showCoins),
    errands.remove(),
  ]);
  setAnalyticsUser(String(reply.user.userid));
}

function mergeUserDetail(fields: Partial<UserDetail>) {
  const session = sessionNumber();
  return user.update((stored) =>
    stored && session === sessionNumber() ? { ...stored, ...withoutAbsent(fields) } : undefined,
  );
}

async function clearStorage() {
  setAnalyticsUser(null);
  inBackground(clearCookies(), 'Clearing cookies');
  await clearStoredValues();
}

async function setActiveStep(code: string | undefined) {
  await Promise.all([activeStep.set(code), code === 'DASHBOARD' && profileStatus.remove()]);
}

async function getCalendarSyncOn() {
  const [memberId = '', members = []] = await Promise.all([userId.get(), calendarCopiedFor.get()]);
  return members.includes(memberId);
}

/** For the signed-in member. */
async function saveCalendarSyncOn(isOn: boolean) {
  const memberId = await userId.get();
  await calendarCopiedFor.update((members = []) => {
    const others = members.filter((other) => other !== memberId);
    return isOn && memberId ? [...others, memberId] : others;
  });
}

/** Until then Back asks to close the app on every screen, and no code is asked for: sign-up's come by themselves. */
async function leaveEnrollment() {
  if ((await profileStatus.get()) === 'ENROLLMENT') await profileStatus.remove();
  if (await fromSignUp.get()) await fromSignUp.remove();
}

async function isCompany() {
  return (await providerType.get()) === 'COMPANY';
}

async function getOptionBasedOnProviderType() {
  return (await isCompany())
    ? { label: 'Jobs', icon: 'need', link: '/need/myJobs?fromMobileApp=true', type: 'link' }
    : { label: 'Find Tutor or Class', icon: 'setting', link: '/need/list', type: 'link' };
}

async function isgreaterThanSevenDays() {
  const start = DateUtils.getDatefromString((await rateTheAppFromDate.get()) ?? null);
  return DateUtils.getDifferenceInDays(start, DateUtils.getCurrentDate()) > 7;
}
