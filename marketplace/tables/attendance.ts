import type { World } from '../world/world';
import { attendeesOf, type ClassSession, classSessions, roundedHours } from './classSessions';
import { paymentsOfStudent } from './fees';
import { sumOf } from './rows';
import type { Student } from './students';

/** `used` of the `bought` ones are taught; `free` ones were taught without payment. Demos count for nothing. */
export function hoursOf(world: World, student: Student) {
  const bought = sumOf(paymentsOfStudent(world, student), ({ instalment }) => instalment.hours);
  let used = 0;
  let free = 0;
  for (const { kind, isCancelled, attendance, minutes } of classSessions.of(world, student)) {
    if (kind !== 'CLASS' || isCancelled) continue;
    const entry = attendance.find(({ studentId }) => studentId === student.id);
    if (entry?.isPaid) used += roundedHours(minutes);
    else if (entry?.isPresent) free += roundedHours(minutes);
  }
  return { bought, used, free, left: Math.max(0, bought - used) };
}

/**
 * Says that the class took place and who was there. It is a paid class for those present who have the hours
 * left. A student whose presence stays as it was keeps what the class counted as.
 */
export function markAttendance(world: World, session: ClassSession, presentIds: number[]) {
  session.attendance = attendeesOf(world, session).map((student) => {
    const isPresent = presentIds.includes(student.id);
    const earlier = session.attendance.find(({ studentId }) => studentId === student.id);
    if (earlier?.isPresent === isPresent) return earlier;
    return {
      id: earlier?.id ?? world.nextId('attendance', 1_000_001),
      studentId: student.id,
      isPresent,
      minutes: isPresent ? session.minutes : 0,
      isPaid:
        isPresent &&
        session.kind === 'CLASS' &&
        hoursOf(world, student).left >= roundedHours(session.minutes),
      claim: earlier?.claim ?? null,
    };
  });
  session.wasConducted = true;
}

/** Gives the hours back: the class did not take place (false), or nobody has said yet (null). */
export function clearAttendance(session: ClassSession, wasConducted: false | null) {
  session.attendance = [];
  session.wasConducted = wasConducted;
}
