import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import type { Params } from '../../core/params';
import {
  courseOf,
  courses,
  enrolledStudents,
  formatTime,
  groups,
  hoursOf,
  pendingRequestOf,
  type Student,
} from '../../tables';
import type { Account } from '../../world/accounts';
import type { World } from '../../world/world';
import { unreadCountOf } from '../chat';
import { courseHoursOf, phoneOf } from './standing';

type Filter = { status?: string; courseIds?: unknown[]; batchIds?: unknown[] };

const MOST_REMINDERS = 3;
const HIRED_STATUS = { WAITING: 'Waiting', CONFIRMED: 'Hired', DECLINED: 'Declined' };

const STATUS_TESTS: Record<string, ((world: World, student: Student) => boolean) | undefined> = {
  PENDING_CLASSES: (world, student) => hoursOf(world, student).left > 0,
  COMPLETED_CLASSES: (world, student) => courseHoursOf(world, student).hasNoneLeft,
  PAYMENT_DUE: (world, student) => nextDueOf(world, student) !== undefined,
};

export const studentList: Feature = {
  endpoints: handlers({
    STUDENT_LIST: signedIn(({ world, account, params }) => {
      const { status = '', courseIds, batchIds } = params.json<Filter>('filter') ?? {};
      const typed = params.text('searchText').toLowerCase();
      const found = enrolledStudents(world, account).filter(
        (student) =>
          student.isArchived === (status === 'ARCHIVED') &&
          isAmong(student.courseId, courseIds) &&
          isAmong(student.groupId, batchIds) &&
          // By the number as it is shown: a search must not give a masked one away.
          [student.person.name, phoneOf(account, student)].some((text) =>
            text.toLowerCase().includes(typed),
          ) &&
          (STATUS_TESTS[status]?.(world, student) ?? true),
      );
      const dataList = pageOf(found, params).map((student) => studentItemOf(world, account, student));
      return { data: { dataList, total: found.length } };
    }),

    GET_ARCHIVE_ATTENDEE_LIST: signedIn(({ world, account, params }) => {
      const archived = enrolledStudents(world, account).filter(({ isArchived }) => isArchived);
      return { dataList: pageOf(archived, params).map((student) => identityOf(world, student)) };
    }),

    FETCH_COURSES_FILTER: signedIn(({ world, account }) =>
      courses.of(world, account).map(({ id, name }) => ({ id, label: name })),
    ),

    SEND_HIRED_REMAINDER: signedIn(({ world, account, params }) => {
      const enquiryId = params.number('enquiryId', 0);
      const student = enrolledStudents(world, account).find(({ enquiry }) => enquiry?.enqId === enquiryId);
      if (!student || !mayBeReminded(student)) return { success: false, message: 'No reminder can be sent.' };
      student.remindersSent += 1;
      return { success: true, totalReminders: student.remindersSent };
    }),
  }),
};

const isAmong = (id: number | null, chosen: unknown[] | undefined) =>
  !Array.isArray(chosen) || chosen.length === 0 || chosen.some((each) => Number(each) === id);

const mayBeReminded = ({ confirmation, remindersSent }: Student) =>
  confirmation === 'WAITING' && remindersSent < MOST_REMINDERS;

const nextDueOf = (world: World, student: Student) =>
  pendingRequestOf(world, student)?.instalments.find(({ payment }) => !payment)?.dueAt;

function pageOf(found: Student[], params: Params) {
  const offset = params.number('OFFSET', 0);
  return found.slice(offset, offset + params.number('MAX', 20));
}

function identityOf(world: World, student: Student) {
  const { enquiry, confirmation } = student;
  return {
    attendeeId: student.id,
    enquiryId: enquiry?.enqId,
    name: student.person.name,
    platformTag: enquiry ? 'Brivolo' : null,
    category: courseOf(world, student).name,
    location: student.locality,
    customStudentId: student.rollNumber || null,
    batchName: groups.find(world, student, student.groupId)?.name ?? null,
    hiredStatus: confirmation && HIRED_STATUS[confirmation],
  };
}

function studentItemOf(world: World, account: Account, student: Student) {
  const { person, hasJoined, remindersSent } = student;
  const identity = identityOf(world, student);
  const hours = courseHoursOf(world, student);
  const dueAt = nextDueOf(world, student);
  return {
    ...identity,
    courseName: identity.category,
    imageUrl: person.imageUrl,
    relation: student.relation,
    accountHolderName: student.accountHolderName,
    isStudentDeletedOrClosed: student.isAccountClosed,
    courseBatchColour: groups.find(world, student, student.groupId)?.colour,
    isToShowSmsReminder: mayBeReminded(student),
    reminderStatus:
      student.confirmation === 'WAITING' && remindersSent > 0 ? `${remindersSent} Reminder sent` : null,
    verificationPending: !hasJoined,
    studentMemberId: hasJoined ? person.seekerMemberId : null,
    totalClasses: hours.paid,
    completedClassses: hours.completed,
    zeroPaidHours: hours.hasNoneLeft,
    nextPaymentDue: dueAt === undefined ? null : formatTime(account, dueAt, 'YYYY-MM-DD'),
    isArchived: student.isArchived,
    phoneNumber: student.isAccountClosed ? null : phoneOf(account, student),
    unreadMessageCount: unreadCountOf(world, student.enquiry),
  };
}
