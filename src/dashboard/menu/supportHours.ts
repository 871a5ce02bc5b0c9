export type SupportKind = 'support' | 'critical';

const OPENS = 9 * 60 + 30;
const LAST_OPEN_MINUTE = 17 * 60 + 30;

// Both go by the phone's own clock, whatever its time zone.

/** Monday to Friday, 09:30 up to and including 17:30. */
export function isCustomerServiceOnline(now: Date) {
  const minute = now.getHours() * 60 + now.getMinutes();
  return now.getDay() >= 1 && now.getDay() <= 5 && minute >= OPENS && minute <= LAST_OPEN_MINUTE;
}

/** Every day, 08:00 to 21:59. */
export function isCustomerCriticalServiceOnline(now: Date) {
  return now.getHours() >= 8 && now.getHours() <= 21;
}

export const supportHours: Record<SupportKind, (now: Date) => boolean> = {
  support: isCustomerServiceOnline,
  critical: isCustomerCriticalServiceOnline,
};
