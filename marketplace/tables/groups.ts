import type { World } from '../world/world';
import { nth } from './enquiries/catalogue';
import { defineRows, type Owner, type Row } from './rows';
import { type Student, students } from './students';

/** Its id travels as `batchId`. A student is in one group at most: the one that `student.groupId` names. */
export interface Group extends Row {
  name: string;
  courseId: number;
  colour: string;
}

const COLOURS = ['#5c6bc0', '#00897b', '#d81b60', '#ef6c00', '#8e24aa', '#0277bd'];

export const groups = defineRows<Group>('group', 65_001);

export function addGroup(
  world: World,
  owner: Owner,
  fields: Pick<Group, 'name' | 'courseId'>,
  members: Student[] = [],
): Group {
  const colour = nth(COLOURS, groups.of(world, owner).length);
  const group = groups.add(world, owner, { ...fields, colour });
  for (const member of members) member.groupId = group.id;
  return group;
}

/** Without the archived ones, who are back in it when they are restored. */
export const membersOf = (world: World, group: Group) =>
  students.of(world, group).filter(({ groupId, isArchived }) => groupId === group.id && !isArchived);
