import { Watched } from '@/platform/common/signal';
import { clock } from '../clock';
import { onSessionChange } from '../session/sessionNumber';
import { type DateValue, formatDate, toDate } from './DateUtils';

// The day and time of a class name no zone: they are those of the account's clock, wherever the phone is. Here
// an "account date" is a local date whose day and time read as that clock does. Compare it with its like only.

const ZONE_STEP = 15;
/** In minutes: a slow server, or a phone whose clock is a little off. */
const SLACK = 5;
const WIDEST_GAP = 26 * 60;

const NAMES_ITS_ZONE = /(z|[+-]\d\d:?\d\d)$/i;
const isInstant = (time: Date | number | string) => typeof time !== 'string' || NAMES_ITS_ZONE.test(time);

type Zone = {
  /** Absent where the phone's own zone serves, changes of its clocks included. */
  minutesAheadOfUtc?: number;
  /** Where the phone was when this was told, in minutes ahead of UTC. */
  toldAt?: number;
};

/** Until it is known, the phone's zone stands in. */
export const accountZone = new Watched<Zone>({});

onSessionChange(() => accountZone.replace({}));

const phoneAheadOfUtc = () => -clock.date().getTimezoneOffset();

/** False again once the phone has come into another zone, or its clocks have changed. */
export const isAccountZoneKnown = () => accountZone.getState().toldAt === phoneAheadOfUtc();

/**
 * Tells the zone from what the account's clock showed when the server was asked. A reply may come much later.
 * Where the server names the phone's own zone, a gap only means that the phone's clock is wrong.
 */
export function setAccountZone(accountTime: string | undefined, askedAt: number, name?: string) {
  const toldAt = phoneAheadOfUtc();
  const isPhoneZone =
    name && clock.date().toLocaleDateString('en-US', { timeZoneName: 'long' }).endsWith(` ${name}`);
  const gap = isPhoneZone ? 0 : minutesAheadOfPhone(accountTime, askedAt);
  accountZone.replace({ minutesAheadOfUtc: gap === 0 ? undefined : toldAt + gap, toldAt });
}

/** A gap that no two zones can have counts as none. */
export function minutesAheadOfPhone(accountTime: string | undefined, phoneTime: number) {
  const measured = accountTime ? (toDate(accountTime).getTime() - phoneTime) / 60_000 : 0;
  const gap = Math.round(measured / ZONE_STEP) * ZONE_STEP;
  return Math.abs(measured - gap) <= SLACK && Math.abs(gap) <= WIDEST_GAP ? gap : 0;
}

/** What the account's clock shows at that instant. A text without a zone was written by it, and is read as it stands. */
export function accountDate(time: Exclude<DateValue, null | undefined> = clock.now()): Date {
  const date = toDate(time);
  const { minutesAheadOfUtc } = accountZone.getState();
  if (minutesAheadOfUtc === undefined || !isInstant(time)) return date;
  const shown = new Date(date.getTime() + minutesAheadOfUtc * 60_000);
  return new Date(
    shown.getUTCFullYear(),
    shown.getUTCMonth(),
    shown.getUTCDate(),
    shown.getUTCHours(),
    shown.getUTCMinutes(),
    shown.getUTCSeconds(),
  );
}

/** Writes a time by the account's clock, and a missing or unreadable one as "". */
export const accountText = (time: DateValue, pattern: string) =>
  formatDate(time && isInstant(time) ? accountDate(time) : time, pattern);

/** The instant at which the account's clock shows so many minutes after that day's midnight. */
export function instantAt(day: Date, minute: number): number {
  const [year, month, date] = [day.getFullYear(), day.getMonth(), day.getDate()];
  const { minutesAheadOfUtc } = accountZone.getState();
  return minutesAheadOfUtc === undefined
    ? new Date(year, month, date, 0, minute).getTime()
    : Date.UTC(year, month, date, 0, minute - minutesAheadOfUtc);
}
