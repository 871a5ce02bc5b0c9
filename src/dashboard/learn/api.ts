import { number, record, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export type Training = ValueOf<typeof replies.GET_TRAINING_DETAILS>;

const replies = {
  GET_TUTOR_PROGRESS_LIST: record({ progressPercent: number }),
  GET_TRAINING_DETAILS: record({ trainingStatus: record({ name: text }), startTime: text, classLink: text }),
  LIVE_CLASS_CHKEY: record({ liveClassId: textOrNumber }),
};

declare module '@/services/network/replies' {
  interface ReplyRows {
    learnPage: typeof replies;
  }
}

const server = requestsOf<'learnPage'>(replies);

export const loadCourseProgress = () => server.get('GET_TUTOR_PROGRESS_LIST');

export const loadTraining = () => server.get('GET_TRAINING_DETAILS');

export const loadClassOfKey = (key: string) => server.post('LIVE_CLASS_CHKEY', { key });
