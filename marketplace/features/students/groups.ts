import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import type { Params } from '../../core/params';
import {
  addGroup,
  courseOf,
  courses,
  enrolledStudents,
  groups,
  membersOf,
  type Owner,
  removeGroup,
  type Student,
} from '../../tables';
import type { World } from '../../world/world';
import { unreadCountOfGroup } from '../chat';

const NOT_OF_THE_COURSE = { success: false, message: 'Please choose students of this course.' };

export const studentGroups: Feature = {
  endpoints: handlers({
    GET_ALL_GROUPS: signedIn(({ world, account, params }) => {
      const batchList = groups
        .of(world, account)
        .filter(({ name }) => holds(name, params.text('batchName')))
        .map((group) => ({
          id: group.id,
          batchName: group.name,
          batchColour: group.colour,
          studentNames: membersOf(world, group).map(({ person }) => person.name),
        }));
      return { batchCount: batchList.length, batchList };
    }),

    GET_ALL_COURSE_OF_TUTUR: signedIn(({ world, account }) =>
      courses.of(world, account).map(({ id, name }) => ({ id, courseName: name })),
    ),

    GET_ALL_STUDENT_OF_TUTUR: signedIn(({ world, account, params }) =>
      candidatesOf(world, account, params.number('courseId'))
        .filter(
          ({ groupId, person }) =>
            groupId !== params.number('batchId') && holds(person.name, params.text('name')),
        )
        .map(candidateItemOf),
    ),

    GET_GROUP_DETAILS: signedIn(({ world, account, params }) => {
      const group = groups.own(world, account, params.number('batchId'));
      const members = membersOf(world, group);
      return {
        groupId: group.id,
        groupName: group.name,
        topic: courseOf(world, group).name,
        groupColour: group.colour,
        studentCount: members.length,
        courseId: group.courseId,
        unreadMessageCount: unreadCountOfGroup(world, group),
        attendeeList: members.map((member) => ({
          ...candidateItemOf(member),
          name: member.person.name,
          isStudentDeletedOrClosed: member.isAccountClosed,
        })),
      };
    }),

    CREATE_GROUP: signedIn(({ world, account, params }) => {
      const { id: courseId, memberId } = courses.own(world, account, params.number('courseId'));
      const message = refusalOfGroupName(world, { memberId, courseId }, params.text('newBatchName'));
      if (message) return { success: false, message };
      const members = namedAmong(candidatesOf(world, account, courseId), params);
      if (!members) return NOT_OF_THE_COURSE;
      const name = params.text('newBatchName');
      return { success: true, groupId: addGroup(world, account, { name, courseId }, members).id };
    }),

    RENAME_GROUP_NAME: signedIn(({ world, account, params }) => {
      const group = groups.own(world, account, params.number('batchId'));
      const message = refusalOfGroupName(world, group, params.text('newBatchName'));
      if (message) return { success: false, message };
      group.name = params.text('newBatchName');
      return { success: true };
    }),

    ADD_STUDENTS_TO_GROUP: signedIn(({ world, account, params }) => {
      const group = groups.own(world, account, params.number('batchId'));
      const added = namedAmong(candidatesOf(world, account, group.courseId), params);
      if (!added) return NOT_OF_THE_COURSE;
      for (const student of added) student.groupId = group.id;
      return { success: true };
    }),

    REMOVE_STUDENTS_FROM_GROUP: signedIn(({ world, account, params }) => {
      const removed = namedAmong(
        membersOf(world, groups.own(world, account, params.number('batchId'))),
        params,
      );
      if (!removed) return { success: false, message: 'Please choose students of this group.' };
      for (const student of removed) student.groupId = null;
      return { success: true };
    }),

    DELETE_GROUP: signedIn(({ world, account, params }) => {
      removeGroup(world, groups.own(world, account, params.number('batchId')));
      return { success: true };
    }),
  }),
};

/** For a group, or whatever else is of its course: another course may have a group of that name. */
export function refusalOfGroupName(world: World, named: Owner & { courseId: number }, name: string) {
  if (!name.trim()) return 'Please enter a group name.';
  const isTaken = groups
    .of(world, named)
    .some((other) => other !== named && other.courseId === named.courseId && other.name === name);
  return isTaken ? 'A group with this name already exists.' : undefined;
}

const holds = (name: string, typed: string) => name.toLowerCase().includes(typed.toLowerCase());

const candidatesOf = (world: World, owner: Owner, courseId: number | undefined) =>
  enrolledStudents(world, owner).filter(
    (student) => student.courseId === courseId && !student.isArchived && !student.isAccountClosed,
  );

const candidateItemOf = ({ id, person }: Student) => ({
  id,
  studentName: person.name,
  imageUrl: person.imageUrl,
});

/** The request's `attendees`; absent when it names nobody, or anyone else. */
function namedAmong(allowed: Student[], params: Params) {
  const ids = new Set([params.json<unknown[]>('attendees') ?? []].flat().map(Number));
  const named = allowed.filter(({ id }) => ids.has(id));
  return named.length > 0 && named.length === ids.size ? named : undefined;
}
