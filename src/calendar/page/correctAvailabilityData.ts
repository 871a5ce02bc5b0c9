import type { AvailabilityMap } from '../records/availability';

/** A "Monday" that follows other days is that of the week after. */
export function correctAvailabilityData(availability: AvailabilityMap): AvailabilityMap {
  const corrected = Object.entries(availability).map(([range, days]) => {
    const monday = days.indexOf('Monday');
    return [range, monday > 0 ? days.filter((_, place) => place !== monday) : days];
  });
  return Object.fromEntries(corrected);
}
