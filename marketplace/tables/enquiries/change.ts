import type { World } from '../../world/world';
import { clearAttendance, markAttendance } from '../attendance';
import { bookDemo, leaveSharedDemo } from '../demos';
import { sendPush } from '../devices';
import { requestFee } from '../fees';
import { studentFor } from '../students';
import type { DemoState, Enquiry, Person } from './enquiry';

/** An enquiry as seeds and doors describe it. */
export type EnquiryFields = Partial<Omit<Enquiry, 'student' | 'demo'>> & {
  student?: Partial<Person>;
  demo?: { state: DemoState; at: number; isAccepted: boolean } | null;
};

/** Also makes the student, the class and the fee request that the fields speak of. */
export function changeEnquiry(world: World, enquiry: Enquiry, { student, demo, ...fields }: EnquiryFields) {
  Object.assign(enquiry.student, student);
  Object.assign(enquiry, fields);
  if (fields.status === 'HIRED') studentFor(world, enquiry).confirmation = 'WAITING';
  if (fields.paymentRequestedAt) {
    const fee = { pricing: 'PER_MONTH', hours: 12, amount: 4000 } as const;
    requestFee(world, studentFor(world, enquiry), { ...fee, createdAt: fields.paymentRequestedAt });
  }
  if (demo === null) leaveSharedDemo(enquiry);
  if (demo === null && enquiry.demo) {
    enquiry.demo.isCancelled = true;
    enquiry.demo = null;
  }
  if (demo) {
    const session = bookDemo(world, enquiry, { startsAt: demo.at, isAccepted: demo.isAccepted });
    if (demo.state === 'DEMO_SCHEDULED' && world.hasStarted) pushBooking(world, enquiry);
    if (demo.state === 'DEMO_CANCELLED') clearAttendance(session, false);
    if (demo.state === 'DEMO_ATTENDED') markAttendance(world, session, session.studentIds);
    if (demo.state === 'DEMO_ABSENT') markAttendance(world, session, []);
  }
  return enquiry;
}

function pushBooking(world: World, { enqId, memberId, student, topic }: Enquiry) {
  sendPush(world, memberId, {
    title: 'Demo booked',
    body: `${student.name} has booked a demo for ${topic.topicName}.`,
    messageType: 'TRIAL_CLASS_BOOKED',
    id: String(enqId),
  });
}
