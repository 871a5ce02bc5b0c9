import { Watched } from '@/platform/common/signal';
import { clock } from '../clock';
import { isPresent } from '../isEmpty';
import { onSessionChange } from '../session/sessionNumber';
import { type DateValue, formatDate, toDate } from './DateUtils';

// The day and time of a class name no zone: they are those of the account's clock, wherever the phone is. Here
// an "account date" is a local date whose day and time read as that clock does. Compare it with its like only.

const MINUTE = 60_000;
// In minutes. Every zone's distance from UTC is a multiple of the step, and no two lie further apart than the gap.
const ZONE_STEP = 15;
const WIDEST_GAP = 26 * 60;
/** In minutes: a slow server, or a phone whose clock is a little off. */
const SLACK = 5;

const NAMES_ITS_ZONE = /(z|[+-]\d\d:?\d\d)$/i;
const isInstant = (time: Date | number | string) => typeof time !== 'string' || NAMES_ITS_ZONE.test(time);

export type AccountZone = {
  /** Absent where the phone's own zone serves, changes of its clocks included. */
  minutesAheadOfUtc?: number;
};

/** Until it is known, the phone's zone stands in. */
export const accountZone = new Watched<AccountZone>({});

let toldOn: string | undefined;

onSessionChange(() => {
  toldOn = undefined;
  accountZone.replace({});
});

/** Clocks are changed before four at night, and a phone travels. */
const dayAndPlace = () =>
  `${accountDate(clock.now() - 4 * 60 * MINUTE).toDateString()}, ${clock.date().getTimezoneOffset()}`;

/** False again each morning, and once the phone has come into another zone. */
export const isAccountZoneKnown = () => toldOn === dayAndPlace();

/**
 * Tells the zone from what the account's clock shows now.
 * Where the server names the phone's own zone, another distance only means that the phone's clock is wrong.
 */
export function setAccountZone(accountTime: string | undefined, now: number, name?: string) {
  const measured = (toDate(`${accountTime}Z`).getTime() - now) / MINUTE;
  const minutesAheadOfUtc = Math.round(measured / ZONE_STEP) * ZONE_STEP;
  const today = new Date(now);
  const aheadOfPhone = minutesAheadOfUtc + today.getTimezoneOffset();
  const isPossible = Math.abs(measured - minutesAheadOfUtc) <= SLACK && Math.abs(aheadOfPhone) <= WIDEST_GAP;
  const isPhoneZone =
    aheadOfPhone === 0 || today.toLocaleDateString('en-US', { timeZoneName: 'long' }).endsWith(`, ${name}`);
  accountZone.replace(isPossible && !isPhoneZone ? { minutesAheadOfUtc } : {});
  toldOn = dayAndPlace();
}

/** What the account's clock shows at that instant. A text without a zone was written by it, and is read as it stands. */
export function accountDate(time: Exclude<DateValue, null | undefined> = clock.now()): Date {
  const date = toDate(time);
  const { minutesAheadOfUtc } = accountZone.getState();
  if (minutesAheadOfUtc === undefined || !isInstant(time)) return date;
  const shown = new Date(date.getTime() + minutesAheadOfUtc * MINUTE);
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

/** What a time of the server's means, also without a zone: by the account's clock, as it was written. */
export function instantOf(time: string | number): Date {
  const shown = toDate(time);
  if (isInstant(time)) return shown;
  const minute = instantAt(shown, shown.getHours() * 60 + shown.getMinutes());
  return new Date(minute + (shown.getTime() % MINUTE));
}

/** Whole seconds from now, negative once the time has passed. Nothing when it cannot be read. */
export function secondsUntil(time: string | number | null | undefined): number | undefined {
  const instant = isPresent(time) ? instantOf(time).getTime() : Number.NaN;
  return Number.isNaN(instant) ? undefined : Math.trunc((instant - clock.now()) / 1000);
}

/** The instant at which the account's clock, or that of `zone`, shows so many minutes after that day's midnight. */
export function instantAt(day: Date, minute: number, zone: AccountZone = accountZone.getState()): number {
  const [year, month, date] = [day.getFullYear(), day.getMonth(), day.getDate()];
  const { minutesAheadOfUtc } = zone;
  return minutesAheadOfUtc === undefined
    ? new Date(year, month, date, 0, minute).getTime()
    : Date.UTC(year, month, date, 0, minute - minutesAheadOfUtc);
}
