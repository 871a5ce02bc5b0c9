import type { PushData } from '@/platform/messages/push';
import { formatDate } from '@/services/dates/DateUtils';
import { logFailure } from '@/services/log';
import type { ParamsArgument, RouteName } from '@/services/navigation/routes';
import { webPagePaths } from '@/services/network/endpointPaths';
import type { Field } from '@/services/network/fields';
import { withQuery } from '@/services/network/query';
import {
  id,
  type PushPayload,
  readAddedStudent,
  readChat,
  readDemoReminder,
  readMissedCall,
  readPayload,
  readRecording,
  readStudent,
} from './pushPayload';

export type Target =
  | { kind: 'screen'; route: RouteName; params?: object }
  /** A page of the marketplace, opened signed in. */
  | { kind: 'page'; path: string }
  /** Any address, opened without the login token. */
  | { kind: 'link'; url: string }
  /** Home first, and `next` after that many milliseconds. */
  | { kind: 'viaHome'; delay: number; next: Target }
  /** On the day of that enquiry's demo, where it is known. */
  | { kind: 'calendar'; demoOf?: string | number }
  | { kind: 'scorePage' | 'coinPacks' | 'liveClassBar' };

/** Nothing, where the message lacks what its screen needs. */
type Lead = Target | ((payload: PushPayload) => Target | undefined);
type Rule = [matches: (payload: PushPayload) => boolean, lead: Lead];

const page = (path: string): Target => ({ kind: 'page', path });
const viaHome = (delay: number, next: Target): Target => ({ kind: 'viaHome', delay, next });

function screen<Name extends RouteName>(route: Name, ...[params]: ParamsArgument<Name>): Target {
  return { kind: 'screen', route, params };
}

const SUPPORT_CHAT = screen('ZendeskSupport', { showChatWindow: true });

/** These codes hold over any message type. */
const NotificationDestination: Record<string, Lead> = {
  HIRED_CHAT_BOX: withSender('HiredMessageBoxPage', (payload) => payload.id ?? payload.senderId),
  TRANSACTION_ENQUIRY: withSender('TransactionEnquiryPage', (payload) => payload.id),
  ENQUIRY_DETAILS: withSender('TransactionEnquiryPage', (payload) => payload.id),
  CATEGORY_REJECTION: withSender('Dashboard'),
  PROFILE_REJECTION: withSender('Dashboard'),
  UPLOAD_PHOTO: withSender('Dashboard'),
  DEFAULT: withSender('Dashboard'),
  CALENDAR_PAGE: withSender('CalendarPage'),
  PROFILE_INFORMATION: withSender('ProfileInformationPage'),
  PAYMENT_SUBSCRIPTION: withSender('MyMembershipPage'),
  PAYMENT_PAGE: withSender('MyMembershipPage'),
  RankingsPage: withSender('RankingsPage'),
  Browser: linkOf,
  LEARNING_TIP: (payload) =>
    linkOf(payload) ??
    pageAbout('/comment/questionPageForTrendingDiscussions', 'id', payload.notificationLink),
  VEL_SCORE: { kind: 'scorePage' },
  EARN_FREE_COINS: page(webPagePaths.EARN_FREE_COINS),
  VERIFY_ID: page(webPagePaths.VERIFY_ID),
  ASK_QUESTIONS: page(webPagePaths.ASK_QUESTIONS),
  LESSON_PAGE: page(webPagePaths.LESSON_PAGE),
  COURSE_PAGE: page(webPagePaths.COURSE),
};

