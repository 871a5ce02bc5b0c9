import type { Doors } from '../e2e/harness/doors';

export async function filledClassRoutes(marketplace: Doors, account: string) {
  const start = new Date(2099, 0, 15, 16, 30).getTime();
  const { courseSessionId, studentIds } = await marketplace.door<{
    courseSessionId: number;
    studentIds: number[];
  }>('POST /dev/classes', { account, startsAt: start, title: 'Revision', seats: 10 });
  const event = {
    courseSessionId,
    categoryName: 'Spoken English',
    date: '15-01-2099',
    startTime: '16:30 PM',
    endTime: '17:30 PM',
    duration: 1,
  };
  return {
    ClassHoursDetail: {
      hours: 24,
      completedPaidTaughtHours: 12,
      totalClassesTaken: 20,
      totalStudentsTaught: 5,
    },
    MasterClassView: { event, isPastClass: false },
    NewClassScheduleEditModal: { courseSessionId, startTime: event.startTime },
    NewClassScheduleModal: {
      selectedDate: start,
      eventStart: start,
      eventEnd: start + 3_600_000,
      attendeeItem: { attendeeId: studentIds[0], attendeeName: 'Aarav Sharma' },
      showInviteStudentsBlock: true,
    },
    StudentAddedScreen: { inviteLink: `${marketplace.url}/join/${studentIds[0]}` },
  };
}
