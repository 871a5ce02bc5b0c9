import { type PickedFile, UNKNOWN_TYPE } from '@/platform/files/pickTypes';
import type { SharedItem } from '@/platform/outside/sharedItems';
import { isPresent } from '@/services/isEmpty';
import type { Id } from '../routes';
import type { ShareRecipient } from './api';

export function filesOf(items: SharedItem[], isIphone: boolean): PickedFile[] {
  return items.flatMap(({ filePath, contentUri, fileName = 'file', mimeType = UNKNOWN_TYPE }) => {
    const uri = isIphone ? filePath : (contentUri ?? filePath);
    return uri ? [{ uri, name: fileName, type: mimeType, size: 0 }] : [];
  });
}

export const messageOf = ({ subject, text, weblink }: SharedItem) => [subject, text, weblink].join('\n');

/** A group and a student can have the same id. */
export const chatOf = ({
  batchId,
  memberId = '',
}: ShareRecipient): { batchId: Id } | { seekerMemberId: Id } =>
  isPresent(batchId) ? { batchId } : { seekerMemberId: memberId };

export const chatKeyOf = ({ batchId, memberId }: ShareRecipient) =>
  isPresent(batchId) ? `group ${batchId}` : `student ${memberId}`;

/** A student in two courses has two rows. */
export const rowIdOf = (row: ShareRecipient) => `${chatKeyOf(row)} ${row.attendeeId}`;

export function chosenNames(chosen: ShareRecipient[]) {
  const shown = chosen.slice(0, 2).map(({ name }) => name);
  return `${shown.join(', ')}${chosen.length > 2 ? ` +${chosen.length - 2}` : ''}`;
}
