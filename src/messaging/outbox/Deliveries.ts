import type { PickedFile } from '@/platform/files/pickers';
import { logFailure } from '@/services/log';
import { confirmedOutcomeOf, type Outcome } from '@/services/network/outcome';
import { accepted } from '@/services/network/readReply';
import { postMessage } from '../api';
import { isCopyOf } from '../attachments/copies';
import type { ChatMessage } from '../chatMessage';
import { newestIdOf } from '../conversation/messageList';
import type { Courier } from './Outbox';
import { saysTheSame } from './queuedText';

type Chat = Pick<Courier, 'lookBack' | 'newestId'>;
type Delivery = {
  key: string;
  /** Deliveries with the same `look` have copies that cannot be told apart. */
  look: string;
  isCopy(message: ChatMessage): boolean;
  send(): Promise<Outcome>;
};
type Attempt = Delivery & { afterMessageId: number };

const DONE: Outcome = { isDone: true, refusal: '' };

/**
 * What a screen without an outbox has sent, so that a second "Send" repeats nothing. A request whose reply
 * was lost may have arrived: its copy is looked for among the messages that came after it was made.
 */
export class Deliveries {
  private readonly delivered = new Set<string>();
  private readonly attempts: Attempt[] = [];

  sendText(chat: Chat, fields: Parameters<typeof postMessage>[0]) {
    const key = JSON.stringify(fields);
    return this.sendWords(chat, { key, words: fields.message }, async () => {
      const reply = await postMessage(fields);
      return accepted(reply, 'status') ? DONE : confirmedOutcomeOf(reply);
    });
  }

  sendWords(chat: Chat, { words, key = words }: { words: string; key?: string }, send: Delivery['send']) {
    const isCopy = (listed: ChatMessage) => listed.type === 'MESSAGE' && saysTheSame(listed, words);
    return this.once(chat, { key, look: key, isCopy, send });
  }

  /** One upload serves all recipients, so one `witness` among them shows whether it has arrived. */
  sendFile(witness: Chat, file: PickedFile, send: Delivery['send']) {
    return this.once(witness, { key: file.uri, look: file.name, isCopy: isCopyOf(file), send });
  }

  private async once(chat: Chat, delivery: Delivery) {
    if (this.delivered.has(delivery.key)) return DONE;
    const outcome = await this.attempt(chat, delivery);
    if (outcome.isDone) this.delivered.add(delivery.key);
    return outcome;
  }

  private async attempt(chat: Chat, delivery: Delivery) {
    const { hasArrived, newestId } = await this.lookBefore(chat, delivery);
    if (hasArrived) return DONE;
    this.attempts.push({ ...delivery, afterMessageId: newestId });
    const outcome = await delivery.send().catch((error) => {
      logFailure('Sending failed', error);
      return { isDone: false, refusal: '' };
    });
    if (outcome.isDone || outcome.refusal) return outcome;
    return (await this.lookFor(chat, delivery)).hasArrived ? DONE : outcome;
  }

  private async lookBefore(chat: Chat, delivery: Delivery) {
    const isRetry = this.attempts.some(({ key }) => key === delivery.key);
    const newestId = isRetry ? undefined : chat.newestId();
    return newestId === undefined ? this.lookFor(chat, delivery) : { hasArrived: false, newestId };
  }

  private async lookFor(chat: Chat, { key, look, isCopy }: Delivery) {
    const alike = this.attempts.filter((attempt) => attempt.look === look);
    const place = alike.findLastIndex((attempt) => attempt.key === key);
    const from = alike[place]?.afterMessageId ?? Number.POSITIVE_INFINITY;
    // What came after a namesake set out is that one's copy.
    const to = alike[place + 1]?.afterMessageId ?? Number.POSITIVE_INFINITY;
    const messages = await chat.lookBack(({ msgId = 0 }) => msgId > from);
    const isOwn = ({ itemType, msgId = 0 }: ChatMessage) => itemType === 'OUT' && msgId > from && msgId <= to;
    return { hasArrived: messages.filter(isOwn).some(isCopy), newestId: newestIdOf(messages) };
  }
}
