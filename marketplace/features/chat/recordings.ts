import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { attendeesOf, type ClassSession, classSessions, courseOf, courses, formatTime } from '../../tables';
import type { Account } from '../../world/accounts';
import { MINUTE } from '../../world/clock';
import { defineTable, type World } from '../../world/world';
import { CANNOT_SEND, findRecipient } from './recipients';

const PAGE_SIZE = 10;

/** By class id: when its recording was last sent. */
const sharedAt = defineTable(() => new Map<number, number>());

const recordedClasses = (world: World, account: Account) =>
  classSessions.of(world, account).filter(({ recording }) => recording && !recording.isDeleted);

export const sharedRecordings: Feature = {
  endpoints: handlers({
    GET_ALL_CATEGORIES: signedIn(({ world, account }) =>
      courses.of(world, account).map(({ name, topicId }) => ({ categoryName: name, topicId })),
    ),

    GET_ALL_CLASS_RECORDINGS: signedIn(({ world, account, params }) => {
      const [topicId, offset] = [params.number('topicId'), params.number('offset', 0)];
      const isByDate = params.text('orderBy') === 'Date';
      const lastShared = ({ id }: ClassSession) => (isByDate ? 0 : (sharedAt(world).get(id) ?? 0));
      return recordedClasses(world, account)
        .filter((session) => topicId === undefined || courseOf(world, session).topicId === topicId)
        .sort((one, other) => lastShared(other) - lastShared(one) || other.startsAt - one.startsAt)
        .slice(offset, offset + PAGE_SIZE)
        .map((session) => recordingRowOf(world, account, session));
    }),

    SEND_CLASS_RECORDING: signedIn(({ world, account, params }) => {
      const liveClassId = params.number('liveClassId');
      const session = recordedClasses(world, account).find((each) => each.liveClassId === liveClassId);
      if (!session) return { success: false, message: 'This recording is no longer available.' };
      const recipient = findRecipient(world, account, params);
      if (!recipient) return { success: false, message: CANNOT_SEND };
      const contentName = params.text('unitName');
      recipient.add({ type: 'CLASS_RECORDING', liveClassId, contentName, totalTime: session.minutes });
      sharedAt(world).set(session.id, world.clock.now());
      return { success: true };
    }),
  }),
};

function recordingRowOf(world: World, account: Account, session: ClassSession) {
  const { startsAt, minutes, title } = session;
  const attendees = attendeesOf(world, session);
  const courseTitle = courseOf(world, session).name;
  return {
    sessionId: session.id,
    liveClassId: session.liveClassId,
    isDemo: session.kind.includes('DEMO'),
    courseTitle,
    classTitle: title,
    contentName: title || courseTitle,
    datedDay: formatTime(account, startsAt, 'ddd, DD MMM YYYY'),
    startTime: formatTime(account, startsAt, 'hh:mm A'),
    endTime: formatTime(account, startsAt + minutes * MINUTE, 'hh:mm A'),
    classDuration: minutes,
    studentNamelist: attendees.map(({ person }) => person.name).join(', '),
    numberOfStudents: session.attendance.filter(({ isPresent }) => isPresent).length,
    totalStudents: attendees.length,
  };
}
