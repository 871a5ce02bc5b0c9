import type { Account } from '../../world/accounts';
import { DAY } from '../../world/clock';
import type { World } from '../../world/world';
import { FIRST_NAMES, LAST_NAMES, LOCALITIES, nth, TOPICS } from '../enquiries/catalogue';
import { addGroup } from '../groups';
import { addStudent, courseFor, enrolledStudents, type Student, type StudentFields } from '../students';

/** With these the list is longer than one page. */
const ORDINARY_STUDENTS = 12;

export type Cast = ReturnType<typeof seedStudents>;

/** One student of every kind. Returns those to whom fees and classes are given. */
export function seedStudents(world: World, account: Account) {
  const now = world.clock.now();
  const [onCourse, monthly] = enrolledStudents(world, account) as [Student, Student];
  let position = 0;
  const add = (topic: number, fields: StudentFields = {}) =>
    addJoinedStudent(world, account, position, topic, { since: now - (70 + position++) * DAY, ...fields });

  const hourly = add(0, { rollNumber: 'X-01', relation: 'DAUGHTER', accountHolderName: 'Sudha Menon' });
  const members = [hourly, add(0, { rollNumber: 'X-02' }), add(0, { hasUnlimitedMembership: true })];
  const group = addGroup(world, account, { name: 'Board Exam Batch', courseId: hourly.courseId }, members);
  const speaker = add(1);
  const speakers = [speaker, add(1, { isAccountClosed: true })];
  addGroup(world, account, { name: 'Weekend Speakers', courseId: speaker.courseId }, speakers);

  const invited = add(0, { hasJoined: false, since: now - DAY, invitedAt: now - DAY });
  add(1, { hasJoined: false });
  add(2, { refusesArchive: true });
  add(0, { isArchived: true });
  add(1, { isArchived: true });
  const others = Array.from({ length: ORDINARY_STUDENTS }, (_, index) => add(index % 3));
  relate(others.slice(-4) as Relatives);
  return { onCourse, monthly, hourly, group, speaker, invited, others };
}

type Relatives = [Student, Student, Student, Student];

/** A sister and a brother, who share their parent's phone, member id and chat, and one student with two courses. */
function relate([sister, student, studentAgain, brother]: Relatives) {
  const accountHolderName = 'Joseph Fernandes';
  sister.person.name = 'Fatima Fernandes';
  const person = { ...sister.person, name: 'Tarun Fernandes' };
  Object.assign(sister, { accountHolderName, relation: 'DAUGHTER' });
  Object.assign(brother, { accountHolderName, relation: 'SON', person });
  Object.assign(studentAgain, { accountHolderName: student.accountHolderName, person: student.person });
}

/** Names are paired otherwise than those of enquiries, so that a search finds one person. */
export function addJoinedStudent(
  world: World,
  account: Account,
  position: number,
  topic: number,
  fields: StudentFields,
) {
  const { localityName, city } = nth(LOCALITIES, position);
  const student = addStudent(world, account, {
    name: `${nth(FIRST_NAMES, position)} ${nth(LAST_NAMES, position + 11)}`,
    courseId: courseFor(world, account, nth(TOPICS, topic).topic).id,
    locality: `${localityName}, ${city}`,
    classLocation: nth(['ONLINE', 'ONLINE', 'STUDENT_HOME', 'MY_HOME'] as const, position),
    hasJoined: true,
    invitedAt: null,
    ...fields,
  });
  if (position % 3 === 1) {
    student.person.imageUrl = `${world.origin}/assets/app/providerApp/portrait-${(position % 8) + 1}.png`;
  }
  return student;
}
