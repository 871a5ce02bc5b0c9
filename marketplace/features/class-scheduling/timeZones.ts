import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { formatTime, zoned } from '../../tables';
import type { Account } from '../../world/accounts';

const ZONES = [
  { zone: 'Asia/Kolkata', name: 'India Standard Time', short: 'IST' },
  { zone: 'Asia/Dubai', name: 'Gulf Standard Time', short: 'GST' },
  { zone: 'Asia/Singapore', name: 'Singapore Time', short: 'SGT' },
  { zone: 'Australia/Sydney', name: 'Australian Eastern Time', short: 'AET' },
  { zone: 'Europe/London', name: 'United Kingdom Time', short: 'UK' },
  { zone: 'Europe/Berlin', name: 'Central European Time', short: 'CET' },
  { zone: 'America/New_York', name: 'US Eastern Time', short: 'ET' },
  { zone: 'America/Los_Angeles', name: 'US Pacific Time', short: 'PT' },
  { zone: 'UTC', name: 'Coordinated Universal Time', short: 'UTC' },
];

/** An account starts in this machine's zone, which may be any. */
function zoneOf(account: Account) {
  const zone = zoned(account).timeZone.replace('Calcutta', 'Kolkata');
  return ZONES.find((known) => known.zone === zone) ?? { zone, name: zone, short: zone.split('/').at(-1) };
}

const zonesFor = (account: Account) => [...new Set([...ZONES, zoneOf(account)])];

export const timeZones: Feature = {
  endpoints: handlers({
    GET_CURRENT_TIMEZONE: signedIn(({ world, account }) => ({
      currentTime: formatTime(account, world.clock.now(), 'YYYY-MM-DDTHH:mm:ss'),
      currentTimezone: zoneOf(account).name,
      timeZoneShort: zoneOf(account).short,
    })),

    GET_TIMEZONE_LIST: signedIn(({ account }) => ({
      timeZones: Object.fromEntries(zonesFor(account).map(({ name, zone }) => [name, zone])),
      currentTimezone: zoneOf(account).zone,
    })),

    CHANGE_TIMEZONE: signedIn(({ account, params }) => {
      const chosen = zonesFor(account).find(({ zone }) => zone === params.text('timezone'));
      if (!chosen) return { success: false, errMsg: 'Please select a timezone.' };
      zoned(account).timeZone = chosen.zone;
      return { success: true };
    }),
  }),
};
