import type { CalendarEvent, StudentAttendee } from '@/calendar';
import {
  acceptanceDeadlineOf,
  attendeesOf,
  type ClassSession,
  courseOf,
  endOf,
  formatTime,
  type Group,
  groups,
  hoursOf,
  isEnrolled,
  type Student,
} from '../../tables';
import type { Account } from '../../world/accounts';
import type { World } from '../../world/world';
import { unreadCountOf } from '../chat';

export const CLASS_TIME = 'HH:mm A';
export const CLASS_DATE = 'DD-MM-YYYY';

export const launchUrlOf = (world: World, { liveClassId }: ClassSession) =>
  `${world.origin}/course2/liveClass?id=${liveClassId}`;

export function calendarEventOf(world: World, account: Account, session: ClassSession): CalendarEvent {
  const { kind, seats } = session;
  const course = courseOf(world, session);
  const attendees = attendeesOf(world, session);
  const batches = session.groupIds.flatMap((id) => groups.find(world, account, id) ?? []);
  const itemsIn = (batch: Group | undefined) =>
    attendees
      .filter(({ groupId }) => batches.find(({ id }) => id === groupId) === batch)
      .map((student) => attendeeItemOf(world, account, student, session));
  const attendeeList = itemsIn(undefined);
  const isUnlimited = kind === 'CLASS' && seats !== null;

  return {
    courseSessionId: session.id,
    date: formatTime(account, session.startsAt, CLASS_DATE),
    startTime: formatTime(account, session.startsAt, CLASS_TIME),
    endTime: formatTime(account, endOf(session), CLASS_TIME),
    duration: Math.round((session.minutes / 60) * 100) / 100,
    classDuration: session.minutes,
    classType: kind === 'MASTER_CLASS' ? 'FREE_LIVE_CLASS' : 'LIVE_CLASS',
    categoryName: course.name,
    topicId: course.topicId,
    courseId: course.id,
    classTitle: session.title,
    launchClassUrl: launchUrlOf(world, session),
    trailClass: kind === 'DEMO' || kind === 'GROUP_DEMO',
    isGroupDemoClass: kind === 'GROUP_DEMO',
    goupDemoCategoryName: kind === 'GROUP_DEMO' ? course.name : undefined,
    unlimitedClassEnabled: isUnlimited,
    attendeeCount: attendeeList.length,
    maxAttendeeCount: seats ?? undefined,
    maxStudentCountForUnlimitedClass: isUnlimited ? seats : undefined,
    attendeeList,
    batchAttendees: Object.fromEntries(batches.map((batch) => [batch.name, itemsIn(batch)])),
    studentNamelist: attendees.map(({ person }) => person.name).join(', '),
  };
}

/** With a session, also the student's link to it and whether their demo waits for acceptance. */
export function attendeeItemOf(
  world: World,
  account: Account,
  student: Student,
  session?: ClassSession,
): StudentAttendee {
  const { person, enquiry } = student;
  const hours = hoursOf(world, student);
  const batch = groups.find(world, account, student.groupId);
  const waitingDemo = session && !session.isAccepted ? session : undefined;
  return {
    attendeeId: student.id,
    attendeeName: person.name,
    memberId: student.hasJoined ? person.seekerMemberId : undefined,
    enquiryId: enquiry?.enqId,
    courseName: courseOf(world, student).name,
    imageUrl: person.imageUrl,
    phoneNumber: isEnrolled(student) ? person.phone : undefined,
    relation: student.relation,
    accountHolderName: student.accountHolderName,
    totalHours: hours.bought,
    completedHours: hours.used,
    completedHoursFree: hours.free,
    isUnlimitedPaidStudent: student.hasUnlimitedMembership ? 1 : 0,
    type: isEnrolled(student) ? 'STUDENT' : 'DEMO',
    demo_status: waitingDemo && 'DEMO_YET_TO_BE_ACCEPTED',
    cutoffTime: waitingDemo && formatTime(account, acceptanceDeadlineOf(waitingDemo), 'ddd, D MMM h:mma'),
    attendeeUrl: session && `${world.origin}/joinClass/${session.liveClassId}/${student.id}`,
    unreadMessageCount: unreadCountOf(world, enquiry),
    isStudentDeleted: student.isAccountClosed,
    batchId: batch?.id,
    colour: batch?.colour,
  };
}
