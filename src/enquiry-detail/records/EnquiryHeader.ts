import { flag, list, number, record, text, textOrNumber, type ValueOf } from '@/services/network/fields';

/** Who asks for what, and how far the enquiry has come. Both generations of the page read it. */
export type EnquiryHeader = ValueOf<typeof readHeader>;

export type EnquiryHeaderReply = ValueOf<typeof readHeaderReply> & { data: EnquiryHeader };

const readHeader = record({
  enqId: textOrNumber,
  /** In a hired student's record; absent for a student from outside. */
  enquiryId: textOrNumber,
  needId: textOrNumber,
  branchId: textOrNumber,
  seekerMemberId: textOrNumber,
  attendeeId: textOrNumber,

  name: text,
  email: text,
  /** A picture's address, or a colour that begins with "#". */
  seekerImageUrl: text,
  categoryName: text,
  /** The category, as a hired student's record names it. */
  category: text,
  classLocPref: text,
  location: text,
  branchTopicEditUrl: text,

  /** "INBOX", "CONTACTED", "HIRED" or "BUDGET_EXCEEDED". */
  enquiryStatus: text,
  /** The kind of enquiry, such as "JOB", "MASTER_CLASS" or "AUTO_APPLIED_NEED"; never its status. */
  enquiryType: text,
  /** Begins with the number of tutors where it contains "Responded". */
  tag: text,
  platformTag: text,
  /** "closed", or the time that is left to respond. */
  expirtyLeft: text,
  isExclusive: flag,
  isFree: flag,
  isJob: flag,
  isPlatinumLocalityMatched: flag,
  isPrimeNeed: flag,
  isProminentCity: flag,
  isStarred: flag,
  isArchive: flag,
  /** It has been reported. */
  isReportInaccurate: flag,
  /** It may still be reported. */
  showReportInaccurate: flag,

  /** A number, a number masked with "X", or a text such as "Virtual Call". */
  phoneNumber: text,
  providerPhoneNumber: text,
  isCallsAllowed: flag,
  isNeedphoneVerified: (given) => (given === null || given === undefined ? undefined : given !== false),
  isBrivoloLive: flag,
  internationalCall: flag,
  allowSeekerContact: flag,
  incoming_message: text,
  outgoing_message: text,

  isTrialClass: flag,
  trialScheduled: flag,
  trialDone: flag,
  trialSlotListForProvider: list(
    record({ date: text, day: text, startTime: text, endTime: text, attendeeCount: number }),
  ),
  coinBalance: number,

  // Read by the transaction page alone.
  isDemoPaid: flag,
  isHotNeed: flag,
  isIgnored: flag,
  /** Whether the enquiry has a menu. */
  showReportInvalid: flag,
  demoTime: textOrNumber,
  /** "Schedule" or "Reschedule". */
  demoButton: text,
  /** Of the booked demo. */
  sessionId: textOrNumber,
  /** Absent where a booking costs nothing. */
  coinsNeededToBookDemo: number,
  proposalSentDate: textOrNumber,
  payDoneDate: text,
  demoCancelReason: text,
  allowRequestPayment: flag,
  reminderDate: textOrNumber,
  reminderString: text,
  /** Not empty when the last activity was a call, which the next five describe. */
  type: text,
  dailStatus: text,
  itemType: text,
  callRecordingUrl: text,
  dialCallDuration: textOrNumber,
  messageInfo: text,
  /** Absent means attended. */
  isTrainingAttended: flag,
  trainingTimings: text,
  accountDeactivated: flag,
  /** Below 4 the deactivation ends on `violationDate`. */
  violationCount: number,
  violationDate: textOrNumber,
  userPartOfOneClick: flag,
  userActivatedOneClick: flag,
  showGetPaymentFromStudentsCopy: flag,
  /** A tutor partner must read the contact policy before writing. */
  policyScreen: flag,
});

export const readHeaderReply = record({
  success: flag,
  status: flag,
  /** Empty when the student takes no WhatsApp messages. */
  whatsAppLink: text,
  isStudentNumberIsInternational: flag,
  coinsToIgnoreEnquiry: number,
  data: readHeader,
});
