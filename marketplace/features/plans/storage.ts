import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { classSessions, recordingUrlsOf, sumOf } from '../../tables';
import { type Account, defineAccountFields } from '../../world/accounts';
import { DAY } from '../../world/clock';
import type { World } from '../../world/world';

const MB = 2 ** 20;
const BYTES_OF_A_PART = 45 * MB;
const ALLOWED_GB: Record<string, number> = { STARTER: 10, PRO: 20, BUSINESS: 30, GOLD: 20, PLATINUM: 30 };
const GB_WITHOUT_PLAN = 2;

export const keeper = defineAccountFields({
  autoDeleteDemoRecordings: false,
  deleteDemoRecordingsDuration: 1,
  autoDeleteRegularRecordings: true,
  deleteRegularRecordingsDuration: 6,
});

export const storageOf = (world: World, account: Account) => ({
  usedBytes:
    sumOf(classSessions.of(world, account), (session) => recordingUrlsOf(world, session).length) *
    BYTES_OF_A_PART,
  allowedGb: ALLOWED_GB[account.presentTier ?? ''] ?? GB_WITHOUT_PLAN,
});

const isWholeMonths = (months: number) => Number.isInteger(months) && months >= 1 && months <= 24;

export const recordingStorage: Feature = {
  endpoints: handlers({
    GET_ALL_USER_STORAGE: signedIn(({ world, account }) => {
      const { usedBytes, allowedGb } = storageOf(world, account);
      const hasTaught = classSessions.of(world, account).length > 0;
      return {
        totalStorage: usedBytes,
        totalStorageAvailable: allowedGb,
        recordingData: usedBytes,
        // The world keeps no sizes of these two.
        contentData: hasTaught ? 184 * MB : 0,
        chatData: hasTaught ? 12.5 * MB : 0,
      };
    }),

    GET_USER_RECORDINGS_SETTING: signedIn(({ account }) => {
      const member = keeper(account);
      return {
        autoDeleteDemoRecordings: member.autoDeleteDemoRecordings,
        deleteDemoRecordingsDuration: member.deleteDemoRecordingsDuration,
        autoDeleteRegularRecordings: member.autoDeleteRegularRecordings,
        deleteRegularRecordingsDuration: member.deleteRegularRecordingsDuration,
      };
    }),

    SAVE_USER_RECORDINGS_SETTING: signedIn(({ world, account, params }) => {
      const demoMonths = params.number('autoDeleteDemoRecordingsDuration', 0);
      const regularMonths = params.number('autoDeleteRegularRecordingsDuration', 0);
      if (!(demoMonths === 0.5 || isWholeMonths(demoMonths)) || !isWholeMonths(regularMonths)) {
        return { success: false, message: 'Recordings can be kept for up to 24 months.' };
      }
      Object.assign(keeper(account), {
        autoDeleteDemoRecordings: params.flag('autoDeleteDemoRecordings'),
        deleteDemoRecordingsDuration: demoMonths,
        autoDeleteRegularRecordings: params.flag('autoDeleteRegularRecordings'),
        deleteRegularRecordingsDuration: regularMonths,
      });
      deleteOldRecordings(world, account);
      return { success: true };
    }),
  }),
};

function deleteOldRecordings(world: World, account: Account) {
  const member = keeper(account);
  for (const { kind, recording, startsAt } of classSessions.of(world, account)) {
    const [deletes, months] = kind.endsWith('DEMO')
      ? [member.autoDeleteDemoRecordings, member.deleteDemoRecordingsDuration]
      : [member.autoDeleteRegularRecordings, member.deleteRegularRecordingsDuration];
    if (recording && deletes && world.clock.now() - startsAt > months * 30 * DAY) recording.isDeleted = true;
  }
}
