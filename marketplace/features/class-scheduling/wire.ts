import type { SessionEvent } from '@/classes';
import { attendeesOf, type ClassSession, recordingUrlsOf, type Student } from '../../tables';
import type { Account } from '../../world/accounts';
import type { World } from '../../world/world';
import { attendeeItemOf, calendarEventOf } from '../calendar';

export const joinUrlOf = (world: World, student: Student) => `${world.origin}/join/${student.id}`;

/** What describes a demo. */
export function attributesOf(world: World, session: ClassSession) {
  if (session.kind === 'GROUP_DEMO') return ['Online', 'Group demo'];
  const city = attendeesOf(world, session)[0]?.enquiry?.locality.city;
  return session.kind === 'DEMO' ? ['Online', 'One to one', ...(city ? [city] : [])] : [];
}

export const inviteeOnWire = (world: World, account: Account, student: Student) => ({
  ...attendeeItemOf(world, account, student),
  attendeeId: student.id,
  phone: student.person.phone,
});

export function sessionOnWire(world: World, account: Account, session: ClassSession) {
  return {
    ...calendarEventOf(world, account, session),
    duration: session.minutes,
    recordingUrl: recordingUrlsOf(world, session)[0],
    studentsAttended: session.attendance.filter(({ isPresent }) => isPresent).length,
  } as SessionEvent;
}
