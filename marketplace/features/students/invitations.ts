import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { students } from '../../tables';

export const invitations: Feature = {
  endpoints: handlers({
    RESEND_INVITATION: signedIn(({ world, account, params }) => {
      const student = students.find(world, account, params.number('attendeeId'));
      if (student) student.invitedAt = world.clock.now();
      return student
        ? { success: true, joinUrl: `${world.origin}/join/${student.id}` }
        : { success: false, message: 'This student could not be found.' };
    }),
  }),
};
