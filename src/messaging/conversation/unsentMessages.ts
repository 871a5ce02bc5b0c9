import { accountText } from '@/services/dates/accountClock';
import { type ChatMessage, CREATED_PATTERN } from '../chatMessage';
import type { Sending } from '../outbox/sending';

/** What the bubbles of the texts draw until the server lists them. They stand at the end, so they are dated `now`. */
export function unsentMessages(sendings: readonly Sending[], now: number, name?: string): ChatMessage[] {
  const dates = {
    created: accountText(now, 'DD/MM/YYYY'),
    createdDateForApp: accountText(now, CREATED_PATTERN),
  };
  return sendings.flatMap(({ id, body, state, isRetry, refusal }) =>
    body === undefined
      ? []
      : {
          ...dates,
          id,
          itemType: 'OUT',
          type: 'MESSAGE',
          messageInfo: body,
          name,
          isRead: 0,
          isSending: state === 'sending',
          isMessageFailed: state === 'failed' || (state === 'sending' && isRetry),
          refusal,
        },
  );
}
