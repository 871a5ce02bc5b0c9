import { useEffect, useState } from 'react';
import { videoClass } from '@/services/video-class/videoClass';
import { Pictures } from '@/theme';
import { Button, EmptyState } from '@/widgets';
import { CoveringPage } from './CoveringPage';

const FAILURES = {
  INSUFFICIENT_STORAGE: {
    picture: Pictures.state_error,
    text: 'Loading failed: Your device storage is full. Please free up space and try again.',
  },
  NETWORK_ERROR: {
    picture: Pictures.state_offline,
    text: 'Connection lost during loading. Please check your internet and try again.',
  },
};

/** Shows itself when what meetings need could not be fetched. */
export function SdkErrorView({ onRetry }: { onRetry: () => void }) {
  const [errorCode, setErrorCode] = useState<keyof typeof FAILURES>();
  useEffect(
    () =>
      videoClass.onEvent((event) => {
        if (event.type === 'SDK_FAILED' && event.errorCode !== 'OTHER') setErrorCode(event.errorCode);
      }),
    [],
  );
  if (!errorCode) return null;

  const hide = () => setErrorCode(undefined);
  function retry() {
    hide();
    onRetry();
  }

  return (
    <CoveringPage label="Loading failed" onClose={hide}>
      <EmptyState {...FAILURES[errorCode]}>
        <Button onPress={retry} containerStyle={{ minWidth: 160 }}>
          Retry
        </Button>
      </EmptyState>
    </CoveringPage>
  );
}
