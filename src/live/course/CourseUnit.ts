import {
  flag,
  list,
  number,
  orNull,
  record,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';

export type CourseUnit = ValueOf<typeof readCourseUnit>;

const readCourseUnit = record({
  /** One learner's progress in the unit. It is what is locked, opened and completed. */
  id: textOrNumber,
  /** The content itself. */
  unitId: textOrNumber,
  /** "Section" is a heading and no unit. */
  type: text,
  name: text,
  /** As it is shown. Null says that there is none; without the field nothing is said. */
  dueDate: orNull(text),
  status: text,
  locked: flag,
  /** Minutes and start of an "InstructorClass". */
  duration: number,
  startTime: text,
  sharedViaChat: flag,
  /** Of a "ClassRecording". */
  liveClassId: number,
});

/** For the rows of `FETCH_COURSE_DETAIL`. */
export const courseProgressFields = {
  completedUnits: number,
  totalUnits: number,
  /** Percent. */
  progress: number,
  /** "MANUAL" where the provider locks and unlocks the units by hand. */
  courseSequence: text,
  unlockedCount: number,
  lockedCount: number,
  /** An empty list says that there are no units, and null says nothing. */
  courseProgressData: orNull(list(readCourseUnit)),
  courseUnits: list(readCourseUnit),
};

type Course = { courseProgressData?: CourseUnit[] | null; courseUnits?: CourseUnit[] };

/** The ids of `courseUnits` are no progress ids, so they serve only where nothing tells the progress. */
export const unitsOf = ({ courseProgressData, courseUnits = [] }: Course) =>
  courseProgressData ?? courseUnits;
