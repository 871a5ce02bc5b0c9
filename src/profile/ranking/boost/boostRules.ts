import { clock } from '@/services/clock';
import { DateUtils, formatDate, parseDate } from '@/services/dates/DateUtils';
import { inputValidations } from '@/widgets';

export const NO_EXPIRY = 'No Expiry';

const DAY_FIRST = 'DD/MM/YYYY';

export const dateTextOf = (date: Date | undefined) => formatDate(date, DAY_FIRST) || NO_EXPIRY;

/** The server sends the end date with dashes, and takes it with slashes. */
export const storedDateText = (sent: string | undefined) => dateTextOf(parseDate(sent, 'DD-MM-YYYY'));

/** The whole number at the start of what was typed. */
export const coinsIn = (coinText: string) => Number(/^\d+/.exec(coinText)?.[0] ?? 0);

/** The balance plays no part: coins may be bought before the boost begins. */
export const areCoinsValid = (coinText: string) =>
  inputValidations.wholeNumber.test(coinText) && Number(coinText) > 0;

export function isLastDayValid(dateText: string) {
  const lastDay = parseDate(dateText, DAY_FIRST);
  const today = DateUtils.getDateWithOutTimeComponent(clock.date());
  return lastDay !== undefined && dateTextOf(lastDay) === dateText && lastDay >= today;
}
