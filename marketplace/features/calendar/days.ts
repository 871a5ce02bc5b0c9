import { HttpError } from '../../core/feature';
import type { Params } from '../../core/params';
import { atHour, readTime } from '../../tables';
import type { Account } from '../../world/accounts';
import { MINUTE } from '../../world/clock';

/** The start of the day that a parameter names as "YYYY-MM-DD"; 400 when it names none. */
export function dayOf(account: Account, params: Params, key: string): number {
  const day = readTime(account, params.text(key), 'YYYY-MM-DD');
  if (day === undefined) throw new HttpError(400, `${key} is not a date`);
  return day;
}

export const atMinute = (account: Account, day: number, minute: number) =>
  atHour(account, day, Math.floor(minute / 60)) + (minute % 60) * MINUTE;
