import { type Account, defineAccountFields } from '../world/accounts';
import { DAY } from '../world/clock';
import type { World } from '../world/world';
import type { ClassSession } from './classSessions';
import { defineRows, type Owner, type Row } from './rows';
import type { Student } from './students';

/** One entry of one learner's course. Its id travels as `progressId` and `courseProgressId`. */
export interface Unit extends Row {
  /** A student's id, or the provider's own in the course about the platform. */
  attendeeId: number;
  /** "Section" is a heading. */
  type: string;
  name: string;
  /** A path of the marketplace, or a whole address. */
  address: string;
  dueAt: number | null;
  isCompleted: boolean;
  isLocked: boolean;
  isSharedViaChat: boolean;
}

export const courseUnits = defineRows<Unit>('course unit', 1_700_001);

const FILM = '/sample-media/howBrivoloWorks/lesson.mp4';
const GUIDE = '/sample-media/course/guide.pdf';

type Outline = [type: string, name: string, address?: string][];

const PLATFORM_COURSE: Outline = [
  ['Section', 'Getting started'],
  ['Video', 'Welcome to Brivolo', FILM],
  ['Document', 'How enquiries reach you', '/help/how-enquiries-reach-you'],
  ['Section', 'Teaching and earning'],
  ['Video', 'Your first demo class', FILM],
  ['Document', 'Collecting fees with Secure Pay', GUIDE],
  ['YoutubeVideo', 'Tips from top tutors', 'https://videos.example/watch?v=top-tutors_1&t=10'],
];

const STUDENT_COURSE: Outline = [
  ['Section', 'The basics'],
  ['Video', 'Introduction', FILM],
  ['Document', 'Notes on chapter 1', GUIDE],
  ['Image', 'Worksheet 1', '/assets/app/providerApp/worksheet.png'],
  ['Text', 'Words to know', '/help/words-to-know'],
  ['Content', 'Further reading', '/help/further-reading'],
  ['Section', 'Practice'],
  ['InstructorClass', 'Questions and answers'],
  ['Audio', 'Listen and repeat', '/sample-media/call-recording.mp3'],
  ['YoutubeVideo', 'Solved examples', 'https://videos.example/embed/examples'],
  ['Assignment', 'Homework 1', GUIDE],
  ['Test', 'Chapter test', '/help/chapter-test'],
];

const learner = defineAccountFields(
  /** How many units of the course about the platform are done when it is first read. */
  { platformUnitsDone: 2 },
  { newhome: { platformUnitsDone: 5 }, free: { platformUnitsDone: 0 } },
);

export const platformAttendeeIdOf = ({ memberId }: Account) => 390_000 + memberId;

export const platformUnitsOf = (world: World, account: Account) =>
  unitsFor(world, account, platformAttendeeIdOf(account), PLATFORM_COURSE, (place) => ({
    isCompleted: place < learner(account).platformUnitsDone,
  }));

/** A student who has not joined has no content yet. */
export const unitsOfStudent = (world: World, student: Student) =>
  unitsFor(world, student, student.id, student.hasJoined ? STUDENT_COURSE : [], (place) => ({
    isCompleted: place < 2,
    isLocked: place > 6,
    isSharedViaChat: place === 2,
    dueAt: place % 2 === 1 ? world.clock.now() + (place - 2) * DAY : null,
  }));

export const isHeading = ({ type }: Pick<Unit, 'type'>) => type === 'Section';

export const addressOfUnit = (world: World, { address }: Unit) => new URL(address, world.origin).href;

/** In playing order; empty when there is no recording to play. */
export function recordingUrlsOf(world: World, { recording, liveClassId }: ClassSession) {
  return Array.from(
    { length: recording && !recording.isDeleted ? recording.parts : 0 },
    (_, part) => `${world.origin}/sample-media/howBrivoloWorks/class_${liveClassId}_${part + 1}.mp4`,
  );
}

/** A learner's units are made when they are first read. `place` counts without the headings. */
function unitsFor(
  world: World,
  owner: Owner,
  attendeeId: number,
  outline: Outline,
  standing: (place: number) => Partial<Unit>,
) {
  const known = courseUnits.of(world, owner).filter((unit) => unit.attendeeId === attendeeId);
  if (known.length > 0) return known;
  let place = 0;
  return outline.map(([type, name, address = '']) =>
    courseUnits.add(world, owner, {
      ...{ attendeeId, type, name, address },
      ...{ dueAt: null, isCompleted: false, isLocked: false, isSharedViaChat: false },
      ...(!isHeading({ type }) && standing(place++)),
    }),
  );
}

export function progressOf(entries: Unit[]) {
  const units = entries.filter((unit) => !isHeading(unit));
  const completedUnits = units.filter(({ isCompleted }) => isCompleted).length;
  const lockedCount = units.filter(({ isLocked }) => isLocked).length;
  return {
    completedUnits,
    totalUnits: units.length,
    progress: Math.round((100 * completedUnits) / (units.length || 1)),
    lockedCount,
    unlockedCount: units.length - lockedCount,
  };
}
