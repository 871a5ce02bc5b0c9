import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  addSeries,
  addSession,
  type ClassSession,
  classSeries,
  classSessions,
  courseOf,
  formatTime,
  roundedHours,
} from '../../tables';
import type { Account } from '../../world/accounts';
import type { World } from '../../world/world';
import { launchUrlOf } from '../calendar';
import { Refusal, readClass, readRule, readSpan, unlessRefused } from './classRequest';
import { classesOfSeries, hasMeeting, isToBeHeld, NO_DAY_FITS, reschedule } from './rescheduling';
import { attributesOf, sessionOnWire } from './wire';

export const scheduling: Feature = {
  endpoints: handlers({
    GET_ROUNDED_HOURS_DATA: signedIn(({ account, params }) => {
      const span = readSpan(account, params.text('startTime'), params.text('endTime'));
      return { hours: roundedHours(Math.max(0, span?.minutes ?? 0)) };
    }),

    SAVE_BULK_CLASSES: signedIn(
      unlessRefused((call) => {
        const { world, account, params } = call;
        const fields = readClass(call);
        const made = params.flag('isRecursive')
          ? addSeries(world, account, readRule(call), fields)
          : [addSession(world, account, fields)];
        if (made.length === 0) throw new Refusal(NO_DAY_FITS);
        const classesTimings = made.map(({ id, startsAt }) => ({
          sessionId: id,
          startTime: formatTime(account, startsAt, 'hh:mma'),
        }));
        return { success: true, data: { classesTimings } };
      }),
    ),

    GET_CLASS_DETAILS: signedIn(({ world, account, params }) => {
      const session = classSessions.own(world, account, params.number('courseSessionId'));
      const event = sessionOnWire(world, account, session);
      const course = courseOf(world, session);
      const isUnlimited = Boolean(event.unlimitedClassEnabled);
      return {
        ...(!session.isCancelled && { [event.startTime]: [event] }),
        classUrl: launchUrlOf(world, session),
        courseLink: `${world.origin}/class/${session.id}`,
        classTitle: session.title,
        description: session.description,
        hours: roundedHours(session.minutes),
        unlimitedClassEnabled: isUnlimited,
        maxStudentCountForUnlimitedClass: isUnlimited ? session.seats : null,
        unlimitedSubCategory: isUnlimited ? `COURSE_${course.id}_${course.name}` : 'null_null_null',
        sessionAttributeString: attributesOf(world, session),
        isZoomMeetingIdAssociated: hasMeeting(world, session),
        ...seriesOnWire(world, account, session),
      };
    }),

    RESCHEDULE_BULK_CLASS: signedIn(
      unlessRefused((call) => {
        reschedule(call);
        return { success: true };
      }),
    ),
  }),
};

function seriesOnWire(world: World, account: Account, session: ClassSession) {
  const series = classSeries.find(world, account, session.seriesId);
  if (!series) return { recurringCourseSession: null };
  const all = classesOfSeries(world, session);
  const left = all.filter((each) => isToBeHeld(world, each));
  const lastDay = 'until' in series.end ? series.end.until : (all.at(-1) ?? session).startsAt;
  return {
    recurringCourseSession: {
      days: series.days,
      recurrenceOption: 'count' in series.end ? 'NUMBER_OF_CLASSES' : 'END_DATE',
      numberOfClasses: all.length,
      tillDate: formatTime(account, lastDay, 'DD/MM/YYYY'),
      isRecursive: true,
      startTime: formatTime(account, (all[0] ?? session).startsAt, 'YYYY-MM-DDTHH:mm:ss'),
    },
    totalNonConductingClasses: left.length,
    followingClassesCount: left.filter(({ startsAt }) => startsAt > session.startsAt).length,
  };
}
