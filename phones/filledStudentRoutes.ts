import type { Doors } from '../e2e/harness/doors';
import { tables } from './tables';

export function filledStudentRoutes(marketplace: Doors, account: string) {
  const world = marketplace.state();
  const [group] = tables.groups.of(world, world.accounts.named(account));
  const student = { enquiryItem: { attendeeId: group && tables.membersOf(world, group)[0]?.id } };
  return {
    EditStudentPage: student,
    GroupAddStudent: { group: { groupId: group?.id, courseId: group?.courseId } },
    GroupDetails: { batchId: group?.id },
    LiveStudentView: student,
  };
}
