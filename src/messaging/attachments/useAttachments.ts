import { useEffect, useState } from 'react';
import { isIos } from '@/platform/device';
import { type PickRequest, pickFiles } from '@/platform/files/pickers';
import { clock, useTimers } from '@/services/clock';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { isPresent } from '@/services/isEmpty';
import { logFailure } from '@/services/log';
import { showSnackBarMessage } from '@/services/snackBar';
import type { ConversationHandle } from '../conversation/useConversation';
import { type Addressee, sendClassRecording, sendStoredFiles } from './api';
import { type ChosenItem, isOnPhone, isRecording, isStored, withImageNames } from './chosenItems';
import { type Sending, stillMissing } from './copies';
import { useFailureAlert } from './NotSentNotice';
import type { PermissionKind } from './PermissionPrompt';
import { type NotSent, type SendingProgress, sendEach, uploadFiles } from './uploadFiles';

export type Attachments = ReturnType<typeof useAttachments>;

export const CAMERA: PickRequest = { from: 'camera', kind: 'photo', longestSide: 640 };

const PROMPT_DELAY = 500;

/** The way of a file into one chat: choosing, preview, sending. It leaves the text in the input alone. */
export function useAttachments(conversation: ConversationHandle, ids: Addressee) {
  const { messages, reload, chime } = conversation;
  const timers = useTimers();
  const alertOfFailure = useFailureAlert();
  const [chosen, setChosen] = useState<ChosenItem[]>([]);
  const [progress, setProgress] = useState<SendingProgress>();
  const [lastSending, setLastSending] = useState<Sending>();
  const [missingPermission, setMissingPermission] = useState<PermissionKind>();
  const addressee: Addressee = Object.fromEntries(Object.entries(ids).filter(([, id]) => isPresent(id)));
  const isGroup = addressee.batchId !== undefined;

  async function pick(request: PickRequest) {
    const result = await pickFiles(request);
    if (result.outcome === 'picked') {
      const keepsNames = request.from === 'documents' || (isGroup && isIos());
      const isIphoneCamera = isIos() && request.from === 'camera';
      setChosen(keepsNames ? result.files : withImageNames(result.files, clock.now(), isIphoneCamera));
    } else if (result.outcome === 'refused') {
      timers.after(PROMPT_DELAY, () => setMissingPermission(result.permission));
    } else if (result.outcome === 'failed') {
      logFailure('Choosing a file failed', result.error);
      showSnackBarMessage('negetive', 'The file could not be opened. Please try again.');
    }
  }

  const [send] = useSubmitOnce(async (canDownload: boolean) => {
    setChosen([]);
    setLastSending(undefined);
    const afterMessageId = conversation.newestId();
    const failures = await sendChosen(chosen, addressee, canDownload, setProgress);
    const sending = await checked({ items: chosen, failures, afterMessageId }, conversation);
    setProgress(undefined);
    setLastSending(sending);
    if (sending.failures.length > 0) alertOfFailure();
    else chime();
    void reload();
  });

  // A file may show up only once the network is back. Left standing as "Not sent", it would be sent again.
  useEffect(() => {
    if (!lastSending) return;
    const failures = stillMissing(lastSending, messages);
    if (failures.length < lastSending.failures.length) setLastSending({ ...lastSending, failures });
  }, [lastSending, messages]);

  return {
    chosen,
    showPreview: (items: ChosenItem[]) => setChosen(items),
    pick,
    send,
    progress,
    notSent: lastSending?.failures ?? [],
    forgetNotSent: () => setLastSending(undefined),
    missingPermission,
    closePrompt: () => setMissingPermission(undefined),
  };
}

/** Asks the server about the failures for which it gave no reason. */
async function checked(sending: Sending, { lookBack }: ConversationHandle): Promise<Sending> {
  const { failures, afterMessageId } = sending;
  if (afterMessageId === undefined || failures.every(({ refusal }) => refusal)) return sending;
  try {
    return {
      ...sending,
      failures: stillMissing(sending, await lookBack(({ msgId = 0 }) => msgId > afterMessageId)),
    };
  } catch (error) {
    logFailure('Looking for the files failed', error);
    return sending;
  }
}

/** The items of one choice are all of one kind. */
async function sendChosen(
  items: ChosenItem[],
  addressee: Addressee,
  canDownload: boolean,
  onProgress: (progress: SendingProgress) => void,
): Promise<NotSent<ChosenItem>[]> {
  if (items.every(isOnPhone)) return uploadFiles(items, { sendToList: [addressee], canDownload, onProgress });
  if (items.every(isRecording)) {
    return sendEach(items, ({ liveClassId, title }) => sendClassRecording(liveClassId, title, addressee));
  }

  const files = items.filter(isStored);
  const showFile = (position: number) =>
    onProgress({ currentFileIndex: position + 1, totalFiles: files.length, percentCompleted: 0 });
  if (addressee.batchId !== undefined) {
    return sendEach(files, ({ id }, position) => {
      showFile(position);
      return sendStoredFiles({ id }, addressee, canDownload);
    });
  }
  showFile(0);
  const courseContentIds = files.map(({ id }) => id).join(',');
  const [failure] = await sendEach([files], () =>
    sendStoredFiles({ courseContentIds }, addressee, canDownload),
  );
  return failure ? files.map((item) => ({ item, refusal: failure.refusal })) : [];
}
