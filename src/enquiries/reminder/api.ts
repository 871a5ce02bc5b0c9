import { formatDate } from '@/services/dates/DateUtils';
import { tellNewsIfConfirmed } from '@/services/network/outcome';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export const server = requestsOf({
  SAVE_REMINDER: serverReply,
  CANCEL_REMINDER: serverReply,
});

/** The server is told the phone's own day and time, without a zone. */
export async function saveReminder(id: number | string | undefined, at: Date) {
  const when = { reminderDate: formatDate(at, 'DD/MM/YYYY'), reminderTime: formatDate(at, 'hh:mma') };
  return tellNewsIfConfirmed(await server.post('SAVE_REMINDER', { id, ...when }));
}

export async function cancelReminder(id: number | string | undefined) {
  return tellNewsIfConfirmed(await server.post('CANCEL_REMINDER', { id }));
}
