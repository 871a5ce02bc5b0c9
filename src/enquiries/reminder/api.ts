import { knowAccountZone } from '@/services/account/api';
import { accountText } from '@/services/dates/accountClock';
import { doneIfAccepted } from '@/services/network/changes';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export const server = requestsOf({
  SAVE_REMINDER: serverReply,
  CANCEL_REMINDER: serverReply,
});

/** The request names no zone: its day and time are those of the account's clock at that instant. */
export async function saveReminder(id: number | string | undefined, at: Date) {
  await knowAccountZone();
  const when = { reminderDate: accountText(at, 'DD/MM/YYYY'), reminderTime: accountText(at, 'hh:mma') };
  return doneIfAccepted(await server.post('SAVE_REMINDER', { id, ...when }));
}

export async function cancelReminder(id: number | string | undefined) {
  return doneIfAccepted(await server.post('CANCEL_REMINDER', { id }));
}
