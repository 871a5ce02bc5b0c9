import { escapeRegExp } from '@/services/textFormats';
import type { InvitedStudent, SessionEvent } from '../records';
import type { InvitedGroup } from './api';

export type Invitee = InvitedGroup | (InvitedStudent & { hideDelete?: boolean });

export const isGroup = (invitee: Invitee): invitee is InvitedGroup => invitee.type === 'batch';

export const idsOf = (invitees: Invitee[]) => ({
  attendeeIds: invitees.flatMap((invitee) => (isGroup(invitee) ? [] : invitee.attendeeId)),
  batchIds: invitees.filter(isGroup).map(({ batchId }) => batchId),
});

export const identityOf = (invitee: Invitee) =>
  isGroup(invitee) ? `group ${invitee.batchId}` : `student ${invitee.attendeeId}`;

/** The groups first. A group is known only through its members. */
export function inviteesOf({ batchAttendees = {}, attendeeList = [] }: SessionEvent): Invitee[] {
  const groups = Object.entries(batchAttendees).flatMap(([batchName, members]): InvitedGroup[] => {
    const { batchId, courseName, colour } = members[0] ?? {};
    if (batchId === undefined) return [];
    return [{ type: 'batch', batchId, batchName, courseName, batchColour: colour, attendeeList: members }];
  });
  return [...groups, ...attendeeList];
}

/** Takes the last row of that student or group out, and puts the `replacement` in its place. */
export function without(invitees: Invitee[], removed: Invitee, replacement: Invitee[] = []) {
  const place = invitees.map(identityOf).lastIndexOf(identityOf(removed));
  return place < 0 ? invitees : [...invitees.slice(0, place), ...replacement, ...invitees.slice(place + 1)];
}

type Member = { name: string | undefined; isClosed?: boolean; student?: InvitedStudent };

export function membersOf({ attendeeList, students }: InvitedGroup): Member[] {
  if (attendeeList?.length) return attendeeList.map((student) => ({ name: student.attendeeName, student }));
  return (students ? students.split(',') : []).map((written) => {
    const [name = '', ...tag] = written.split('Closed Account');
    return { name: name.trim(), isClosed: tag.length > 0 };
  });
}

/** A name in runs, of which every second one, from the second on, is the searched text. */
export const runsOf = (name: string, searched: string) =>
  searched ? name.split(new RegExp(`(${escapeRegExp(searched)})`, 'i')) : [name];
