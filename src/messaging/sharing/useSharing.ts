import { useRef, useState } from 'react';
import { isIos } from '@/platform/device';
import type { PickedFile } from '@/platform/files/pickers';
import type { SharedItem } from '@/platform/outside/sharedItems';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { logFailure } from '@/services/log';
import { navigate } from '@/services/navigation/NavigationService';
import { useCloseScreen, useIsInFront } from '@/services/navigation/screenHooks';
import { StoreActions, store } from '@/services/store/store';
import { loadConversation, loadThreads } from '../api';
import { useFailureAlert } from '../attachments/NotSentNotice';
import { type NotSent, sendEach, uploadFiles } from '../attachments/uploadFiles';
import { Conversation, PAGE_SIZE } from '../conversation/Conversation';
import { loadGroupConversation } from '../group/api';
import { Deliveries } from '../outbox/Deliveries';
import { openThread } from '../threads/openThread';
import type { ShareRecipient } from './api';
import { chatKeyOf, chatOf, filesOf, messageOf } from './shareRules';

const THREADS_PAGE = 20;

/** Who is chosen for a share, and its sending. After a failure only what did not go is left. */
export function useSharing(items: SharedItem[]) {
  const close = useCloseScreen();
  const isInFront = useIsInFront();
  const alertOfFailure = useFailureAlert();
  const [deliveries] = useState(() => new Deliveries());
  const reached = useRef(new Set<string>());
  const [chosen, setChosen] = useState<ShareRecipient[]>([]);
  const [files, setFiles] = useState(() => filesOf(items, isIos()));
  const [percent, setPercent] = useState(0);
  const [notSent, setNotSent] = useState<NotSent<ShareRecipient | PickedFile>[]>([]);
  const isMediaFile = Boolean(items[0]?.filePath);
  const recipients = [...new Map(chosen.map((row) => [chatKeyOf(row), row])).values()];

  async function sendTexts() {
    const results = await Promise.all(
      recipients.map(async (item) => {
        const [failure] = await sendEach(items, (shared) =>
          deliveries.sendText(conversationWith(item), { ...chatOf(item), message: messageOf(shared) }),
        );
        if (!failure) reached.current.add(chatKeyOf(item));
        return failure ? [{ item, refusal: failure.refusal }] : [];
      }),
    );
    const failures = results.flat();
    setChosen(failures.map(({ item }) => item));
    return failures;
  }

  async function sendFiles(witness: ShareRecipient, canDownload: boolean) {
    const failures = await uploadFiles(files, {
      sendToList: recipients.map((row) => ({ ...row, selected: true, msgThreadId: row.mt })),
      canDownload,
      onProgress: ({ percentCompleted }) => setPercent(percentCompleted),
      guard: (file, upload) => deliveries.sendFile(conversationWith(witness), file, upload),
    });
    if (failures.length > 0) setFiles(failures.map(({ item }) => item));
    for (const row of recipients) reached.current.add(chatKeyOf(row));
    return failures;
  }

  async function finish() {
    const [only, ...others] = reached.current;
    const thread = others.length === 0 ? await findThread(only) : undefined;
    const showsResult = isInFront();
    close();
    if (showsResult && thread) openThread(thread);
    else if (showsResult && others.length > 0) navigate('NewMessageList');
  }

  const [send, isSending] = useSubmitOnce(async (canDownload: boolean) => {
    const [first] = recipients;
    if (!first) return;
    setNotSent([]);
    const failures = await (isMediaFile ? sendFiles(first, canDownload) : sendTexts());
    store.dispatch(StoreActions.refreshMessageList());
    if (failures.length === 0) return finish();
    setNotSent(failures);
    if (isMediaFile) alertOfFailure();
  });

  function removeFile(index: number) {
    if (files.length === 1) close();
    else setFiles(files.filter((_, place) => place !== index));
  }

  return { isMediaFile, chosen, setChosen, files, removeFile, send, isSending, percent, notSent, close };
}

/** Never opened: it serves to look for copies. */
function conversationWith(recipient: ShareRecipient) {
  const chat = chatOf(recipient);
  return new Conversation({
    loadPage: (offset) =>
      'batchId' in chat
        ? loadGroupConversation(chat.batchId, offset)
        : loadConversation({ ...chat, offset, limit: PAGE_SIZE, latestMessageId: 0 }),
  });
}

/** Not simply the newest: somebody else may have written since. */
async function findThread(chatKey: string | undefined) {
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
