import type { Id } from '@/services/navigation/routes';
import { doneIfAccepted } from '@/services/network/changes';
import { flag, record, type ValueOf } from '@/services/network/fields';
import { RequestError } from '@/services/network/RequestError';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { tellNews } from '@/services/news';

export type GateState = ValueOf<typeof readGateState>;

const readGateState = record({
  emailVerified: flag,
  v2RetentionData: record({
    isPhotoUploaded: flag,
    idVerified: flag,
    coinsVideoWatched: flag,
    learnHowTogetPayingStudents: flag,
  }),
});

export const server = requestsOf({
  GET_ENQUIRY_DETAILS_NEW: record({ data: readGateState }),
  VIDEO_WATCHED: serverReply,
  MARK_LEARN_HOW_TO_GET_PAYING_STUDENTS: serverReply,
});

/** Not the enquiry pages' loader, which would share a reply from before a step was marked. */
export async function loadGateState(id: Id) {
  const { data } = await server.get('GET_ENQUIRY_DETAILS_NEW', { id });
  if (!data) throw new RequestError('unusable', 'The reply holds no enquiry detail');
  return data;
}

/** No refusal is told: the step itself shows whether it is done. */
export async function markVideoWatched(id: Id) {
  await server.get('VIDEO_WATCHED', { id });
  tellNews();
}

export const markTipsRead = async (id: Id) =>
  doneIfAccepted(await server.get('MARK_LEARN_HOW_TO_GET_PAYING_STUDENTS', { id }));
