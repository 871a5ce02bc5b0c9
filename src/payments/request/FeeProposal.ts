import {
  amount,
  flag,
  list,
  number,
  oneOf,
  record,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';

export type FeeProposal = ValueOf<typeof readFeeProposal>;
export type ProposalData = ValueOf<typeof readProposalData>;

/** One fee request. */
export const readProposalData = record({
  paymentType: oneOf('FULL', 'PARTIAL'),
  /** In hours. */
  duration: number,
  /** The price as it was entered: for a month, an hour or the course. */
  perClassPricing: amount,
  discount: amount,
  totalNetFee: amount,
  paidAmount: amount,
  remainingAmount: amount,
  /** How many instalments are paid. */
  paidInstalmet: number,
  created: text,
  /** The student's payment link. */
  shortUrl: text,
  instalmentlist: list(
    record({
      id: textOrNumber,
      amount,
      dueDate: textOrNumber,
      paidDate: textOrNumber,
      hoursCommitted: number,
    }),
  ),
});

/** What the server knows of the fee requests to one student. */
export const readFeeProposal = record({
  courseList: list(record({ courseName: text, topicId: textOrNumber })),
  tutorCurrencyCode: text,
  maxStudents: number,
  /** "ONE_ON_ONE", "GROUP_CLASS" or "UNKNOWN". */
  classType: record({ name: text }),
  pricingType: record({ name: oneOf('PER_COURSE', 'PER_HOUR', 'PER_MONTH') }),
  /** The charge type is that of `pricingType`, and cannot be changed. */
  previousChargeType: flag,
  /** A request is pending: `proposal` is its id. */
  showProposal: flag,
  proposal: textOrNumber,
  proposalData: readProposalData,
  isSuperTutor: flag,
});
