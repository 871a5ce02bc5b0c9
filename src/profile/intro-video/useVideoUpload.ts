import { useRef, useState } from 'react';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { logFailure } from '@/services/log';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { failedWith } from '@/services/network/RequestError';
import { showToast } from '@/services/showToast';
import { saveIntroVideo, type VideoChange } from './api';

export type VideoUpload = ReturnType<typeof useVideoUpload>;

const FAILED = 'Some error occured';

/** One upload at a time. It goes on when the screen is left, and closes the screen when it has worked. */
export function useVideoUpload(onUploaded?: () => void) {
  const close = useCloseScreen();
  const running = useRef<AbortController>(undefined);
  const [percent, setPercent] = useState(0);

  const [send, isUploading] = useSubmitOnce(async (change: VideoChange) => {
    running.current = new AbortController();
    setPercent(0);
    await saveIntroVideo(change, {
      signal: running.current.signal,
      onProgress: (sent, total) => total > 0 && setPercent(Math.floor((100 * sent) / total)),
    });
    onUploaded?.();
    close();
  }, tellUploadFailed);

  return { send, isUploading, percent, cancel: () => (isUploading ? running.current?.abort() : close()) };
}

function tellUploadFailed(error: unknown) {
  if (failedWith(error, 'cancelled')) return;
  logFailure('The intro video was not uploaded', error);
  showToast(FAILED);
}
