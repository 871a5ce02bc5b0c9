import { createSignal } from '@/platform/common/signal';
import type { Id } from '@/services/navigation/routes';
import { tellFailedChange } from '@/services/network/changes';
import { Refusal } from '@/services/network/RequestError';
import { showSnackBarMessage } from '@/services/snackBar';
import { confirm } from '../modals/confirm';
import { setArchived } from './api';

/** Who has just moved to the archive or back. A list that waited for its reload would move under the next press. */
export const archiveMoves = createSignal<Id | undefined>();

/** Asks first. `onArchived` runs only once the server has agreed. */
export function archiveStudent(attendeeId: Id | undefined, onArchived?: () => void) {
  confirm({
    title: 'Are you sure you want to archive this student?',
    answers: [
      { label: 'YES', onPress: async () => (await move(attendeeId, true)) && onArchived?.() },
      { label: 'NO' },
    ],
  });
}

/** Asks nothing and never rejects; settles with whether the student is back. `isQuiet` tells of failures only. */
export const unarchiveStudent = (attendeeId: Id | undefined, { isQuiet = false } = {}) =>
  move(attendeeId, false, isQuiet);

async function move(attendeeId: Id | undefined, toArchive: boolean, isQuiet = false) {
  try {
    await setArchived(attendeeId, toArchive);
  } catch (error) {
    const hasOwnWords = !(error instanceof Refusal) || (toArchive && error.words);
    tellFailedChange(hasOwnWords ? error : new Refusal('Unable to move the student to archive'));
    return false;
  }
  archiveMoves.send(attendeeId);
  const news = toArchive ? 'Student is moved to archive list' : 'Student removed from archive list';
  if (!isQuiet) showSnackBarMessage('positive', news);
  return true;
}
