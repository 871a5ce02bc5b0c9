import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { atHour, sessionsBetween } from '../../tables';
import { dayOf } from './days';
import { calendarEventOf } from './events';

export const calendar: Feature = {
  endpoints: handlers({
    GET_CALENDAR_EVENTS: signedIn(({ world, account, params }) => {
      const firstDay = dayOf(account, params, 'startDate');
      const lastDay = params.has('endDate') ? dayOf(account, params, 'endDate') : firstDay;
      return sessionsBetween(world, account, firstDay, atHour(account, lastDay, 24)).map((session) =>
        calendarEventOf(world, account, session),
      );
    }),
  }),
};
