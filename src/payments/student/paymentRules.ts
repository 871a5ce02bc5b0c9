import type { Id } from '@/services/navigation/routes';
import { Palette } from '@/theme';
import type { StudentTransactions } from './api';

/** What the two tabs read of the student page's record. */
export type PayingStudent = {
  attendeeId: Id | undefined;
  name?: string | null;
  enquiryId?: Id | null;
  isArchived?: boolean;
  isStudentDeletedOrClosed?: boolean;
  verificationPending?: boolean;
};

export function getHoursRemainingColor(remaining: number, requested: number | undefined) {
  if (requested === undefined || remaining < requested / 10) return Palette.fewHoursLeft;
  return remaining > requested / 2 ? Palette.tick : Palette.someHoursLeft;
}

export function paymentLabel(chargeType: string | undefined, duration = 0) {
  if (chargeType === 'Hourly' || !chargeType) return `${duration} Hours of Classes`;
  return `${chargeType} - ${duration} ${chargeType === 'Monthly' ? 'Classes' : 'Hours'}`;
}

/** Secure Pay is praised only where it is a choice, and until the student has paid through it. */
export function showsBenefits(
  { proposalList, pendingProposalData }: StudentTransactions,
  { enquiryId }: PayingStudent,
  isTransactionTutor: boolean,
) {
  return proposalList.length === 0 && !pendingProposalData?.paidAmount && !(isTransactionTutor && enquiryId);
}
