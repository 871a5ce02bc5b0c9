import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { courseOf, enrolledStudents, type Group, groups, hoursOf, membersOf, sumOf } from '../../tables';
import type { World } from '../../world/world';
import { inviteeOnWire } from './wire';

export const inviteeSearch: Feature = {
  endpoints: handlers({
    GET_ATTENDEE_URL: signedIn(({ world, account, params }) =>
      enrolledStudents(world, account)
        .filter(({ isArchived, person }) => !isArchived && contains(person.name, params.text('searchText')))
        .map((student) => inviteeOnWire(world, account, student)),
    ),

    FETCH_BATCH_CLASS: signedIn(({ world, account, params }) =>
      groups
        .of(world, account)
        .filter(
          (group) => contains(group.name, params.text('searchText')) && membersOf(world, group).length > 0,
        )
        .map((group) => groupOnWire(world, group)),
    ),

    GET_GROUP_STUDENTS: signedIn(({ world, account, params }) => {
      const members = membersOf(world, groups.own(world, account, params.number('batchId')));
      return {
        maplist: members.map((student) => inviteeOnWire(world, account, student)),
        attendeeIds: members.map(({ id }) => id),
      };
    }),
  }),
};

const contains = (name: string, searched: string) => name.toLowerCase().includes(searched.toLowerCase());

function groupOnWire(world: World, group: Group) {
  const members = membersOf(world, group);
  const hours = members.map((member) => hoursOf(world, member));
  return {
    type: 'batch' as const,
    batchId: group.id,
    batchName: group.name,
    batchColour: group.colour,
    courseName: courseOf(world, group).name,
    studentCount: members.length,
    students: members
      .map(({ person, isAccountClosed }) => `${person.name}${isAccountClosed ? 'Closed Account' : ''}`)
      .join(','),
    totalHours: sumOf(hours, ({ bought }) => bought),
    completedHours: sumOf(hours, ({ used }) => used),
    completedHoursFree: sumOf(hours, ({ free }) => free),
  };
}
