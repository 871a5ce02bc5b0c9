import type { Id } from '@/services/navigation/routes';
import { DONE, doneIfAccepted } from '@/services/network/changes';
import { list, record, required, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { safeToRepeat } from '@/services/network/safeToRepeat';

export type PendingAttendanceItem = ValueOf<typeof readPending>;

const readPending = record({
  session_id: required(textOrNumber),
  title: text,
  startTime: textOrNumber,
  endTime: textOrNumber,
  attendees: list(record({ attendeeId: required(textOrNumber), firstName: text, lastName: text })),
});

export const server = requestsOf({
  FETCH_PENDING_ATTENDANCE_DATA: list(readPending),
  MARK_CLASS_ATTENDANCE: serverReply,
  REMOVE_CLASS_ATTENDANCE: serverReply,
});

export const loadPendingAttendance = () => server.get('FETCH_PENDING_ATTENDANCE_DATA');

export const isPending = async (session: Id) =>
  (await loadPendingAttendance()).some(({ session_id }) => session_id === session);

export async function markConducted({ session_id, attendees = [] }: PendingAttendanceItem, absentIds: Id[]) {
  const marks = attendees.map((attendee) => ({
    ...attendee,
    attendee_id: attendee.attendeeId,
    status: !absentIds.includes(attendee.attendeeId),
  }));
  const body = { session: session_id, status: 'Completed', attendees: marks };
  return doneIfAccepted(await server.post('MARK_CLASS_ATTENDANCE', body));
}

export const markNotConducted = async (session: Id) =>
  doneIfAccepted(await server.post('MARK_CLASS_ATTENDANCE', { session, status: 'Delete' }));

export const unsaveAttendance = safeToRepeat(
  async (session: Id) => doneIfAccepted(await server.get('REMOVE_CLASS_ATTENDANCE', { session })),
  async (session) => (await isPending(session)) && DONE,
);
