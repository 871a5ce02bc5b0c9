import { avatarColorOf } from '@/services/constants/EnquiryConstants';
import type { Account } from '../../world/accounts';
import { DAY, HOUR, MINUTE } from '../../world/clock';
import type { World } from '../../world/world';
import { atHour, daysLater } from '../timeZone';
import { BRANCHES, FIRST_NAMES, LAST_NAMES, LOCALITIES, nth, TOPICS } from './catalogue';
import { changeEnquiry, type EnquiryFields } from './change';
import type { DemoState, Enquiry } from './enquiry';

/** How many enquiries stand in the All list. */
const INBOX_SIZES = {
  tutor: 45,
  partner: 30,
  newhome: 45,
  institute: 30,
  autoapply: 24,
  free: 12,
  fewcoins: 12,
  deactivated: 12,
  international: 15,
  popups: 12,
  gated: 6,
};
/** The place of a transaction tutor's second enquiry that is less than an hour old. */
export const WITHIN_FIRST_HOUR = 26;
const BUSY_SIZE = 5000;
const DEMO_COUNTS: Record<string, number[]> = { partner: [45, 3, 4, 3], newhome: [3, 1, 2, 1] };
const DEMO_STATES: DemoState[] = ['DEMO_SCHEDULED', 'DEMO_CANCELLED', 'DEMO_ATTENDED', 'DEMO_ABSENT'];

export function seedEnquiries(world: World): Enquiry[] {
  if (world.name === 'empty') return [];
  return Object.entries(INBOX_SIZES).flatMap(([name, size]) => {
    const account = world.accounts.named(name);
    const isBusy = world.name === 'busy' && (name === 'tutor' || name === 'newhome');
    return inboxOf(account, isBusy ? BUSY_SIZE : size, world.clock.now()).map((fields, position) =>
      newEnquiry(world, account, position, fields),
    );
  });
}

/** `position` is its place in the inbox, from which student, subject and age follow. */
export function newEnquiry(world: World, account: Account, position: number, fields: EnquiryFields): Enquiry {
  const seekerMemberId = world.nextId('student', 200_001);
  const portrait = `${world.origin}/assets/app/providerApp/portrait-${(position % 8) + 1}.png`;
  const enquiry: Enquiry = {
    enqId: world.nextId('enquiry', 5001),
    memberId: account.memberId,
    createdAt: world.clock.now() - ageAt(position),
    status: 'NEW',
    enquiryType: 'NEED',
    ...nth(TOPICS, position),
    locality: nth(LOCALITIES, position),
    branch: account.providerType === 'COMPANY' ? nth(BRANCHES, position) : null,
    classLocPref: nth(['ONLINE', 'HOME', 'ONLINE', 'REGULAR'], position),
    tag: '',
    phoneAccess: 'open',
    coinsCount: nth([20, 30, 25, 40], position),
    reducedCoins: null,
    attendeeId: null,
    demo: null,
    paymentRequestedAt: null,
    reminderAt: null,
    featuredStatus: '',
    isUnread: false,
    hasNewMessage: false,
    isStarred: false,
    refusesStar: false,
    isArchived: false,
    isClosed: false,
    isIgnored: false,
    isReported: false,
    isInbound: false,
    isFree: false,
    isJob: false,
    isPrimeNeed: false,
    isPlatinumLocalityMatched: false,
    isTrialClass: false,
    isExclusive: false,
    isDemoPaid: false,
    isStudentConvertedForNeed: false,
    isLiveContact: false,
    student: {
      seekerMemberId,
      name: `${nth(FIRST_NAMES, position)} ${nth(LAST_NAMES, position)}`,
      imageUrl: position % 3 === 1 ? portrait : avatarColorOf(position * 5),
      phone: String(9_845_000_000 + seekerMemberId),
    },
  };
  return changeEnquiry(world, enquiry, fields);
}

const ageAt = (position: number) => 12 * MINUTE + Math.min(position, 20) ** 2 * 20 * MINUTE + position * HOUR;

