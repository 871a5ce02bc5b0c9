import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { changeEnquiry, courseOf, demoStateOf, isInTouch, students, termsOf } from '../../tables';
import { addMessage } from '../chat';
import { onEnquiry, refuse } from './enquiryPages';
import { headerOf } from './header';

/** Trial links, turning a demo down, and the header of a student who has hired the provider. */
export const followUp: Feature = {
  endpoints: handlers({
    TRIAL_MESSAGE: onEnquiry('needId', ({ world, enquiry }) => {
      if (!isInTouch(enquiry)) return refuse('Please contact the student first.');
      addMessage(world, enquiry, {
        messageInfo: 'Please book a trial class with me. You can choose the slot when you pay.',
      });
      return { success: true };
    }),

    REJECT_DEMO_FROM_ENQUIRY: onEnquiry('enquiryId', ({ world, enquiry }, params) => {
      const reason = params.text('messageBody');
      if (demoStateOf(enquiry) !== 'DEMO_SCHEDULED') return refuse('This demo is no longer scheduled.');
      if (enquiry.isDemoPaid) return refuse('A paid demo cannot be rejected.');
      if (reason === '') return refuse('Please enter reason');
      changeEnquiry(world, enquiry, { demo: null, tag: 'Demo Cancelled' });
      termsOf(world, enquiry).demoCancelReason = reason;
      addMessage(world, enquiry, { messageInfo: reason });
      return { success: true };
    }),

    STUDENT_HEADER_DETAIL: signedIn(({ world, account, params }) => {
      const id = params.number('id');
      // A pressed notification asks by the student's member id.
      const student =
        students.find(world, account, id) ??
        students.of(world, account).find(({ person }) => person.seekerMemberId === id);
      if (!student) return refuse('This student was not found.');
      const { enquiry, person } = student;
      const category = courseOf(world, student).name;
      if (!enquiry) {
        const { name, phone: phoneNumber, imageUrl: seekerImageUrl } = person;
        return {
          success: true,
          data: {
            name,
            phoneNumber,
            seekerImageUrl,
            category,
            attendeeId: student.id,
            location: student.locality,
          },
        };
      }
      const { data, ...reply } = headerOf({ world, account, enquiry });
      const lastWord = { incoming_message: '', outgoing_message: '' };
      return { ...reply, data: { ...data, ...lastWord, category, enquiryId: enquiry.enqId, tag: '' } };
    }),
  }),
};
