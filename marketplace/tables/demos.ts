import { HOUR } from '../world/clock';
import type { World } from '../world/world';
import { addSession, type ClassSession, classSessions } from './classSessions';
import { demoStateOf, type Enquiry } from './enquiries/enquiry';
import { studentFor } from './students';

type Booking = Pick<ClassSession, 'startsAt'> & Partial<Pick<ClassSession, 'minutes' | 'isAccepted'>>;

/** Moves the enquiry's demo while that is still scheduled, else makes a new one. Takes no coins. */
export function bookDemo(world: World, enquiry: Enquiry, booking: Booking): ClassSession {
  leaveSharedDemo(enquiry);
  if (enquiry.demo && demoStateOf(enquiry) === 'DEMO_SCHEDULED') return Object.assign(enquiry.demo, booking);
  const { id, courseId } = studentFor(world, enquiry);
  enquiry.demo = addSession(world, enquiry, {
    kind: 'DEMO',
    courseId,
    studentIds: [id],
    minutes: 50,
    ...booking,
  });
  return enquiry.demo;
}

/** Until then a demo that the student booked can be accepted. */
export const acceptanceDeadlineOf = ({ startsAt }: ClassSession) => startsAt - 4 * HOUR;

/** Where the student's demo is a place in a class of others, takes them out and leaves that class as it is. */
export function leaveSharedDemo(enquiry: Enquiry) {
  const { demo, attendeeId } = enquiry;
  if (!demo || demoStateOf(enquiry) !== 'DEMO_SCHEDULED') return;
  if (demo.kind === 'DEMO' && demo.studentIds.length <= 1) return;
  demo.studentIds = demo.studentIds.filter((id) => id !== attendeeId);
  enquiry.demo = null;
}

/** Gives the student a place in a class that stands, instead of a demo of their own. */
export function joinAsDemo(world: World, enquiry: Enquiry, session: ClassSession) {
  if (enquiry.demo === session) return;
  leaveSharedDemo(enquiry);
  if (enquiry.demo && demoStateOf(enquiry) === 'DEMO_SCHEDULED') classSessions.remove(world, enquiry.demo);
  session.studentIds = [...new Set([...session.studentIds, studentFor(world, enquiry).id])];
  enquiry.demo = session;
}
