import type { Doors } from '../e2e/harness/doors';
import { tables } from './tables';

export function filledLiveRoutes(marketplace: Doors, accountName: string) {
  const world = marketplace.state();
  const account = world.accounts.named(accountName);
  const sessions = tables.classSessions.of(world, account);
  const held = sessions.find(({ summary, recording }) => summary && !recording?.isDeleted);
  const entry = held?.attendance[0];
  const unit = (type: string) => ({
    courseDetail: tables.platformUnitsOf(world, account).findLast((each) => each.type === type),
  });
  return {
    ClaimPaidClass: {
      showButton: 'CLAIM_CLASS_PAID',
      sessionId: held?.id,
      attendeeId: entry?.studentId,
      courseItem: { sessionAttendeeInfo: entry?.id },
    },
    ClassSummary: { sessionId: held?.id },
    ConductedClassView: { sessionId: held?.id },
    DocumentUnit: unit('Document'),
    RecordingsChat: { id: held?.liveClassId },
    RecordingsView: { id: held?.liveClassId },
    VideoUnit: unit('Video'),
    YoutubeVideoUnit: unit('YoutubeVideo'),
    ZoomClassLauncher: { sessionId: sessions.findLast(({ kind }) => kind === 'CLASS')?.id },
  };
}
