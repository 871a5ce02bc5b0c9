import { dictionary, list, record, required, text, textOrNumber, type ValueOf } from '../network/fields';
import { requestsOf } from '../network/replies';
import { shareWhileUnderWay } from '../network/shareWhileUnderWay';
import { newsCount } from '../news';

export type UpcomingLiveClass = ValueOf<typeof readLiveClass>;

const readLiveClass = record({
  courseSessionId: required(textOrNumber),
  courseName: text,
  /** Today, "hh:mma". */
  startTime: text,
  endTime: text,
  attendeeNameString: text,
  photoUrl: text,
  attendeeList: list(record({ imageUrl: text })),
});

export const server = requestsOf({
  GET_LIVE_CLASS_DETAILS_FOR_USER: record({ liveClassData: required(dictionary(list(readLiveClass))) }),
});

/** At a start each dashboard of the newer home asks, and so do its success cards. */
const loadLiveClasses = shareWhileUnderWay(() => server.get('GET_LIVE_CLASS_DETAILS_FOR_USER'), newsCount);

export async function loadTodaysClasses() {
  const { liveClassData } = await loadLiveClasses.recent();
  return Object.values(liveClassData).flat();
}
