import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import type { Params } from '../../core/params';
import {
  addGroup,
  addStudent,
  courseFor,
  courseOf,
  courses,
  groups,
  membersOf,
  students,
  TOPICS,
} from '../../tables';
import { type Account, HOME_COUNTRY_ID } from '../../world/accounts';
import { countryWithId } from '../../world/catalogue';
import type { World } from '../../world/world';
import { isMobileNumber } from '../sign-up/formFields';
import { inviteeOnWire, joinUrlOf } from './wire';

const LOCATIONS = ['ONLINE', 'STUDENT_HOME', 'MY_HOME'] as const;

export const newStudents: Feature = {
  endpoints: handlers({
    GET_ALL_COURSE_LIST: signedIn(({ world, account }) => {
      const own = courses.of(world, account);
      const left = TOPICS.filter(({ topic }) => !own.some(({ topicId }) => topicId === topic.topicId));
      return {
        topicsLeft: left.map(({ topic }) => ({ id: topic.topicId, name: topic.topicName, type: 'TOPIC' })),
        courseList: own.map(({ id, name }) => ({ id, courseName: name, type: 'COURSE' })),
      };
    }),

    /** Without an `id`, the groups of all courses. */
    FETCH_BATCH_FILTER: signedIn(({ world, account, params }) => {
      const courseIds = params.json<unknown[]>('id')?.map(Number);
      return groups
        .of(world, account)
        .filter(({ courseId }) => courseIds?.includes(courseId) ?? true)
        .map((group) => ({
          id: group.id,
          batchName: group.name,
          batchColour: group.colour,
          courseName: courseOf(world, group).name,
          studentCount: membersOf(world, group).length,
        }));
    }),

    SAVE_NEW_STUDENT: signedIn(({ world, account, params }) => {
      const errMsg = refusalOf(params);
      const course = errMsg ? undefined : chosenCourse(world, account, params);
      if (!course) return { success: false, errMsg: errMsg ?? 'Please select course' };

      const [phone, email] = [params.text('phone'), params.text('email')];
      // Brothers and sisters have one phone.
      const namesakes = students
        .of(world, account)
        .filter(({ courseId, person }) => courseId === course.id && person.name === params.text('name'));
      if (namesakes.some((other) => other.person.phone === phone || other.email === email)) {
        return { success: false, errMsg: 'This student is already enrolled in this course.' };
      }
      const ofCourse = groups.of(world, account).filter(({ courseId }) => courseId === course.id);
      let group = ofCourse.find(({ id }) => id === params.number('batchId'));
      if (params.has('batchId') && !group)
        return { success: false, errMsg: 'This group is not one of this course.' };
      if (params.flag('newBatch')) {
        const name = params.text('newBatchName');
        if (ofCourse.some((other) => other.name === name)) {
          return { success: false, errMsg: 'A group with this name already exists.' };
        }
        group = addGroup(world, account, { name, courseId: course.id });
      }

      const student = addStudent(world, account, {
        name: params.text('name'),
        phone,
        email,
        countryId: countryWithId(params.number('countryId'))?.id ?? account.countryId,
        courseId: course.id,
        groupId: group?.id ?? null,
        classLocation: LOCATIONS.find((code) => code === params.text('classLocation')) ?? 'ONLINE',
      });
      return { success: true, joinUrl: joinUrlOf(world, student), ...inviteeOnWire(world, account, student) };
    }),
  }),
};

/** The course that a request's `topic` names. A topic becomes a course when it is first used. */
export function chosenCourse(world: World, account: Account, params: Params) {
  const { id, type } = params.json<{ id?: number | string; type?: string }>('topic') ?? {};
  if (type !== 'TOPIC') return courses.find(world, account, Number(id));
  const topic = TOPICS.find(({ topic }) => topic.topicId === Number(id))?.topic;
  return topic && courseFor(world, account, topic);
}

function refusalOf(params: Params) {
  if (!params.text('name').trim()) return "Please enter the student's name.";
  if (!isMobileNumber(params.text('phone'), params.number('countryId', HOME_COUNTRY_ID)))
    return 'Please enter valid phone number';
  if (!/^\S+@\S+$/.test(params.text('email'))) return 'Please enter valid student email';
  if (params.number('duration', 0) < 1) return 'Please enter the number of classes as a whole number.';
  if (params.number('amount', 0) < 1) return 'Please enter the fee as a whole number.';
  if (params.flag('newBatch') && !params.text('newBatchName').trim()) return 'Please enter a batch name';
  return undefined;
}
