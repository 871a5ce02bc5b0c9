import { type Feature, HttpError, type MemberCall, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { acceptanceDeadlineOf, demoStateOf, enquiriesOf, students } from '../../tables';
import { listItemOf } from '../enquiries';

const DEMOS_OF_THE_TRAINING = 3;

export const demoAcceptance: Feature = {
  endpoints: handlers({
    GET_ACCEPT_DEMO_DETAILS: signedIn((call) => {
      const { enquiry, demo } = bookingOf(call);
      if (demoStateOf(enquiry) !== 'DEMO_SCHEDULED') throw new HttpError(404, 'No such demo');
      const { categoryName, location } = listItemOf(enquiry, call.world);
      return {
        name: enquiry.student.name,
        categoryName,
        classLocPref: enquiry.classLocPref,
        location,
        demoTime: new Date(demo.startsAt).toISOString(),
        showAutoAcceptMessage: mayLeaveTraining(call),
      };
    }),

    ACCEPT_DEMO_FROM_ENQUIRY: signedIn((call) => {
      const { enquiry, demo } = bookingOf(call);
      if (demoStateOf(enquiry) !== 'DEMO_SCHEDULED')
        return { success: false, message: 'This demo is no longer scheduled.' };
      if (!demo.isAccepted && call.world.clock.now() > acceptanceDeadlineOf(demo)) {
        return { success: false, message: 'The time to accept this demo has run out.' };
      }
      demo.isAccepted = true;
      if (call.params.flag('turnOffTrainingMode') && mayLeaveTraining(call))
        call.account.isUnderTrainingMode = false;
      return { success: true };
    }),
  }),
};

function bookingOf({ world, account, params }: MemberCall) {
  const { enquiry } = students.own(world, account, params.number('attendeeId'));
  if (!enquiry?.demo) throw new HttpError(404, 'No such demo');
  return { enquiry, demo: enquiry.demo };
}

function mayLeaveTraining({ world, account }: MemberCall) {
  const attended = enquiriesOf(world, account).filter((enquiry) => demoStateOf(enquiry) === 'DEMO_ATTENDED');
  return account.isUnderTrainingMode && attended.length >= DEMOS_OF_THE_TRAINING;
}
