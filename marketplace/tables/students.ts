import { avatarColorOf } from '@/services/constants/EnquiryConstants';
import { HOME_COUNTRY_ID } from '../world/accounts';
import type { World } from '../world/world';
import { type Enquiry, moveToHired, type Person } from './enquiries/enquiry';
import { defineRows, type Owner, type Row } from './rows';

interface Course extends Row {
  topicId: number;
  name: string;
}

/** One person in one course of one provider. Its id travels as `attendeeId`. */
export interface Student extends Row {
  /** The very record that the enquiry and the chat hold. */
  person: Person;
  /** Null for a student whom the provider added. */
  enquiry: Enquiry | null;
  courseId: number;
  groupId: number | null;
  email: string;
  countryId: number;
  classLocation: 'ONLINE' | 'STUDENT_HOME' | 'MY_HOME';
  locality: string;
  /** "MYSELF", or what the student is to the holder of the account. */
  relation: string;
  accountHolderName: string;
  rollNumber: string;
  since: number;
  /** Until the invitation is accepted, no reply may carry the person's member id. */
  hasJoined: boolean;
  invitedAt: number | null;
  /** What the student said to the provider's claim to have been hired; null when nobody asked. */
  confirmation: 'WAITING' | 'CONFIRMED' | 'DECLINED' | null;
  remindersSent: number;
  hasUnlimitedMembership: boolean;
  isAccountClosed: boolean;
  isArchived: boolean;
  /** The marketplace refuses to archive this one. */
  refusesArchive: boolean;
}

export const courses = defineRows<Course>('course', 60_001);
/** Holds those who have only had a demo or a fee request, too: see `enrolledStudents`. */
export const students = defineRows<Student>('attendee', 400_001);

/** The provider's course in a topic, which is made when there is none yet. */
export function courseFor(world: World, owner: Owner, { topicId, topicName }: Enquiry['topic']): Course {
  const course = courses.of(world, owner).find((candidate) => candidate.topicId === topicId);
  return course ?? courses.add(world, owner, { topicId, name: topicName });
}

export const courseOf = (world: World, row: Owner & { courseId: number }) =>
  courses.own(world, row, row.courseId);

export const isEnrolled = ({ enquiry }: Student) => enquiry === null || enquiry.status === 'HIRED';

/** All whom the enquirer's member id stands for: a parent's children, and each of their courses. */
export const studentsBehind = (world: World, enquiry: Enquiry) =>
  students
    .of(world, enquiry)
    .filter(({ person }) => person.seekerMemberId === enquiry.student.seekerMemberId);

/** Those whom the provider calls students, archived ones too; the newest first. */
export const enrolledStudents = (world: World, owner: Owner) =>
  students
    .of(world, owner)
    .filter(isEnrolled)
    .sort((one, other) => other.since - one.since);

export type StudentFields = Partial<Omit<Student, keyof Row | 'person'>>;
type NewStudent = StudentFields & { courseId: number };

/** A student from outside the marketplace: invited, and not joined yet. */
export function addStudent(
  world: World,
  owner: Owner,
  { name, phone, ...fields }: NewStudent & { name: string; phone?: string },
): Student {
  const seekerMemberId = world.nextId('student', 200_001);
  const person = {
    seekerMemberId,
    name,
    imageUrl: avatarColorOf(seekerMemberId),
    phone: phone ?? String(9_845_000_000 + seekerMemberId),
  };
  return addPerson(world, owner, person, { invitedAt: world.clock.now(), ...fields });
}

/** The student behind an enquiry, who is made with its first demo or fee request, or when it is converted. */
export function studentFor(world: World, enquiry: Enquiry): Student {
  const student =
    students.find(world, enquiry, enquiry.attendeeId) ??
    addPerson(world, enquiry, enquiry.student, {
      enquiry,
      courseId: courseFor(world, enquiry, enquiry.topic).id,
      classLocation: CLASS_LOCATIONS[enquiry.classLocPref] ?? 'MY_HOME',
      locality: `${enquiry.locality.localityName}, ${enquiry.locality.city}`,
      since: enquiry.createdAt,
      hasJoined: true,
    });
  enquiry.attendeeId = student.id;
  return student;
}

export function convertToStudent(world: World, enquiry: Enquiry): Student {
  const student = studentFor(world, enquiry);
  if (!isEnrolled(student)) student.since = world.clock.now();
  student.confirmation = 'WAITING';
  moveToHired(enquiry);
  return student;
}

const CLASS_LOCATIONS: Record<string, Student['classLocation']> = { ONLINE: 'ONLINE', HOME: 'STUDENT_HOME' };

function addPerson(world: World, owner: Owner, person: Person, fields: NewStudent): Student {
  return students.add(world, owner, {
    person,
    enquiry: null,
    groupId: null,
    email: `student${person.seekerMemberId}@mail.example`,
    countryId: HOME_COUNTRY_ID,
    classLocation: 'ONLINE',
    locality: '',
    relation: 'MYSELF',
    accountHolderName: person.name,
    rollNumber: '',
    since: world.clock.now(),
    hasJoined: false,
    invitedAt: null,
    confirmation: null,
    remindersSent: 0,
    hasUnlimitedMembership: false,
    isAccountClosed: false,
    isArchived: false,
    refusesArchive: false,
    ...fields,
  });
}
