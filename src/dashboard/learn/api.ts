import { number, record, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export type Training = ValueOf<typeof server.rows.GET_TRAINING_DETAILS>;

export const server = requestsOf({
  GET_TUTOR_PROGRESS_LIST: record({ progressPercent: number }),
  GET_TRAINING_DETAILS: record({ trainingStatus: record({ name: text }), startTime: text, classLink: text }),
  LIVE_CLASS_CHKEY: record({ liveClassId: textOrNumber }),
});

export const loadCourseProgress = () => server.get('GET_TUTOR_PROGRESS_LIST');

export const loadTraining = () => server.get('GET_TRAINING_DETAILS');

export const loadClassOfKey = (key: string) => server.post('LIVE_CLASS_CHKEY', { key });
