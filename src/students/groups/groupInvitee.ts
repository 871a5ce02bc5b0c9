import type { GroupDetailsReply } from './api';

/** The class form splits `students` at the commas, and knows a closed account by these very words. */
export function groupInviteeOf(group: GroupDetailsReply) {
  const names = (group.attendeeList ?? []).map(
    ({ studentName = '', isStudentDeletedOrClosed }) =>
      studentName + (isStudentDeletedOrClosed ? 'Closed Account' : ''),
  );
  return {
    type: 'batch' as const,
    batchId: group.groupId,
    batchName: group.groupName,
    courseName: group.topic,
    batchColour: group.groupColour,
    studentCount: group.studentCount,
    students: names.join(','),
  };
}
