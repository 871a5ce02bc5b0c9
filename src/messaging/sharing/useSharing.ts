import { useRef, useState } from 'react';
import { useTyping } from '@/platform/common/halfTyped';
import { isIos } from '@/platform/device';
import type { SharedItem } from '@/platform/outside/sharedItems';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { logFailure } from '@/services/log';
import { NavigationService } from '@/services/navigation/NavigationService';
import { useCloseScreen, useIsInFront } from '@/services/navigation/screenHooks';
import { tellNews } from '@/services/news';
import { untilSessionEnds } from '@/services/session/untilSessionEnds';
import { showSnackBarMessage } from '@/services/snackBar';
import { plainText } from '@/widgets';
import { loadConversation, loadThreads, postMessage } from '../api';
import { type NotSent, notSentText, useFailureAlert } from '../attachments/NotSentNotice';
import { uploadParcels } from '../attachments/parcels';
import { Conversation, PAGE_SIZE } from '../conversation/Conversation';
import { loadGroupConversation } from '../group/api';
import { Outbox } from '../outbox/Outbox';
import { lookOfText } from '../outbox/sending';
import { openThread } from '../threads/openThread';
import type { ShareRecipient } from './api';
import { chatKeyOf, chatOf, filesOf, messageOf } from './shareRules';

const THREADS_PAGE = 20;

/** Who is chosen for a share, and its sending. After a failure only what did not go is left. */
export function useSharing(items: SharedItem[]) {
  const close = useCloseScreen();
  const isInFront = useIsInFront();
  const alertOfFailure = useFailureAlert();
  const [chats] = useState(() => new Map<string, ReturnType<typeof chatWith>>());
  const reached = useRef(new Map<string, ShareRecipient>());
  const [chosen, setChosen] = useState<ShareRecipient[]>([]);
  useTyping(chosen.map(chatKeyOf).join());
  const [files, setFiles] = useState(() => filesOf(items, isIos()));
  const [percent, setPercent] = useState(0);
  const [notSent, setNotSent] = useState<NotSent[]>([]);
  const isMediaFile = Boolean(items[0]?.filePath);
  const recipients = [...new Map(chosen.map((row) => [chatKeyOf(row), row])).values()];

  /** The same for every try, or a second one would not know of the first. */
  function openChat(recipient: ShareRecipient) {
    const chat = chats.get(chatKeyOf(recipient)) ?? chatWith(recipient, items.map(messageOf));
    chats.set(chatKeyOf(recipient), chat);
    return chat;
  }

  async function sendTexts() {
    const left = await Promise.all(
      recipients.map(async (row) => {
        const chat = openChat(row);
        const outcomes = await Promise.all(
          chat.unsent.map((message) =>
            chat.outbox.send(
              {
                look: lookOfText(message),
                body: message,
                prepare: async () => (signal) => postMessage({ ...chatOf(row), message }, signal),
              },
              chat.conversation,
            ),
          ),
        );
        chat.unsent = chat.unsent.filter((_, place) => !outcomes[place]?.isDone);
        const failure = outcomes.find(({ isDone }) => !isDone);
        if (!failure) reached.current.set(chatKeyOf(row), row);
        return failure
          ? [{ row, name: row.name, isRecipient: true, refusal: plainText(failure.refusal) }]
          : [];
      }),
    );
    const failures = left.flat();
    setChosen(failures.map(({ row }) => row));
    return failures;
  }

  /** One upload serves all recipients, so the chat with one of them shows whether it has arrived. */
  async function sendFiles(witness: ShareRecipient, canDownload: boolean) {
    const sendToList = recipients.map((row) => ({ ...row, selected: true, msgThreadId: row.mt }));
    const parcels = uploadParcels(files, sendToList, canDownload, ({ percentCompleted }) =>
      setPercent(percentCompleted),
    );
    const { outbox, conversation } = openChat(witness);
    const left = await Promise.all(
      parcels.map(async (parcel, place) => {
        const { isDone, refusal } = await outbox.send(parcel, conversation);
        return isDone
          ? []
          : files.slice(place, place + 1).map((file) => ({ file, name: file.name, refusal }));
      }),
    );
    const failures = left.flat();
    if (failures.length > 0) setFiles(failures.map(({ file }) => file));
    for (const row of recipients) reached.current.set(chatKeyOf(row), row);
    return failures;
  }

  async function finish() {
    const [only, ...others] = reached.current.values();
    const thread = only && others.length === 0 ? await findThread(chatKeyOf(only)) : undefined;
    const showsResult = isInFront();
    close();
    // A parent has one thread for all their children, and a student one for all their courses.
    const { name, courseName: categoryName, attendeeId } = only ?? {};
    // Over what the share has interrupted.
    if (showsResult && thread)
      openThread({ ...thread, name, categoryName, attendeeId }, NavigationService.openOver);
    else if (showsResult && others.length > 0) NavigationService.openOver('NewMessageList');
  }

  const [send, isSending] = useSubmitOnce(async (canDownload: boolean) => {
    const [first] = recipients;
    if (!first) return;
    setNotSent([]);
    const failures = await untilSessionEnds<NotSent[]>(
      isMediaFile ? sendFiles(first, canDownload) : sendTexts(),
    );
    // Also of what has failed: perhaps only the answer was lost.
    tellNews();
    if (failures.length === 0) return finish();
    setNotSent(failures);
    if (!isInFront()) showSnackBarMessage('negetive', notSentText(failures));
    else if (isMediaFile) alertOfFailure();
  });

  function removeFile(index: number) {
    if (files.length === 1) close();
    else setFiles(files.filter((_, place) => place !== index));
  }

  return { isMediaFile, chosen, setChosen, files, removeFile, send, isSending, percent, notSent, close };
}

/** Nobody sees this conversation: it serves to look for copies. */
function chatWith(recipient: ShareRecipient, unsent: string[]) {
  const chat = chatOf(recipient);
  const conversation = new Conversation({
    loadPage: (offset) =>
      'batchId' in chat
        ? loadGroupConversation(chat.batchId, offset)
        : loadConversation({ ...chat, offset, limit: PAGE_SIZE, latestMessageId: 0 }),
  });
  return { conversation, outbox: new Outbox(), unsent };
}

/** Not simply the newest: somebody else may have written since. */
async function findThread(chatKey: string) {
  try {
    const { messageList } = await loadThreads(0, THREADS_PAGE);
    return messageList?.find(
      ({ batchId, seekerMemberId }) => chatKeyOf({ batchId, memberId: seekerMemberId }) === chatKey,
    );
  } catch (error) {
    logFailure('Finding the conversation failed', error);
    return undefined;
  }
}
