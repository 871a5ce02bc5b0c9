import type { Id } from '@/services/navigation/routes';
import { doneUnlessRefused } from '@/services/network/changes';
import {
  amount,
  exactFlag,
  flag,
  list,
  number,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { readProposalData } from '../request/FeeProposal';

export type StudentTransactions = ValueOf<typeof readTransactions>;
export type SettlementSummary = ValueOf<typeof readSettlement>;

const readTransactions = record({
  /** The charge type: "Hourly", "Monthly" or "Course". */
  type: text,
  remainingHours: number,
  /** A fraction: 0.05 is 5 %. */
  processingPercentage: number,
  sendReminderMail: flag,
  /** The requests on which something was paid. */
  proposalList: required(
    list(
      record({
        currencyCode: text,
        duration: number,
        numberOfInstalments: number,
        /** `paidDate` is "DD MMM YYYY". */
        instalments: list(record({ paidDate: text, count: number, refNum: text, amount })),
      }),
    ),
  ),
  /** The latest request, paid or not. */
  pendingProposalData: readProposalData,
});

const readSettlement = record({
  /** Absent, it shows neither the summary nor the prompt for a bank account. */
  addBank: exactFlag,
  transactions: list(record({ transactionDate: textOrNumber, duration: number, refNum: text, amount })),
  currencyCode: text,
  /** The student's total fees. */
  moraventSales: amount,
  /** Given by the platform, not by the provider. */
  discount: amount,
  /** The platform's charges. */
  moraventShare: amount,
  tutorChargePercentage: number,
  flatFee: amount,
  flatFeeAmount: amount,
  /** In whole percent, as are the other rates here. */
  processingPercentage: number,
  processingPercentageAmount: amount,
  processingPercentageFee: amount,
  groupPercentage: number,
  /** The provider's earnings. */
  trainerShare: amount,
  tcsShare: amount,
  paidToTrainer: amount,
  gstAdded: flag,
});

export const server = requestsOf({
  STUDENT_GET_ALL_TRANSACTIONS: readTransactions,
  PAYMENT_REMINDER_PREF: serverReply,
  PROVIDER_GET_SETTLEMENT_TRANSACTIONS: readSettlement,
});

export const loadTransactions = (attendeeId: Id | undefined) =>
  server.get('STUDENT_GET_ALL_TRANSACTIONS', { attendeeId });

export const loadSettlement = (attendeeId: Id | undefined) =>
  server.get('PROVIDER_GET_SETTLEMENT_TRANSACTIONS', { attendeeId });

export const switchReminders = async (instalmentId: Id, sendReminderMail: boolean) =>
  doneUnlessRefused(await server.post('PAYMENT_REMINDER_PREF', { instalmentId, sendReminderMail }));
