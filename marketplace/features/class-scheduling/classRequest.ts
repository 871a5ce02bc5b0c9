import type { MemberCall } from '../../core/feature';
import { atHour, daysLater, groups, readTime, type Series, students } from '../../tables';
import type { Account } from '../../world/accounts';
import { DAY, MINUTE } from '../../world/clock';
import { chosenCourse } from './newStudents';

const MOST_CLASSES = 100;

/** Why a class cannot be saved, in words for the provider. */
export class Refusal extends Error {}

export function unlessRefused<Reply>(answer: (call: MemberCall) => Reply) {
  return (call: MemberCall) => {
    try {
      return answer(call);
    } catch (error) {
      if (error instanceof Refusal) return { success: false, errMsg: error.message };
      throw error;
    }
  };
}

/** From "DD/MM/YYYY hh:mma", in either case. An end at midnight may be written with the day that it ends. */
export function readSpan(account: Account, start: string, end: string) {
  const [startsAt, written] = [start, end].map((text) =>
    readTime(account, text.toLowerCase(), 'DD/MM/YYYY hh:mma'),
  );
  if (startsAt === undefined || written === undefined) return undefined;
  const endsAt = written === atHour(account, startsAt) ? daysLater(account, written, 1) : written;
  return { startsAt, minutes: (endsAt - startsAt) / MINUTE };
}

/** What a new class and a changed one have in common. */
export function readClass(call: MemberCall) {
  const { world, account, params } = call;
  const timeOf = (edge: string) => `${params.text(`${edge}Date`)} ${params.text(`${edge}Time`)}`;
  const span = readSpan(account, timeOf('start'), timeOf('end'));
  if (!span) throw new Refusal('Please enter a valid date and time.');
  if (span.minutes <= 0) throw new Refusal('The end time must be after the start time.');
  if (span.minutes * MINUTE >= DAY) throw new Refusal('A class must be shorter than a day.');
  if (span.startsAt + span.minutes * MINUTE <= world.clock.now())
    throw new Refusal('A class cannot be scheduled in the past.');

  const idsIn = (key: string) => [...new Set(params.json<unknown[]>(key)?.map(Number))];
  const invitedStudents = idsIn('attendeeIds').map((id) => students.own(world, account, id));
  const invitedGroups = idsIn('batchIds').map((id) => groups.own(world, account, id));
  const open = params.flag('unlimitedClassEnabled')
    ? readOpenPlaces(call, invitedStudents.length)
    : undefined;
  const courseId = open?.courseId ?? [...invitedGroups, ...invitedStudents][0]?.courseId;
  if (courseId === undefined) throw new Refusal('Please add students to this class schedule');
  return {
    ...span,
    courseId,
    studentIds: invitedStudents.map(({ id }) => id),
    groupIds: invitedGroups.map(({ id }) => id),
    seats: open?.seats ?? null,
    description: params.text('description'),
    ...(params.has('classTitle') && { title: params.text('classTitle') }),
  };
}

export function readRule({ account, params }: MemberCall): Pick<Series, 'days' | 'end'> {
  const days = params.json<string[]>('days') ?? [];
  if (days.length === 0) throw new Refusal('Please select the days on which the class repeats.');
  if (params.text('recurrenceOption') === 'END_DATE') {
    const until = readTime(account, params.text('tillDate'), 'DD/MM/YYYY');
    if (until === undefined) throw new Refusal('Please select the day on which the classes end.');
    return { days, end: { until } };
  }
  const count = params.number('numberOfClasses', 0);
  if (count < 1 || count > MOST_CLASSES)
    throw new Refusal(`Please enter a number of classes from 1 to ${MOST_CLASSES}.`);
  return { days, end: { count } };
}

function readOpenPlaces({ world, account, params }: MemberCall, invited: number) {
  if (!account.presentTier) throw new Refusal('Only Premium members can allow any student to join.');
  const words = params.text('classTitle').toLowerCase().match(/\S+/g) ?? [];
  if (words.length < 5 || words.some((word) => words.filter((other) => other === word).length > 2)) {
    throw new Refusal('Please enter a title with a minimum of 5 words, with no more than 2 repetitions.');
  }
  const seats = params.number('maxStudentCountForUnlimitedClass', 0);
  if (seats < Math.max(5, invited)) throw new Refusal('Please increase the total number of students.');
  const course = chosenCourse(world, account, params);
  if (!course) throw new Refusal('Please select category.');
  return { seats, courseId: course.id };
}
