import type { ClassSession } from '../classSessions';

export interface Person {
  seekerMemberId: number;
  name: string;
  /** A colour that begins with "#", or the address of a portrait. */
  imageUrl: string;
  phone: string;
}

export interface Locality {
  localityId: number;
  localityName: string;
  city: string;
  stateId: number;
  stateName: string;
}

export type DemoState = 'DEMO_SCHEDULED' | 'DEMO_CANCELLED' | 'DEMO_ATTENDED' | 'DEMO_ABSENT';

/** Times are milliseconds since 1970. */
export interface Enquiry {
  enqId: number;
  /** The provider whose inbox holds it. */
  memberId: number;
  student: Person;
  /** Their row among the students, from the first demo, fee request or conversion on. */
  attendeeId: number | null;
  createdAt: number;
  status: 'NEW' | 'BUDGET_EXCEEDED' | 'CONTACTED' | 'HIRED';
  enquiryType: string;
  topic: { topicId: number; topicName: string };
  locality: Locality;
  /** Only institutes have branches. */
  branch: { branchId: number; branchName: string } | null;
  classLocPref: string;
  /** What the student wrote. */
  need: string;
  /** The follow-up state that the row shows when there is neither a demo nor a payment request. */
  tag: string;
  /** What the student lets a provider see of the phone number once they are in contact. */
  phoneAccess: 'open' | 'masked' | 'hidden' | 'notAllowed';
  /** The price of a response, and the lower one while it is on offer. */
  coinsCount: number;
  reducedCoins: number | null;
  /** The very row of the class table. Set by `bookDemo`. */
  demo: ClassSession | null;
  /** Kept by `requestFee` and `payInstalment`. */
  paymentRequestedAt: number | null;
  reminderAt: number | null;
  featuredStatus: '' | 'HOT' | 'PRIME_PLUS';

  isUnread: boolean;
  hasNewMessage: boolean;
  isStarred: boolean;
  /** The marketplace refuses to change this one's star. */
  refusesStar: boolean;
  isArchived: boolean;
  /** Why the provider gave it up, where they said so. */
  archiveReason?: string;
  /** The student takes no more responses. */
  isClosed: boolean;
  isIgnored: boolean;
  isReported: boolean;
  isInbound: boolean;
  isFree: boolean;
  isJob: boolean;
  isPrimeNeed: boolean;
  isPlatinumLocalityMatched: boolean;
  isTrialClass: boolean;
  isExclusive: boolean;
  isDemoPaid: boolean;
  isStudentConvertedForNeed: boolean;
  /** The student may write first, so the conversation is open before any response. */
  isLiveContact: boolean;
}

export const isAnswered = ({ status }: Enquiry) => status === 'CONTACTED' || status === 'HIRED';

export function demoStateOf({ demo }: Enquiry): DemoState | undefined {
  if (!demo) return undefined;
  if (demo.isCancelled || demo.wasConducted === false) return 'DEMO_CANCELLED';
  if (demo.wasConducted === null) return 'DEMO_SCHEDULED';
  return demo.attendance.some(({ isPresent }) => isPresent) ? 'DEMO_ATTENDED' : 'DEMO_ABSENT';
}

export const canUnarchive = ({ isArchived, isReported, isClosed, archiveReason }: Enquiry) =>
  isArchived && !isReported && !isClosed && !archiveReason;

/** The coins that a response costs now. */
export const priceOf = (enquiry: Enquiry) =>
  enquiry.isFree ? 0 : (enquiry.reducedCoins ?? enquiry.coinsCount);

/** The student's number as the provider may see it. */
export function shownPhoneNumber(enquiry: Enquiry): string {
  const { phone } = enquiry.student;
  if (enquiry.phoneAccess === 'notAllowed') return 'Calls not allowed';
  if (enquiry.phoneAccess === 'hidden') return 'Hidden';
  const isOpen = enquiry.phoneAccess === 'open' && isAnswered(enquiry);
  return isOpen ? phone : `${phone.slice(0, 2)}XXXXXX${phone.slice(-2)}`;
}

export function markRead(enquiry: Enquiry) {
  enquiry.isUnread = false;
  enquiry.hasNewMessage = false;
}

/** Takes no coins: the caller knows whether this response costs any. */
export function moveToContacted(enquiry: Enquiry) {
  markRead(enquiry);
  if (isAnswered(enquiry)) return;
  enquiry.status = 'CONTACTED';
  enquiry.isIgnored = false;
  enquiry.tag = 'You have responded';
}

/** For `convertToStudent`, which makes the student too. */
export function moveToHired(enquiry: Enquiry) {
  markRead(enquiry);
  enquiry.status = 'HIRED';
  enquiry.isArchived = false;
}

export function moveToArchived(enquiry: Enquiry, isArchived = true) {
  enquiry.isArchived = isArchived;
}

export function moveToIgnored(enquiry: Enquiry) {
  markRead(enquiry);
  enquiry.isIgnored = true;
}
