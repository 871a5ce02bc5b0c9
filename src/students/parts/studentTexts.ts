import { formatDate } from '@/services/dates/DateUtils';

/** No paid hours, or 0, mean that the student has not paid through the marketplace. */
export function hoursText(completed: number | undefined, paid: number | undefined) {
  if (completed === undefined) return '';
  if (paid) return `${completed} of ${paid} hours completed`;
  return `${completed} ${completed > 1 ? 'hours' : 'hour'} completed`;
}

/** Above 100 where more was taught than paid for. */
export const progressOf = (completed = 0, paid = 0) => (paid > 0 ? Math.round((completed * 100) / paid) : 0);

/** A payment is late from the day after its date. */
export function nextPaymentOf(due: string | number | undefined, now: number) {
  const day = formatDate(due, 'YYYY-MM-DD');
  if (!day) return undefined;
  const isLate = day < formatDate(now, 'YYYY-MM-DD');
  return { isLate, text: `Next Payment ${isLate ? 'was' : 'is'} due on ${formatDate(due, 'D MMM YYYY')}` };
}

/** "A, B + 3". */
export function namesSummary(names: string[] = []) {
  return names.slice(0, 2).join(', ') + (names.length > 2 ? ` + ${names.length - 2}` : '');
}
