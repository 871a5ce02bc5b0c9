import { useEffect, useId, useState } from 'react';
import { useTyping } from '@/platform/common/halfTyped';
import { useWatched } from '@/platform/common/signal';
import { isIos } from '@/platform/device';
import { type PickedFile, type PickRequest, pickFiles } from '@/platform/files/pickers';
import { clock, useTimers } from '@/services/clock';
import { useSafePick } from '@/services/hooks/useSafePick';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { isPresent } from '@/services/isEmpty';
import { inBackground, logFailure } from '@/services/log';
import { untilSessionEnds } from '@/services/session/untilSessionEnds';
import { showSnackBarMessage } from '@/services/snackBar';
import type { ConversationHandle } from '../conversation/useConversation';
import type { Addressee } from './api';
import { type ChosenItem, withImageNames } from './chosenItems';
import { useFailureAlert } from './NotSentNotice';
import type { PermissionKind } from './PermissionPrompt';
import { parcelsOf, type SendingProgress } from './parcels';

export type Attachments = ReturnType<typeof useAttachments>;

export const CAMERA: PickRequest = { from: 'camera', kind: 'photo', longestSide: 640 };
export const GALLERY: PickRequest = { from: 'gallery', kind: 'photoOrVideo', multiple: true };

const PROMPT_DELAY = 500;

/** The way of a file into one chat: choosing, preview, sending. It leaves the text in the input alone. */
export function useAttachments(conversation: ConversationHandle, ids: Addressee) {
  const { outbox, outboxKey, chat, reload, chime, status } = conversation;
  const chatKey = useId();
  const { sendings } = useWatched(outbox);
  const isSending = sendings.some(({ state, body }) => state === 'sending' && body === undefined);
  const failed = sendings.filter(({ state, name }) => state === 'failed' && name);
  const timers = useTimers();
  const alertOfFailure = useFailureAlert();
  const [chosen, setChosen] = useState<ChosenItem[]>([]);
  useTyping(chosen.length > 0 ? 'files' : '');
  /** Each waits for its preview: an iPhone may convert a video for a minute, and more is chosen meanwhile. */
  const [waiting, setWaiting] = useState<ChosenItem[][]>([]);
  useEffect(() => {
    const [next, ...others] = waiting;
    if (chosen.length > 0 || !next) return;
    setChosen(next);
    setWaiting(others);
  }, [chosen, waiting]);
  const showPreview = (items: ChosenItem[]) => setWaiting((before) => [...before, items]);
  const [isOpening, setOpening] = useState(false);
  const [progress, setProgress] = useState<SendingProgress>();
  const [missingPermission, setMissingPermission] = useState<PermissionKind>();
  const addressee: Addressee = Object.fromEntries(Object.entries(ids).filter(([, id]) => isPresent(id)));
  const isGroup = addressee.batchId !== undefined;

  const take = useStableCallback((files: PickedFile[], from: PickRequest['from']) => {
    const keepsNames = from === 'documents' || (isGroup && isIos());
    const isIphoneCamera = isIos() && from === 'camera';
    showPreview(keepsNames ? files : withImageNames(files, clock.now(), isIphoneCamera, failed));
  });
  const pickSafely = {
    camera: useSafePick(`${outboxKey} camera`, CAMERA, (files) => take(files, 'camera')),
    gallery: useSafePick(`${outboxKey} gallery`, GALLERY, (files) => take(files, 'gallery')),
  };

  async function pick(request: PickRequest) {
    setOpening(request.from === 'gallery');
    const result = await (request.from === 'documents' ? pickFiles : pickSafely[request.from])(request);
    setOpening(false);
    if (result.outcome === 'picked') {
      take(result.files, request.from);
    } else if (result.outcome === 'refused') {
      timers.after(PROMPT_DELAY, () => setMissingPermission(result.permission));
    } else if (result.outcome === 'failed') {
      logFailure('Choosing a file failed', result.error);
      showSnackBarMessage('negetive', 'The file could not be opened. Please try again.');
    }
  }

  async function send(canDownload: boolean) {
    setChosen([]);
    const parcels = parcelsOf(chosen, addressee, canDownload, setProgress);
    const outcomes = await untilSessionEnds(Promise.all(parcels.map((parcel) => outbox.send(parcel, chat))));
    setProgress(undefined);
    if (outcomes.every(({ isDone }) => isDone)) chime();
    else alertOfFailure();
    void reload();
  }

  return {
    /** Names the chat on this screen: another copy of it, or another child of the parent, may be open below. */
    chatKey,
    chosen,
    showPreview,
    changeChosen: (items: ChosenItem[]) => setChosen(items),
    pick,
    send: (canDownload: boolean) => inBackground(send(canDownload), 'Sending files'),
    /** The gallery is open, or has closed and the phone still converts a video. */
    isOpening,
    progress,
    isSending,
    /** Told once it is known of all. What an earlier run left may be seen to have arrived on the first page. */
    notSent: isSending || status === 'loading' ? [] : failed,
    missingPermission,
    closePrompt: () => setMissingPermission(undefined),
  };
}