function inboxOf(account: Account, size: number, now: number): EnquiryFields[] {
  const demoAt = (days: number, hour = 17) => atHour(account, daysLater(account, now, days), hour);
  const kinds = kindsOfEnquiry(now, demoAt);
  const open = Array.from({ length: size }, (_, position): EnquiryFields => {
    const kind = nth(kinds, position);
    const isRecent = position < kinds.length;
    const fields = {
      ...structuredClone(kind),
      ...(account.isTransactionTutor && position === WITHIN_FIRST_HOUR && { createdAt: now - 25 * MINUTE }),
      refusesStar: position === 6,
      isUnread: isRecent && kind.isUnread,
    };
    // Each time round, a demo lies a week further from today, so that no two share their hour.
    const weeks = Math.floor(position / kinds.length);
    if (fields.demo)
      fields.demo.at = daysLater(account, fields.demo.at, Math.sign(fields.demo.at - now) * weeks * 7);
    const applied: EnquiryFields = { status: 'CONTACTED', tag: 'Response sent for you', reducedCoins: null };
    const isApplied = account.autoAppliedOn && fields.status === undefined;
    return { ...fields, isUnread: Boolean(fields.isUnread), ...(isApplied && applied) };
  });
  const demos = (DEMO_COUNTS[account.name] ?? []).flatMap((count, state) =>
    repeat(count, (index) => ({
      status: 'CONTACTED',
      isTrialClass: true,
      isUnread: state === 0 && index < 2,
      demo: {
        state: nth(DEMO_STATES, state),
        at: demoAt((state === 0 ? 1 : -1) * (index + 1), 11 + state),
        isAccepted: index > 0,
      },
    })),
  );
  return [
    ...open,
    ...demos,
    ...repeat(size > 20 ? 7 : 2, () => ({ isClosed: true })),
    ...repeat(3, (index) => ({
      isArchived: true,
      isPrimeNeed: index === 1,
      status: index === 0 ? 'NEW' : 'CONTACTED',
    })),
    ...repeat(2, () => ({ status: 'HIRED' })),
    ...repeat(account.toShowNewDashboard2 ? 3 : 0, () => ({ isIgnored: true })),
  ];
}

/** An inbox goes round these, so that every inbox shows every kind of row. */
function kindsOfEnquiry(now: number, demoAt: (days: number) => number): EnquiryFields[] {
  const contacted = { status: 'CONTACTED', tag: 'You have responded' } as const;
  const demo = (state: DemoState, days: number) => ({
    demo: { state, at: demoAt(days), isAccepted: true },
  });
  return [
    { isUnread: true },
    { isUnread: true, isPrimeNeed: true, isExclusive: true, coinsCount: 50 },
    { ...contacted, isUnread: true, enquiryType: 'MESSAGE', hasNewMessage: true, tag: 'Sent you a message' },
    { isUnread: true, isFree: true },
    { ...contacted, isStarred: true },
    { isUnread: true, enquiryType: 'CALL', isInbound: true, tag: 'Called you' },
    { featuredStatus: 'HOT', reducedCoins: 12 },
    { ...contacted, isTrialClass: true, isDemoPaid: true, ...demo('DEMO_SCHEDULED', 2) },
    {
      isUnread: true,
      enquiryType: 'MESSAGE',
      isInbound: true,
      isLiveContact: true,
      tag: 'Sent you a message',
    },
    { ...contacted, phoneAccess: 'masked' },
    { enquiryType: 'COURSE_ENQUIRY', isPlatinumLocalityMatched: true, isStarred: true },
    { ...contacted, paymentRequestedAt: now - DAY },
    { enquiryType: 'NUMBER_VIEWED', isInbound: true, tag: 'Viewed your phone number' },
    { ...contacted, phoneAccess: 'hidden', isStudentConvertedForNeed: true },
    { status: 'BUDGET_EXCEEDED' },
    { ...contacted, phoneAccess: 'notAllowed', ...demo('DEMO_ATTENDED', -2) },
    { enquiryType: 'REQUEST_CALL_BACK', isInbound: true, tag: 'Asked for a call back' },
    { enquiryType: 'MASTER_CLASS', reducedCoins: 15 },
    { ...contacted, ...demo('DEMO_ABSENT', -3) },
    { isJob: true, enquiryType: 'JOB' },
  ];
}

const repeat = (count: number, fields: (index: number) => EnquiryFields) =>
  Array.from({ length: count }, (_, index) => fields(index));
