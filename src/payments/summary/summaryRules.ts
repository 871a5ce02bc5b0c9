import type { StudentPaymentHeader } from './api';

const TCS_PERCENT = 1;

/** Tax is withheld only from a provider at home who has a GST number. */
export function nextTransferOf(
  { pendingWeekData, gstInAdded }: StudentPaymentHeader,
  isInternational: boolean,
) {
  const { totalTrainer = 0, totalMoravent: charges = 0 } = pendingWeekData ?? {};
  const ready = totalTrainer + charges;
  const tcs = gstInAdded && !isInternational ? Math.round((ready * TCS_PERCENT) / 100) : undefined;
  return { ready, tcs, charges, earnings: totalTrainer - (tcs ?? 0) };
}

export const studentIdOf = (link = '') => /^[^?]*\?(?:.*?&)??id=([^&]+)/.exec(link)?.[1];