/** The first that matches decides. */
const RULES: Rule[] = [
  [({ type }) => type === 'zd.chat.msg', SUPPORT_CHAT],
  ...Object.entries(NotificationDestination).map(([code, lead]): Rule => [destination(code), lead]),
  [destination('REFERRAL_LINK'), screen('ReferStudentsandEarn')],
  [destination('TUTOR_CERTIFICATION_LIST'), page('/course2/getAllCertificationsCourses')],
  [
    destination('RECORDING_AVAILABLE_NOTIFICATION'),
    withCustomData(readRecording, ({ objectId }) => screen('ConductedClassView', { sessionId: objectId })),
  ],
  [destination('AVAILABILITY_SCREEN'), screen('DemoAvailability')],
  [
    messageType('ENQUIRY_REMINDER'),
    ({ id: enquiryId }) => (enquiryId ? screen('TransactionEnquiryPage', { enquiryId }) : undefined),
  ],
  [
    destination('MISSED_CALL_ALERT_FOR_VIRTUAL_CALL'),
    withCustomData(readMissedCall, ({ objectId, memberId }) =>
      screen('VirtualCallScreen', { enquiryId: objectId, memberId }),
    ),
  ],
  [messageType('REDUCED_COINS_ENQ'), screen('ReducedEnquiryList', { enqCount: 0 })],
  [messageType('PROVIDER_LIVE_CLASS'), viaHome(100, { kind: 'liveClassBar' })],
  [messageType('NO_AD_BALANCE_ALERT', 'LOW_AD_BALANCE_ALERT'), page('/provider/adFundsToAddBalance')],
  [messageType('TRIAL_CLASS_BOOKED'), ({ id }) => viaHome(500, { kind: 'calendar', demoOf: id })],
  [messageType('MARK_ATTENDANCE'), viaHome(500, screen('MarkAttendanceView'))],
  [messageType('BUY_COINS'), viaHome(1000, { kind: 'coinPacks' })],
  [messageType('ADDED_NEW_PHONE_NUMBER', 'PHONE_OR_EMAIL_CHANGED'), SUPPORT_CHAT],
  [destination('CONTACTED_CHAT_BOX'), chatOf],
  [
    destination('BEFORE_ONE_HOUR_TUTOR_DEMO_CLASS_REMINDER_NOTIFICATION'),
    // The id alone finds the class, should its time not be readable.
    withCustomData(readDemoReminder, ({ sessionId, sessionStartTime }) =>
      screen('NewClassScheduleEditModal', {
        courseSessionId: sessionId,
        startTime: formatDate(sessionStartTime, 'HH:mm A'),
      }),
    ),
  ],
  [
    destination('STUDENT_TAB'),
    withCustomData(readStudent, ({ attendeeId }) =>
      screen('LiveStudentView', {
        enquiryItem: { attendeeId },
        initialRoute: 'Schedule',
        openPastClassTab: true,
      }),
    ),
  ],
  [
    destination('STUDENT_ADDED_TAB'),
    withCustomData(readAddedStudent, ({ studentName: name, attendee: attendeeId }) =>
      screen('LiveStudentView', { enquiryItem: { name, attendeeId }, initialRoute: 'INFO_STUDENT' }),
    ),
  ],
  [messageType('DEMO_OTHER_JOINED_YOU_NOT_JOIN'), { kind: 'calendar' }],
  [messageType('REFERRAL_SHARED'), page('/register/referAndEarn')],
  [messageType('ACTIVATE_CATEGORY_PARTNERSHIP_MAIL'), page('/branch/showCategories')],
  [messageType('TEMPORARY_ACCOUNT_DEACTIVATION_MESSAGE'), page('/provider/viewAllViolations')],
  [
    messageType('NOTIFY_MASTER_CLASS_REGISTRATION_TO_TUTOR'),
    (payload) => coursePage('/course2/masterClassStudentList', payload.destination),
  ],
  [
    messageType('MASTER_CLASS_APPROVED_TO_TUTOR'),
    (payload) => coursePage('/course2/manageClassSchedule', payload.notificationLink),
  ],
  [
    ({ mobileData }) => mobileData?.messageType === 'STUDENTS_JOINED_TUTOR_APP_NOTIFY',
    ({ mobileData }) =>
      mobileData?.id ? screen('ZoomClassLauncher', { liveClassId: mobileData.id }) : undefined,
  ],
  [messageType('SUPER_TUTOR_PROMOTED_CHANGE', 'SUPER_TUTOR_DEMOTED_CHANGE'), screen('RankingsPage')],
];

/** Where a press on the notification with this data leads. */
export function targetOfNotification(data: PushData): Target | undefined {
  const payload = readPayload(data);
  if (!payload) return undefined;
  if (data.mobileData && !payload.mobileData) logFailure('Error parsing mobileData: it is no JSON record');
  const lead = RULES.find(([matches]) => matches(payload))?.[1] ?? screen('Dashboard');
  return typeof lead === 'function' ? lead(payload) : lead;
}

function destination(code: string) {
  return (payload: PushPayload) => payload.destination === code;
}

function messageType(...codes: string[]) {
  return (payload: PushPayload) => codes.includes(payload.messageType ?? '');
}

function withSender(route: RouteName, subjectOf?: (payload: PushPayload) => unknown): Lead {
  return (payload) => {
    if (subjectOf && !subjectOf(payload)) return undefined;
    const { senderName: headerTitle, id: enquiryId, senderId: attendeeId } = payload;
    return { kind: 'screen', route, params: { headerTitle, from: 'Notification', enquiryId, attendeeId } };
  };
}

function withCustomData<Custom>(read: Field<Custom>, targetOf: (custom: Custom) => Target): Lead {
  return ({ customData }) => {
    const custom = read(customData);
    return custom ? targetOf(custom) : undefined;
  };
}

function linkOf({ url }: PushPayload): Target | undefined {
  return url ? { kind: 'link', url } : undefined;
}

function pageAbout(path: string, key: string, value: string | undefined) {
  return id(value) ? page(withQuery(path, { [key]: value })) : undefined;
}

/** The course comes as "courseId=42". */
function coursePage(path: string, pair: string | undefined) {
  return pageAbout(path, 'courseId', pair?.split('=')[1]);
}

function chatOf({ customData }: PushPayload) {
  const chat = readChat(customData);
  if (!chat) return undefined;
  const { messageThreadId, headerTitle, enquiryItem, seekerMemberId } = chat;
  const thread = { messageThreadId, headerTitle, enquiryItem };
  if (!chat.batchId)
    return seekerMemberId ? screen('NewMessageScreen', { ...thread, seekerMemberId }) : undefined;
  const batchId = id(chat.batchId);
  return batchId ? screen('NewBatchMessageScreen', { ...thread, batchId }) : undefined;
}
