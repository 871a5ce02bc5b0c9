import type { Id } from '@/services/navigation/routes';
import { list, record, textOrNumber } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';
import { readAvailabilityMap } from './records/availability';
import { readCalendarEvent } from './records/CalendarEvent';
import { mondayOf, requestDate } from './week/weeks';

export const server = requestsOf({
  GET_CALENDAR_EVENTS: list(readCalendarEvent),
  GET_AVAILABILITY: record({ availabilityData: readAvailabilityMap }),
  GET_ENQUIRY_DETAILS_NEW: record({ data: record({ trialClass: record({ demoTime: textOrNumber }) }) }),
});

export const loadCalendarEvents = (day: Date, lastDay?: Date) =>
  server.post('GET_CALENDAR_EVENTS', {
    startDate: requestDate(day),
    endDate: lastDay && requestDate(lastDay),
  });

export async function loadAvailability(dayOfWeek: Date) {
  const reply = await server.get('GET_AVAILABILITY', { weekStartDate: requestDate(mondayOf(dayOfWeek)) });
  return reply.availabilityData ?? {};
}

/** Nothing without a booked demo. */
export async function loadDemoTime(enquiryId: Id | undefined) {
  const { data } = await server.get('GET_ENQUIRY_DETAILS_NEW', { id: enquiryId });
  return data?.trialClass?.demoTime;
}
