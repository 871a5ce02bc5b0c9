import { type Feature, HttpError, type PageAction, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { addSession, atHour, type ClassSession, courseFor, daysLater, formatTime } from '../../tables';
import { finishStep } from '../sign-up/steps';
import { bookedTrainingOf, bookings, trainee, trainingStatusOf } from './bookings';

export const TRAINING_COURSE_ID = 59_001;
const TRAINING = { topicId: 399, topicName: 'Tutor Partner Training' };

export const partnerTraining: Feature = {
  endpoints: handlers({
    GET_TRAINING_DETAILS: signedIn(({ world, account }) => {
      const booked = bookedTrainingOf(world, account);
      const trainingStatus = { name: trainingStatusOf(world, account) };
      if (!booked) return { trainingStatus };
      return {
        trainingStatus,
        startTime: new Date(booked.startsAt).toISOString(),
        classLink: `${world.origin}/live/${keyOf(booked)}`,
      };
    }),

    LIVE_CLASS_CHKEY: signedIn(({ world, account, params }) => {
      const booked = bookedTrainingOf(world, account);
      if (!booked || keyOf(booked) !== params.text('key')) throw new HttpError(404, 'No class has this key');
      return { liveClassId: booked.liveClassId };
    }),

    SKIP_TRAINING: signedIn(({ world, account }) => finishStep(world, account, 'CALENDLY_SCREEN')),
  }),

  pageActions: [booking('Book tomorrow at 11 am', 11), booking('Book tomorrow at 5 pm', 17)],
};

const keyOf = ({ liveClassId }: ClassSession) => `class-${liveClassId}`;

function booking(label: string, hour: number): PageAction {
  return {
    label,
    isOffered: ({ path, params }) =>
      path === '/course2/newTutorPartnerTraining' && params.number('courseId') === TRAINING_COURSE_ID,
    leadsTo: '/register/providerDashboard',
    run: ({ world, account }) => {
      const trainer = world.accounts.named('admin');
      const startsAt = atHour(account, daysLater(account, world.clock.now(), 1), hour);
      const courseId = courseFor(world, trainer, TRAINING).id;
      const session = bookedTrainingOf(world, account) ?? addSession(world, trainer, { courseId, startsAt });
      bookings(world).set(account, Object.assign(session, { startsAt }));
      trainee(account).trainingTimings = formatTime(account, startsAt, 'DD MMM YYYY, hh:mm A');
      finishStep(world, account, 'CALENDLY_SCREEN');
      return 'Your training is booked.';
    },
  };
}
