import { decideCall } from '@/messaging';
import { accountText } from '@/services/dates/accountClock';
import type { DateValue } from '@/services/dates/DateUtils';
import type { EnquiryListItem } from '../api';

/** How the cards of the lists differ. */
export type CardVariant = {
  /** The first whose flag the row has is shown. */
  badges: readonly (readonly [keyof EnquiryListItem, string])[];
  /** The student's picture, the featured mark and "Paid". */
  isAdorned: boolean;
  masterClassLabel: boolean;
  dateField: 'postedOn' | 'dateToShow';
  budgetLine: boolean;
  /**
   * "plain" writes a payment request like any other tag, "worded" as "Payment requested on" its day, and
   * "demos" likewise but by `proposal_date`. "demoOnly" leaves out all other tags, "tagOnly" all times.
   */
  demoLine: 'worded' | 'plain' | 'demos' | 'demoOnly' | 'tagOnly';
  demoStatusLine: boolean;
  convertedLine: boolean;
  call: boolean;
  bell: boolean;
};

const all: CardVariant = {
  badges: [
    ['isPlatinumLocalityMatched', 'Platinum'],
    ['isFree', 'Free'],
    ['isTrialClass', 'Demo'],
    ['isExclusive', 'Exclusive'],
  ],
  isAdorned: true,
  masterClassLabel: true,
  dateField: 'postedOn',
  budgetLine: true,
  demoLine: 'worded',
  demoStatusLine: true,
  convertedLine: false,
  call: true,
  bell: true,
};
const payments: CardVariant = { ...all, badges: [], masterClassLabel: false, demoLine: 'demos', call: false };
const readOnly = { ...all, budgetLine: false, demoStatusLine: false, call: false, bell: false };

export const CARD_VARIANTS = {
  all,
  new: { ...all, demoLine: 'plain' },
  contacted: { ...all, demoLine: 'plain', budgetLine: false, convertedLine: true },
  starred: { ...all, demoLine: 'plain', demoStatusLine: false, convertedLine: true },
  demos: { ...payments, dateField: 'dateToShow', convertedLine: true },
  payments,
  reduced: { ...all, bell: false },
  newDashboard: { ...readOnly, demoLine: 'demoOnly' },
  archived: {
    ...readOnly,
    badges: [
      ['isTrialClass', 'Trial'],
      ['isFree', 'Free'],
      ['isExclusive', 'Exclusive'],
    ],
    isAdorned: false,
    masterClassLabel: false,
    demoLine: 'tagOnly',
  },
} satisfies Record<string, CardVariant>;

export const badgeOf = (item: EnquiryListItem, { badges }: CardVariant) =>
  badges.find(([flag]) => item[flag])?.[1];

export const takesReminder = ({ enquiryStatus, isTrialClass }: EnquiryListItem) =>
  enquiryStatus === 'CONTACTED' || enquiryStatus === 'HIRED' || Boolean(isTrialClass);

export function featuredMarkOf({ isPrimeNeed, featuredStatus }: EnquiryListItem) {
  if (isPrimeNeed || featuredStatus === 'PRIME_PLUS') return 'prime';
  return featuredStatus === 'HOT' ? 'hot' : undefined;
}

/** A row offers only a number that can be dialled as it is; every other call starts on the enquiry's page. */
export const isCallable = ({ phoneNumber }: EnquiryListItem) => decideCall(phoneNumber) === 'dial';

export type DemoLineMark = 'message' | 'clock' | 'tick' | 'cross' | 'rupee';
type DemoLine = { mark?: DemoLineMark; text: string; isDated: boolean };

const PAYMENT_REQUESTED = 'Payment requested';

const TAG_MARKS = new Map<string, DemoLineMark>([
  ['Scheduled', 'clock'],
  ['Attended', 'tick'],
  ['Absent', 'cross'],
  ['Missed by Both', 'cross'],
  ['Missed by Student', 'cross'],
  ['Missed by You', 'cross'],
]);

const DAY = 'ddd, DD MMM YYYY';

/** "Scheduled on" a day "at" a time, from those of tag and time that there are. */
export function demoTimeOf(tag: string, demoTime: DateValue): DemoLine {
  const mark = TAG_MARKS.get(tag);
  const time = demoTime ? accountText(demoTime, `${DAY} [at] hh:mma`) : '';
  return { mark, text: `${tag}${mark && time ? ' on' : ''} ${time}`.trim(), isDated: time !== '' };
}

export const isDemoTag = (tag = '') => TAG_MARKS.has(tag);

/** The follow-up state of a row. */
export function demoLineOf(
  item: EnquiryListItem,
  { demoLine }: CardVariant,
  isInternationalTutor?: boolean,
): DemoLine | undefined {
  if (demoLine === 'demoOnly' && !isDemoTag(item.tag)) return undefined;
  const tag = (item.tag ?? '').trim().replace(/\r\n|[\r\n]/g, ' ');
  if (demoLine === 'tagOnly') return tag ? { text: tag, isDated: false } : undefined;

  const line = demoTimeOf(tag, item.demoTime);
  if (tag === PAYMENT_REQUESTED && (demoLine === 'demos' || (demoLine === 'worded' && line.isDated))) {
    const day = accountText(demoLine === 'demos' ? item.proposal_date : item.demoTime, DAY);
    return {
      mark: isInternationalTutor ? undefined : 'rupee',
      text: day ? `${tag} on ${day}` : tag,
      isDated: true,
    };
  }
  if (!line.text) return undefined;
  if (line.isDated || demoLine === 'demos' || demoLine === 'demoOnly') return line;
  const isNews = item.newMessage === 1 && tag !== 'Master Class' && tag !== PAYMENT_REQUESTED;
  return { ...line, mark: isNews ? 'message' : undefined };
}
