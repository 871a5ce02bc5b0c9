import { detailsOf } from '../bubble/messageRules';
import type { ChatMessage } from '../chatMessage';
import { type ChosenItem, isRecording, nameOf } from './chosenItems';
import type { NotSent } from './uploadFiles';

/** One sending into a chat. Only a message later than `afterMessageId` can have come of it. */
export type Sending = { items: ChosenItem[]; failures: NotSent<ChosenItem>[]; afterMessageId?: number };

export const isCopyOf = (item: ChosenItem) => (message: ChatMessage) =>
  isRecording(item)
    ? message.type === 'CLASS_RECORDING' && String(message.liveClassId) === String(item.liveClassId)
    : detailsOf(message.attachmentDetails)?.contentName === nameOf(item);

/**
 * The failures that `messages` do not disprove: a file whose reply was lost has arrived all the same.
 * Namesakes cannot be told apart, so each of them must have a copy.
 */
export function stillMissing({ items, failures, afterMessageId }: Sending, messages: ChatMessage[]) {
  if (afterMessageId === undefined) return failures;
  const own = messages.filter(({ itemType, msgId = 0 }) => itemType === 'OUT' && msgId > afterMessageId);
  return failures.filter(({ item, refusal }) => {
    const namesakes = items.filter((other) => nameOf(other) === nameOf(item));
    return refusal !== '' || own.filter(isCopyOf(item)).length < namesakes.length;
  });
}
