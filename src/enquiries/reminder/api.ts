import { formatDate } from '@/services/dates/DateUtils';
import { confirmedOutcomeOf } from '@/services/network/outcome';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

const replies = { SAVE_REMINDER: serverReply, CANCEL_REMINDER: serverReply };

declare module '@/services/network/replies' {
  interface ReplyRows {
    reminders: typeof replies;
  }
}

const server = requestsOf<'reminders'>(replies);

/** The server is told the phone's own day and time, without a zone. */
export async function saveReminder(id: number | string | undefined, at: Date) {
  const when = { reminderDate: formatDate(at, 'DD/MM/YYYY'), reminderTime: formatDate(at, 'hh:mma') };
  return confirmedOutcomeOf(await server.post('SAVE_REMINDER', { id, ...when }));
}

export async function cancelReminder(id: number | string | undefined) {
  return confirmedOutcomeOf(await server.post('CANCEL_REMINDER', { id }));
}
