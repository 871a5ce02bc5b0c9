import { decideCall } from '@/messaging';
import { formatDate } from '@/services/dates/DateUtils';
import type { EnquiryListItem } from '../api';

/** How the cards of the lists differ. */
export type CardVariant = {
  budgetLine: boolean;
  demoStatusLine: boolean;
  convertedLine: boolean;
  /** A payment request reads "Payment requested on" its day, rather than like any other tag. */
  wordsPaymentRequest: boolean;
};

export const CARD_VARIANTS = {
  all: { budgetLine: true, demoStatusLine: true, convertedLine: false, wordsPaymentRequest: true },
  new: { budgetLine: true, demoStatusLine: true, convertedLine: false, wordsPaymentRequest: false },
  contacted: { budgetLine: false, demoStatusLine: true, convertedLine: true, wordsPaymentRequest: false },
  starred: { budgetLine: true, demoStatusLine: false, convertedLine: true, wordsPaymentRequest: false },
} satisfies Record<string, CardVariant>;

export function badgeOf(item: EnquiryListItem) {
  if (item.isPlatinumLocalityMatched) return 'Platinum';
  if (item.isFree) return 'Free';
  if (item.isTrialClass) return 'Demo';
  return item.isExclusive ? 'Exclusive' : undefined;
}

export function featuredMarkOf({ isPrimeNeed, featuredStatus }: EnquiryListItem) {
  if (isPrimeNeed || featuredStatus === 'PRIME_PLUS') return 'prime';
  return featuredStatus === 'HOT' ? 'hot' : undefined;
}

/** A row offers only a number that can be dialled as it is; every other call starts on the enquiry's page. */
export const isCallable = ({ phoneNumber }: EnquiryListItem) => decideCall(phoneNumber) === 'dial';

export type DemoLineMark = 'message' | 'clock' | 'tick' | 'cross' | 'rupee';
export type DemoLine = { mark?: DemoLineMark; text: string; isDated: boolean };

const PAYMENT_REQUESTED = 'Payment requested';

const TAG_MARKS = new Map<string, DemoLineMark>([
  ['Scheduled', 'clock'],
  ['Attended', 'tick'],
  ['Absent', 'cross'],
  ['Missed by Both', 'cross'],
  ['Missed by Student', 'cross'],
  ['Missed by You', 'cross'],
]);

/** The follow-up state of a row, from those of tag and time that it has. */
export function demoLineOf(
  item: EnquiryListItem,
  { wordsPaymentRequest }: CardVariant,
  isInternationalTutor?: boolean,
): DemoLine | undefined {
  const tag = (item.tag ?? '').trim().replace(/\r\n|[\r\n]/g, ' ');
  const day = item.demoTime ? formatDate(item.demoTime, 'ddd, DD MMM YYYY') : '';
  if (!day) {
    const isNews = item.newMessage === 1 && tag !== 'Master Class' && tag !== PAYMENT_REQUESTED;
    return tag ? { mark: isNews ? 'message' : undefined, text: tag, isDated: false } : undefined;
  }
  if (tag === PAYMENT_REQUESTED && wordsPaymentRequest) {
    return { mark: isInternationalTutor ? undefined : 'rupee', text: `${tag} on ${day}`, isDated: true };
  }
  const mark = TAG_MARKS.get(tag);
  const text = `${mark ? `${tag} on` : tag} ${day} at ${formatDate(item.demoTime, 'hh:mma')}`;
  return { mark, text: text.trim(), isDated: true };
}
