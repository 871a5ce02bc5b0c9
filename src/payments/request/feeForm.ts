import { PRICING_TYPES } from '@/services/constants/EnquiryConstants';
import { accountDate, accountText } from '@/services/dates/accountClock';
import { formatDate } from '@/services/dates/DateUtils';
import type { Id } from '@/services/navigation/routes';
import { tidy } from '../amounts';
import { DAY_PATTERN } from '../dayPattern';
import type { FeeProposal, ProposalData } from './FeeProposal';

export const PRICE_LABELS = { Monthly: 'Monthly Fee', Hourly: 'Hourly Price', Course: 'Course Fee' };
export type ChargeType = keyof typeof PRICE_LABELS;

export const TODAY = 'Today';
const todayText = () => formatDate(accountDate(), DAY_PATTERN);

export type InstalmentRow = {
  /** Tells the rows apart while they come and go. */
  key: number;
  /** Of a row that the server knows. */
  id?: Id;
  isPaid?: boolean;
  amount: string;
  instalmentHours: string;
  /** "Today", "DD/MM/YYYY" or empty. */
  dueDate: string;
};

/** What the provider has entered; figures as they were typed. */
export type FeeForm = {
  isGroupClass: boolean;
  groupSize: string;
  topicId: Id | undefined;
  chargeType: ChargeType | undefined;
  hours: string;
  price: string;
  discount: string;
  isPartialChosen: boolean;
  instalments: InstalmentRow[];
  removedIds: string[];
  hasDiscussedFee: boolean;
  acceptsTerms: boolean;
};

export const pendingChargeType = ({ pricingType }: FeeProposal) =>
  PRICING_TYPES[pricingType?.name ?? 'PER_COURSE'];

/** A pending request opens as it was sent. */
export function firstForm(proposal: FeeProposal): FeeForm {
  const { classType, pricingType, showProposal, proposalData: request } = proposal;
  const edited = showProposal ? request : undefined;
  const isChargeTypeGiven = showProposal || (proposal.previousChargeType && pricingType?.name);
  const today = todayText();
  return {
    isGroupClass: !classType || classType.name === 'GROUP_CLASS',
    groupSize: String(proposal.maxStudents ?? 0),
    topicId: proposal.courseList?.[0]?.topicId,
    chargeType: isChargeTypeGiven ? pendingChargeType(proposal) : 'Monthly',
    hours: String(edited?.duration || ''),
    price: String(edited?.perClassPricing || ''),
    discount: String(request?.discount ?? 0),
    isPartialChosen: request?.paymentType === 'PARTIAL',
    instalments: (request?.instalmentlist ?? []).map(
      ({ id, paidDate, amount, hoursCommitted, dueDate }, key) => {
        const day = accountText(dueDate, DAY_PATTERN);
        return {
          key,
          id,
          isPaid: paidDate !== undefined,
          amount: String(amount ?? ''),
          instalmentHours: String(hoursCommitted ?? ''),
          dueDate: day === today ? TODAY : day,
        };
      },
    ),
    removedIds: [],
    hasDiscussedFee: false,
    acceptsTerms: false,
  };
}

/** The first instalment is due today. */
export function withAnotherInstalment(rows: InstalmentRow[]): InstalmentRow[] {
  const key = (rows.at(-1)?.key ?? -1) + 1;
  return [...rows, { key, amount: '', instalmentHours: '', dueDate: rows.length === 0 ? TODAY : '' }];
}

/** An empty field counts as 0. */
export const figure = (typed: string) => Number(typed) || 0;
/** Fees are asked for in whole amounts: what is shown, sent and charged for is this. */
export const whole = (typed: string) => Math.trunc(figure(typed));

/** For all the hours, before the discount. */
export const feeOf = ({ price, chargeType, hours }: FeeForm) =>
  Math.trunc(tidy(figure(price) * (chargeType === 'Hourly' ? figure(hours) : 1)));

export const netFeeOf = (form: FeeForm) => feeOf(form) - whole(form.discount);

export const offersInstalments = ({ chargeType }: FeeForm) =>
  chargeType === 'Hourly' || chargeType === 'Course';
export const isPartial = (form: FeeForm) => form.isPartialChosen && offersInstalments(form);

/** Nothing until the row has an amount and hours. */
export function perHourOf({ amount, instalmentHours }: InstalmentRow) {
  const hours = figure(instalmentHours);
  return amount === '' || hours === 0 ? undefined : tidy(whole(amount) / hours, 2);
}

/** What the provider sees of a request: sums, hours and dates. */
export function termsOf(form: FeeForm) {
  const { amount, discount, newInstalmentsList = [] } = requestOf(form);
  const shares = newInstalmentsList.map((row) => [row.amount, figure(row.instalmentHours), row.dueDate]);
  return [amount, discount, figure(form.hours), shares];
}

/** `known` is the request that is to be changed, if there is one. */
export function requestOf(form: FeeForm, known: ProposalData = {}) {
  const open = form.instalments.filter(({ isPaid }) => !isPaid);
  const kept = form.instalments.map(({ id }) => String(id));
  // Those that only a save without an answer can have left, and that are sent again.
  const doubled = (known.instalmentlist ?? [])
    .filter(({ id, paidDate }) => id !== undefined && paidDate === undefined && !kept.includes(String(id)))
    .map(({ id }) => String(id));
  return {
    courseTopicId: form.topicId,
    amount: feeOf(form),
    chargeType: form.chargeType,
    duration: form.hours,
    discount: String(whole(form.discount)),
    paymentType: isPartial(form) ? 'PARTIAL' : 'FULL',
    ...(isPartial(form) && {
      newInstalmentsList: open.map((row) => ({
        id: row.id,
        amount: String(whole(row.amount)),
        instalmentHours: row.instalmentHours,
        dueDate: row.dueDate === TODAY ? todayText() : row.dueDate,
        isInstalmentInValid: false,
        perHourValueOfInstalment: perHourOf(row) ?? 0,
      })),
    }),
    deleteInstalmentIds: isPartial(form) ? [...new Set([...form.removedIds, ...doubled])] : form.removedIds,
    maxStudents: form.groupSize === '' ? null : whole(form.groupSize),
    classType: form.isGroupClass ? 'GROUP_CLASS' : 'ONE_ON_ONE',
  };
}
