import moment from 'moment';
import type { EnquiryListItem } from '@/enquiries/api';
import type { Written } from '../../core/handlers';
import {
  canUnarchive,
  type DemoState,
  demoStateOf,
  type Enquiry,
  formatTime,
  shownPhoneNumber,
} from '../../tables';
import { DAY, HOUR, MINUTE } from '../../world/clock';
import type { World } from '../../world/world';

const DEMO_TAGS: Record<DemoState, string> = {
  DEMO_SCHEDULED: 'Scheduled',
  DEMO_CANCELLED: 'Missed by Both',
  DEMO_ATTENDED: 'Attended',
  DEMO_ABSENT: 'Absent',
};

/** An enquiry as the lists send it. */
export function listItemOf(enquiry: Enquiry, { accounts, clock }: World): Written<EnquiryListItem> {
  const now = clock.now();
  const account = accounts.withId(enquiry.memberId);
  const { student, demo, paymentRequestedAt, reminderAt } = enquiry;
  const demoState = demoStateOf(enquiry);
  const acceptance = demo?.isAccepted ? 'DEMO_ACCEPTED' : 'DEMO_YET_TO_BE_ACCEPTED';
  const followUp = paymentRequestedAt
    ? { tag: 'Payment requested', demoTime: dateTime(paymentRequestedAt) }
    : { tag: demoState ? DEMO_TAGS[demoState] : enquiry.tag, demoTime: demo ? dateTime(demo.startsAt) : '' };
  return {
    enqId: enquiry.enqId,
    name: student.name,
    seekerImageUrl: student.imageUrl,
    categoryName: enquiry.topic.topicName,
    location: `${enquiry.locality.localityName}, ${enquiry.locality.city}`,
    classLocPref: enquiry.classLocPref,
    enquiryType: enquiry.enquiryType,
    enquiryStatus: enquiry.status,
    isUnread: enquiry.isUnread,
    isStarred: enquiry.isStarred,
    isArchive: enquiry.isArchived,
    isIgnored: enquiry.isIgnored,
    showUnArchive: canUnarchive(enquiry),
    ...followUp,
    demoStatus: demoState === 'DEMO_SCHEDULED' ? acceptance : '',
    proposal_date: paymentRequestedAt ? dateTime(paymentRequestedAt) : undefined,
    dateToShow: postedText(enquiry.createdAt, now),
    newMessage: enquiry.hasNewMessage ? 1 : 0,
    postedOn: postedText(enquiry.createdAt, now),
    // Without its zone.
    reminderDate: account && reminderAt ? formatTime(account, reminderAt, 'YYYY-MM-DDTHH:mm:ss') : null,
    reminderString: reminderAt
      ? `We will remind you to follow up with ${student.name} on ${reminderText(reminderAt)}.`
      : '',
    autoLimitExceeded: enquiry.status === 'BUDGET_EXCEEDED' ? 'Daily budget exceeded' : '',
    isStudentConvertedForNeed: enquiry.isStudentConvertedForNeed,
    isPrimeNeed: enquiry.isPrimeNeed,
    featuredStatus: enquiry.featuredStatus,
    isPlatinumLocalityMatched: enquiry.isPlatinumLocalityMatched,
    isFree: enquiry.isFree,
    isTrialClass: enquiry.isTrialClass,
    isExclusive: enquiry.isExclusive,
    isDemoPaid: enquiry.isDemoPaid,
    isJob: enquiry.isJob,
    isReportInaccurate: enquiry.isReported,
    phoneNumber: shownPhoneNumber(enquiry),
    isBrivoloLive: enquiry.isLiveContact,
    isStudentAllowedToContactTutor: enquiry.isLiveContact,
  };
}

/** "12m ago", "3h ago", "2d ago", and after a week "14 Dec". */
export function postedText(time: number, now: number): string {
  const age = now - time;
  if (age < MINUTE) return 'Just now';
  if (age < HOUR) return `${Math.floor(age / MINUTE)}m ago`;
  if (age < DAY) return `${Math.floor(age / HOUR)}h ago`;
  if (age < 7 * DAY) return `${Math.floor(age / DAY)}d ago`;
  return new Date(time).toLocaleDateString('en-GB', { day: 'numeric', month: 'short' });
}

const dateTime = (time: number) => new Date(time).toISOString();

const reminderText = (time: number) => moment(time).format('DD MMM YYYY [at] hh:mma');
