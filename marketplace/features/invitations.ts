import { type Feature, signedIn } from '../core/feature';
import { attendeeIdOf } from './chat';
import { enquiriesOf } from './enquiries';

export const invitations: Feature = {
  endpoints: {
    RESEND_INVITATION: signedIn(({ world, account, params }) => {
      const attendeeId = params.number('attendeeId');
      const isOwnStudent = enquiriesOf(world, account).some(
        (enquiry) => attendeeIdOf(enquiry) === attendeeId,
      );
      return isOwnStudent
        ? { success: true, joinUrl: `${world.origin}/join/${attendeeId}` }
        : { success: false, message: 'This student could not be found.' };
    }),
  },
};
