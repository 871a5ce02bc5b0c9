import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { atHour, endOf, formatTime, sessionsBetween } from '../../tables';
import { dayOf } from './days';
import { CLASS_TIME, calendarEventOf, launchUrlOf } from './events';

export const calendar: Feature = {
  endpoints: handlers({
    GET_CALENDAR_EVENTS: signedIn(({ world, account, params }) => {
      const firstDay = dayOf(account, params, 'startDate');
      const lastDay = params.has('endDate') ? dayOf(account, params, 'endDate') : firstDay;
      return sessionsBetween(world, account, firstDay, atHour(account, lastDay, 24)).map((session) =>
        calendarEventOf(world, account, session),
      );
    }),

    GET_LIVE_CLASSES: signedIn(({ world, account }) => {
      const now = world.clock.now();
      const byStart: Record<string, { startTime: string; presenterUrl: string }[]> = {};
      for (const session of sessionsBetween(world, account, atHour(account, now), atHour(account, now, 24))) {
        if (endOf(session) <= now) continue;
        const startTime = formatTime(account, session.startsAt, CLASS_TIME);
        byStart[startTime] = [
          ...(byStart[startTime] ?? []),
          { startTime, presenterUrl: launchUrlOf(world, session) },
        ];
      }
      return byStart;
    }),
  }),
};
