import { formatDate } from '@/services/dates/DateUtils';
import { DAY_PATTERN } from '../dayPattern';

export type PeriodFilter = { dateEnum?: string; fromDate?: string; toDate?: string };
export type Period = { label: string; filter: PeriodFilter };

export const ALL_TIME: Period = { label: 'All Time', filter: {} };

const PERIODS: Period[] = [
  ALL_TIME,
  { label: 'Last 7 days', filter: { dateEnum: 'LAST_7_DAYS' } },
  { label: 'Last 30 days', filter: { dateEnum: 'LAST_30_DAYS' } },
  { label: 'This Month', filter: { dateEnum: 'THIS_MONTH' } },
  { label: 'Last Month', filter: { dateEnum: 'LAST_MONTH' } },
];

/** The current one first. */
export const periodChoices = (current: Period) => [
  current,
  ...PERIODS.filter(({ label }) => label !== current.label),
];

export function periodBetween(start: Date, end: Date): Period {
  const [fromDate, toDate] = [formatDate(start, DAY_PATTERN), formatDate(end, DAY_PATTERN)];
  return { label: `${fromDate}-${toDate}`, filter: { fromDate, toDate } };
}
