import { dayOfClass } from '@/services/dates/classTimes';
import { formatDate } from '@/services/dates/DateUtils';

/** A class record's "DD-MM-YYYY", written by another pattern. */
export const classDay = (date: string | null | undefined, pattern = 'dddd, DD MMM YYYY') =>
  formatDate(dayOfClass({ date }), pattern);
