import type { PickedFile } from '@/platform/files/pickers';
import { confirmedOutcomeOf, type Outcome } from '@/services/network/outcome';
import { RequestError } from '@/services/network/RequestError';
import { accepted } from '@/services/network/readReply';
import { loadConversation, postMessage } from '../api';
import { detailsOf } from '../bubble/messageRules';
import type { ChatMessage } from '../chatMessage';
import { PAGE_SIZE } from '../conversation/Conversation';
import { newestIdOf } from '../conversation/messageList';
import { loadGroupConversation } from '../group/api';
import { saysTheSame } from '../outbox/queuedText';
import type { ShareRecipient } from './api';
import { chatKeyOf, chatOf } from './shareRules';

const DONE: Outcome = { isDone: true, refusal: '' };

/**
 * What one share has sent, so that a second "Send" repeats nothing. A request whose reply was lost may
 * have arrived: as in the outbox, its copy is looked for among the messages that came after it was made.
 */
export class Deliveries {
  private readonly delivered = new Set<string>();
  private readonly newestIdBefore = new Map<string, number>();

  sendText(recipient: ShareRecipient, message: string) {
    const isCopy = (listed: ChatMessage) => listed.type === 'MESSAGE' && saysTheSame(listed, message);
    return this.once(`${chatKeyOf(recipient)} ${message}`, recipient, isCopy, async () => {
      const reply = await postMessage({ ...chatOf(recipient), message });
      return accepted(reply, 'status') ? DONE : confirmedOutcomeOf(reply);
    });
  }

  /** One upload serves all recipients, so one `witness` among them shows whether it has arrived. */
  sendFile(witness: ShareRecipient, file: PickedFile, hasNamesake: boolean, upload: () => Promise<Outcome>) {
    const isCopy = (listed: ChatMessage) =>
      !hasNamesake && detailsOf(listed.attachmentDetails)?.contentName === file.name;
    return this.once(file.uri, witness, isCopy, upload);
  }

  private async once(
    key: string,
    recipient: ShareRecipient,
    isCopy: (message: ChatMessage) => boolean,
    send: () => Promise<Outcome>,
  ) {
    if (this.delivered.has(key)) return DONE;
    const since = this.newestIdBefore.get(key);
    const messages = await loadMessagesBackTo(recipient, since ?? Number.POSITIVE_INFINITY);
    const hasArrived =
      since !== undefined &&
      messages.some(
        (message) => message.itemType === 'OUT' && (message.msgId ?? 0) > since && isCopy(message),
      );
    this.newestIdBefore.set(key, newestIdOf(messages));
    const outcome = hasArrived ? DONE : await send();
    if (outcome.isDone) this.delivered.add(key);
    return outcome;
  }
}

async function loadMessagesBackTo(recipient: ShareRecipient, oldestId: number) {
  const chat = chatOf(recipient);
  const messages: ChatMessage[] = [];
  for (let offset = 0; ; offset += PAGE_SIZE) {
    const { messageData: page = [], success } = await ('batchId' in chat
      ? loadGroupConversation(chat.batchId, offset)
      : loadConversation({ ...chat, offset, limit: PAGE_SIZE, latestMessageId: 0 }));
    if (success === false) throw new RequestError('unusable', 'The reply holds no page');
    messages.push(...page);
    if (page.length < PAGE_SIZE || (page[0]?.msgId ?? 0) <= oldestId) return messages;
  }
}
