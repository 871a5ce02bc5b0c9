import type { EnquiryHeaderReply } from '@/enquiry-detail/records/EnquiryHeader';
import {
  branchTopicIdOf,
  demoStateOf,
  endOf,
  formatTime,
  isAnswered,
  NEED_ID_OFFSET,
  sessionsBetween,
  shownPhoneNumber,
  termsOf,
  type Viewing,
} from '../../tables';
import { DAY } from '../../world/clock';
import { conversationOf } from '../chat';
import { listItemOf } from '../enquiries';

const OPEN_DAYS = 10;
const REPORT_DAYS = 7;

export function headerOf(viewing: Viewing): EnquiryHeaderReply {
  const { world, account, enquiry } = viewing;
  const { enqId, student, demo, phoneAccess } = enquiry;
  const now = world.clock.now();
  const row = listItemOf(enquiry, world);
  const isInContact = isAnswered(enquiry);
  const isNumberMasked = phoneAccess === 'masked' || (phoneAccess === 'open' && account.isTransactionTutor);
  const contactedAt = termsOf(world, enquiry).contactedAt ?? enquiry.createdAt;
  const daysLeft = Math.max(1, OPEN_DAYS - Math.floor((now - enquiry.createdAt) / DAY));
  const { messages, facts } = conversationOf(world, enquiry);
  const last = messages.findLast(({ type, status }) => type === 'MESSAGE' && status === 'ACTIVE');
  const takesWhatsApp = isInContact && phoneAccess === 'open' && !isNumberMasked;

  return {
    success: true,
    whatsAppLink: takesWhatsApp ? `whatsapp://send?phone=91${student.phone}` : '',
    data: {
      enqId,
      needId: enqId + NEED_ID_OFFSET,
      branchId: enquiry.branch?.branchId ?? account.memberId + 40_000,
      seekerMemberId: student.seekerMemberId,
      attendeeId: enquiry.attendeeId ?? undefined,

      name: student.name,
      email: `student${student.seekerMemberId}@brivolo.example`,
      seekerImageUrl: student.imageUrl,
      categoryName: row.categoryName ?? undefined,
      classLocPref: enquiry.classLocPref,
      location: row.location ?? undefined,
      branchTopicEditUrl: `/branch/editTopic?id=${branchTopicIdOf(account)}`,

      enquiryStatus: enquiry.status === 'NEW' ? 'INBOX' : enquiry.status,
      enquiryType: kindOf(viewing),
      tag: row.tag || `${enqId % 7} Responded`,
      platformTag: enquiry.status === 'HIRED' ? 'Brivolo' : undefined,
      expirtyLeft: enquiry.isClosed ? 'closed' : `${daysLeft} ${daysLeft === 1 ? 'day' : 'days'}`,
      isExclusive: enquiry.isExclusive,
      isFree: enquiry.isFree,
      isJob: enquiry.isJob,
      isPlatinumLocalityMatched: enquiry.isPlatinumLocalityMatched,
      isPrimeNeed: enquiry.isPrimeNeed,
      isProminentCity: isInContact && enquiry.locality.city === 'Hyderabad',
      isStarred: enquiry.isStarred,
      isArchive: enquiry.isArchived,
      isReportInaccurate: enquiry.isReported,
      showReportInaccurate: !enquiry.isReported && (!isInContact || now - contactedAt < REPORT_DAYS * DAY),

      phoneNumber: isInContact && isNumberMasked ? 'Virtual Call' : shownPhoneNumber(enquiry),
      providerPhoneNumber: account.mobileNumber,
      isCallsAllowed: phoneAccess !== 'notAllowed',
      isNeedphoneVerified: true,
      isBrivoloLive: enquiry.isLiveContact,
      internationalCall: facts.isInternationalNumber,
      allowSeekerContact:
        enquiry.isLiveContact ||
        (isInContact && (isNumberMasked || demo !== null || enquiry.paymentRequestedAt !== null)),
      incoming_message: last?.itemType === 'IN' ? (last.messageInfo ?? '') : '',
      outgoing_message: last?.itemType === 'OUT' ? (last.messageInfo ?? '') : '',

      isTrialClass: enquiry.isTrialClass,
      trialScheduled: demoStateOf(enquiry) === 'DEMO_SCHEDULED',
      trialDone: demoStateOf(enquiry) === 'DEMO_ATTENDED',
      trialSlotListForProvider: trialSlotsOf(viewing),
      coinBalance: account.coins,
    },
  };
}

/** The demos to come, which further students may join. Absent when there are none. */
function trialSlotsOf({ world, account }: Viewing) {
  const slots = sessionsBetween(world, account, world.clock.now(), world.clock.now() + 14 * DAY)
    .filter(({ kind }) => kind === 'DEMO' || kind === 'GROUP_DEMO')
    .map((session) => ({
      date: formatTime(account, session.startsAt, 'DD MMM'),
      day: formatTime(account, session.startsAt, 'ddd'),
      startTime: formatTime(account, session.startsAt, 'h:mma'),
      endTime: formatTime(account, endOf(session), 'h:mma'),
      attendeeCount: session.studentIds.length,
    }));
  return slots.length > 0 ? slots : undefined;
}

function kindOf({ world, enquiry }: Viewing) {
  if (termsOf(world, enquiry).isAutoApplied) return 'AUTO_APPLIED_NEED';
  return enquiry.isJob ? 'JOB' : enquiry.enquiryType;
}
