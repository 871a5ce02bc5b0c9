import { isEmpty } from '@/services/isEmpty';
import { doneIfAccepted } from '@/services/network/changes';
import { flag, number, record, required } from '@/services/network/fields';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export const server = requestsOf({
  GET_ALL_USER_STORAGE: record({
    totalStorage: required(number),
    /** In GB. All other sizes are in bytes. */
    totalStorageAvailable: required(number),
    recordingData: number,
    contentData: number,
    chatData: number,
  }),
  GET_USER_RECORDINGS_SETTING: record({
    autoDeleteDemoRecordings: flag,
    deleteDemoRecordingsDuration: number,
    autoDeleteRegularRecordings: flag,
    deleteRegularRecordingsDuration: number,
  }),
  SAVE_USER_RECORDINGS_SETTING: serverReply,
});

export type Retention = { isOn: boolean; months: string };
export type RecordingSettings = { demo: Retention; regular: Retention };

export const loadStorageUsage = () => server.get('GET_ALL_USER_STORAGE');

export async function loadRecordingSettings(): Promise<RecordingSettings> {
  const reply = await server.get('GET_USER_RECORDINGS_SETTING');
  const [demoMonths, regularMonths] = isEmpty(reply) ? [1, 3] : [0.5, 1];
  return {
    demo: {
      isOn: reply.autoDeleteDemoRecordings === true,
      months: String(reply.deleteDemoRecordingsDuration || demoMonths),
    },
    regular: {
      isOn: reply.autoDeleteRegularRecordings === true,
      months: String(reply.deleteRegularRecordingsDuration || regularMonths),
    },
  };
}

/** The durations are written under other names than they are read. */
export const saveRecordingSettings = async ({ demo, regular }: RecordingSettings) =>
  doneIfAccepted(
    await server.get('SAVE_USER_RECORDINGS_SETTING', {
      autoDeleteDemoRecordings: demo.isOn,
      autoDeleteDemoRecordingsDuration: demo.months,
      autoDeleteRegularRecordings: regular.isOn,
      autoDeleteRegularRecordingsDuration: regular.months,
    }),
  );
