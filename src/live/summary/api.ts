import type { Id } from '@/services/navigation/routes';
import { doneIfAccepted } from '@/services/network/changes';
import { flag, list, record, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { accepted, replyWith, serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export type Summary = ValueOf<typeof server.rows.FETCH_CLASS_SUMMARY>;

export const server = requestsOf({
  FETCH_CLASS_SUMMARY: replyWith({
    classSummaryAvailable: flag,
    summary: text,
    summarySharedWithStudent: flag,
    session: record({ startTime: textOrNumber }),
    displayData: record({ time: text, attendees: list(text) }),
  }),
  SAVE_AND_SHARE_CLASS_SUMMARY: serverReply,
  UPDATE_CLASS_SUMMARY: serverReply,
});

/** Null when the class has none. */
export async function loadSummary(sessionId: Id) {
  const reply = await server.get('FETCH_CLASS_SUMMARY', { sessionId });
  return accepted(reply) && reply.classSummaryAvailable ? reply : null;
}

export const saveAndShareClassSummary = async (sessionId: Id, summary: string) =>
  doneIfAccepted(await server.post('SAVE_AND_SHARE_CLASS_SUMMARY', { summary, sessionId }));

export const updateClassSummary = async (sessionId: Id, summary: string) =>
  doneIfAccepted(await server.post('UPDATE_CLASS_SUMMARY', { summary, sessionId }));
