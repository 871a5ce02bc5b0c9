import type { PushData } from '@/platform/messages/push';
import { type Target, targetOfNotification } from './notificationRules';

const SENDER = { id: '51', senderId: '7', senderName: 'Asha' };
const DEMO_REMINDER = 'BEFORE_ONE_HOUR_TUTOR_DEMO_CLASS_REMINDER_NOTIFICATION';
const JOINED = JSON.stringify({ messageType: 'STUDENTS_JOINED_TUTOR_APP_NOTIFY', id: 9 });

const to = (destination: string, custom?: unknown) => ({ destination, customData: JSON.stringify(custom) });
const about = (messageType: string, more?: PushData) => ({ messageType, ...more });

function told(target: Target | undefined): string {
  if (!target) return 'nowhere';
  if (target.kind === 'page') return target.path;
  if (target.kind === 'link') return `link ${target.url}`;
  if (target.kind === 'viaHome') return `home, ${target.delay} ms, ${told(target.next)}`;
  if (target.kind !== 'screen') return target.kind;
  return target.params
    ? `${target.route} ${JSON.stringify(target.params).replaceAll('"', '')}`
    : target.route;
}

test.each([
  ['HIRED_CHAT_BOX', 'HiredMessageBoxPage'],
  ['TRANSACTION_ENQUIRY', 'TransactionEnquiryPage'],
  ['ENQUIRY_DETAILS', 'TransactionEnquiryPage'],
  ['CATEGORY_REJECTION', 'Dashboard'],
  ['PROFILE_REJECTION', 'Dashboard'],
  ['UPLOAD_PHOTO', 'Dashboard'],
  ['DEFAULT', 'Dashboard'],
  ['CALENDAR_PAGE', 'CalendarPage'],
  ['PROFILE_INFORMATION', 'ProfileInformationPage'],
  ['PAYMENT_SUBSCRIPTION', 'MyMembershipPage'],
  ['PAYMENT_PAGE', 'MyMembershipPage'],
  ['RankingsPage', 'RankingsPage'],
])('%s opens %s, whatever the message type', (destination, route) => {
  expect(told(targetOfNotification({ ...SENDER, destination, messageType: 'PROVIDER_LIVE_CLASS' }))).toBe(
    `${route} {headerTitle:Asha,from:Notification,enquiryId:51,attendeeId:7}`,
  );
});

