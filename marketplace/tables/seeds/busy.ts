/*
 * Tops up the account's unarchived students, then walks the following days and takes eight of the
 * added students off the front for each weekday's classes.
 */
import type { Account } from '../../world/accounts';
import { DAY, HOUR } from '../../world/clock';
import type { World } from '../../world/world';
import { addSession } from '../classSessions';
import { enrolledStudents } from '../students';
import { atHour, daysLater, weekdayOf } from '../timeZone';
import { addJoinedStudent } from './students';

const STUDENTS = 5000;
const WEEKS = 20;
const HOURS = [7, 8, 9, 10, 11, 12, 13, 14];

/** Fills the list up to 5,000, and adds eight classes to every weekday from the day after `startedAt`. */
export function seedBusyProvider(world: World, account: Account, startedAt: number) {
  const listed = enrolledStudents(world, account).filter(({ isArchived }) => !isArchived).length;
  // With 12 already listed, 4,988 are added, at positions from 12 on, each joining an hour before
  // the last.
  const added = Array.from({ length: STUDENTS - listed }, (_, index) =>
    addJoinedStudent(world, account, listed + index, index, { since: startedAt - 100 * DAY - index * HOUR }),
  );
  for (let days = 1; days <= WEEKS * 7; days++) {
    const day = daysLater(account, startedAt, days);
    if (['SATURDAY', 'SUNDAY'].includes(weekdayOf(account, day))) continue;
    // `splice` uses up the students, so nobody gets a second class: 100 weekdays take at most 800,
    // and an empty array adds none.
    for (const [place, { id, courseId }] of added.splice(0, HOURS.length).entries()) {
      addSession(world, account, {
        courseId,
        studentIds: [id],
        startsAt: atHour(account, day, HOURS[place]),
      });
    }
  }
}
