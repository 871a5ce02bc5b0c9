import {
  dictionary,
  list,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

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

export async function loadTodaysClasses() {
  const { liveClassData } = await server.get('GET_LIVE_CLASS_DETAILS_FOR_USER');
  return Object.values(liveClassData).flat();
}
