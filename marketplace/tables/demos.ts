import { demoStateOf, type Enquiry } from '../features/enquiries/enquiry';
import { HOUR } from '../world/clock';
import type { World } from '../world/world';
import { addSession, type ClassSession } from './classSessions';
import { studentFor } from './students';

type Booking = Pick<ClassSession, 'startsAt'> & Partial<Pick<ClassSession, 'minutes' | 'isAccepted'>>;

/** Moves the enquiry's demo while that is still scheduled, else makes a new one. Takes no coins. */
export function bookDemo(world: World, enquiry: Enquiry, booking: Booking): ClassSession {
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