test.each<[PushData, string]>([
  [{ type: 'zd.chat.msg', destination: 'DEFAULT' }, 'ZendeskSupport {showChatWindow:true}'],
  [{ destination: 'Browser', url: 'https://a.example/b' }, 'link https://a.example/b'],
  [
    { destination: 'LEARNING_TIP', url: 'https://a.example', notificationLink: '77' },
    'link https://a.example',
  ],
  [
    { destination: 'LEARNING_TIP', notificationLink: '77' },
    '/comment/questionPageForTrendingDiscussions?id=77',
  ],
  [to('VEL_SCORE'), 'scorePage'],
  [to('EARN_FREE_COINS'), '/comment/myRecentQuestionPage'],
  [to('VERIFY_ID'), '/newProvider/providerBadge'],
  [to('ASK_QUESTIONS'), '/newProvider/myUpdates'],
  [to('LESSON_PAGE'), '/comment/listLearningTip'],
  [to('COURSE_PAGE'), '/course2/list'],
  [to('REFERRAL_LINK'), 'ReferStudentsandEarn'],
  [to('TUTOR_CERTIFICATION_LIST'), '/course2/getAllCertificationsCourses'],
  [to('RECORDING_AVAILABLE_NOTIFICATION', { objectId: 3 }), 'ConductedClassView {sessionId:3}'],
  [about('ENQUIRY_REMINDER', to('AVAILABILITY_SCREEN')), 'DemoAvailability'],
  [
    about('ENQUIRY_REMINDER', { ...SENDER, ...to('CONTACTED_CHAT_BOX') }),
    'TransactionEnquiryPage {enquiryId:51}',
  ],
  [
    to('MISSED_CALL_ALERT_FOR_VIRTUAL_CALL', { objectId: 3, memberId: 4 }),
    'VirtualCallScreen {enquiryId:3,memberId:4}',
  ],
  [about('REDUCED_COINS_ENQ'), 'ReducedEnquiryList {enqCount:0}'],
  [about('PROVIDER_LIVE_CLASS'), 'home, 100 ms, liveClassBar'],
  [about('NO_AD_BALANCE_ALERT'), '/provider/adFundsToAddBalance'],
  [about('LOW_AD_BALANCE_ALERT'), '/provider/adFundsToAddBalance'],
  [about('TRIAL_CLASS_BOOKED', { id: 5 }), 'home, 500 ms, calendar'],
  [about('MARK_ATTENDANCE', to('STUDENT_TAB')), 'home, 500 ms, MarkAttendanceView'],
  [about('BUY_COINS'), 'home, 1000 ms, coinPacks'],
  [about('ADDED_NEW_PHONE_NUMBER'), 'ZendeskSupport {showChatWindow:true}'],
  [about('PHONE_OR_EMAIL_CHANGED'), 'ZendeskSupport {showChatWindow:true}'],
  [
    to('CONTACTED_CHAT_BOX', {
      batchId: '',
      seekerMemberId: 7,
      enquiryItem: { enquiryId: 5, name: {}, imageUrl: [] },
    }),
    'NewMessageScreen {enquiryItem:{enquiryId:5},seekerMemberId:7}',
  ],
  [
    to('CONTACTED_CHAT_BOX', { batchId: 6, seekerMemberId: 7, messageThreadId: 8, headerTitle: 'Batch' }),
    'NewBatchMessageScreen {messageThreadId:8,headerTitle:Batch,batchId:6}',
  ],
  [
    to(DEMO_REMINDER, { sessionId: 3, sessionStartTime: new Date(2030, 0, 5, 16, 30) }),
    'NewClassScheduleEditModal {courseSessionId:3,startTime:16:30 PM}',
  ],
  [
    to(DEMO_REMINDER, { sessionId: 3, sessionStartTime: 'soon' }),
    'NewClassScheduleEditModal {courseSessionId:3,startTime:}',
  ],
  [
    about('REFERRAL_SHARED', to('STUDENT_TAB', { attendeeId: 4 })),
    'LiveStudentView {enquiryItem:{attendeeId:4},initialRoute:Schedule,openPastClassTab:true}',
  ],
  [
    to('STUDENT_ADDED_TAB', { attendee: 4, studentName: 'Asha' }),
    'LiveStudentView {enquiryItem:{name:Asha,attendeeId:4},initialRoute:INFO_STUDENT}',
  ],
  [about('DEMO_OTHER_JOINED_YOU_NOT_JOIN'), 'calendar'],
  [about('REFERRAL_SHARED', { mobileData: JOINED }), '/register/referAndEarn'],
  [about('ACTIVATE_CATEGORY_PARTNERSHIP_MAIL'), '/branch/showCategories'],
  [about('TEMPORARY_ACCOUNT_DEACTIVATION_MESSAGE'), '/provider/viewAllViolations'],
  [
    about('NOTIFY_MASTER_CLASS_REGISTRATION_TO_TUTOR', to('courseId=42=x')),
    '/course2/masterClassStudentList?courseId=42',
  ],
  [
    about('MASTER_CLASS_APPROVED_TO_TUTOR', { notificationLink: 'id=42' }),
    '/course2/manageClassSchedule?courseId=42',
  ],
  [about('SUPER_TUTOR_PROMOTED_CHANGE', { mobileData: JOINED }), 'ZoomClassLauncher {liveClassId:9}'],
  [about('SUPER_TUTOR_PROMOTED_CHANGE', { mobileData: '{' }), 'RankingsPage'],
  [about('SUPER_TUTOR_DEMOTED_CHANGE'), 'RankingsPage'],
  [{}, 'Dashboard'],
  [to('constructor'), 'Dashboard'],
  [to('OrderSummaryPage'), 'Dashboard'],
])('%j leads to %s', (data, target) => {
  expect(told(targetOfNotification(data))).toBe(target);
});

test.each<PushData>([
  { destination: 'Browser', notificationLink: '77' },
  { destination: 'LEARNING_TIP', notificationLink: '77&_lt=theirs' },
  { destination: 'TRANSACTION_ENQUIRY', id: '../logout' },
  to('HIRED_CHAT_BOX'),
  about('ENQUIRY_REMINDER'),
  to('RECORDING_AVAILABLE_NOTIFICATION'),
  to('MISSED_CALL_ALERT_FOR_VIRTUAL_CALL', { objectId: 3 }),
  { destination: 'CONTACTED_CHAT_BOX', customData: '{"seekerMemberId":' },
  to('CONTACTED_CHAT_BOX', { seekerMemberId: { id: 7 } }),
  to('CONTACTED_CHAT_BOX', { batchId: '6/..', seekerMemberId: 7 }),
  to(DEMO_REMINDER, { sessionStartTime: '2030-01-05' }),
  to('STUDENT_TAB', null),
  to('STUDENT_ADDED_TAB', [4]),
  about('NOTIFY_MASTER_CLASS_REGISTRATION_TO_TUTOR'),
  about('MASTER_CLASS_APPROVED_TO_TUTOR', { notificationLink: 'id=42#x' }),
  { mobileData: '{"messageType":"STUDENTS_JOINED_TUTOR_APP_NOTIFY"}' },
])('%j leads nowhere', (data) => {
  expect(targetOfNotification(data)).toBeUndefined();
});
