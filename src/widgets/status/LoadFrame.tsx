import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimers } from '@/services/clock';
import type { LoadStatus } from '@/services/hooks/useLoaded';
import { GONE, NO_ANSWER } from '@/services/network/RequestError';
import { SOMETHING_WENT_WRONG } from '@/services/snackBar';
import { Button } from '../buttons/buttons';
import { LinkText } from '../text/LinkText';
import { EmptyState } from './EmptyState';
import { SpinnerWithLabel } from './Spinner';

export type { LoadStatus };

type LoadFrameProps = {
  status: LoadStatus;
  /** Stands under the spinner. */
  label?: string;
  /** Says what failed. */
  message?: string;
  onRetry: () => void;
  /** Offered after a failure or a long wait, for a screen without a back button of its own. */
  wayOut?: { label: string; onPress: () => void };
  children?: ReactNode;
};

/** The loading and the failed face of a screen; its `children` once it is ready. */
export function LoadFrame({ status, label, message, onRetry, wayOut, children }: LoadFrameProps) {
  if (status === 'ready') return children;
  if (status === 'loading') return <Waiting label={label} wayOut={wayOut} />;
  return (
    <EmptyState icon={message === NO_ANSWER ? 'wifi-off' : 'warning'} text={message || SOMETHING_WENT_WRONG}>
      {message === GONE ? null : (
        <Button onPress={onRetry} containerStyle={styles.retry}>
          Try again
        </Button>
      )}
      {wayOut ? <LinkText onPress={wayOut.onPress}>{wayOut.label}</LinkText> : null}
    </EmptyState>
  );
}

/** An ordinary load is over long before this, and should not flash its way out. */
const PATIENCE = 4000;

function Waiting({ label, wayOut }: Pick<LoadFrameProps, 'label' | 'wayOut'>) {
  const [isSlow, setSlow] = useState(false);
  const timers = useTimers();
  useEffect(() => timers.after(PATIENCE, () => setSlow(true)), [timers]);
  return (
    <>
      <SpinnerWithLabel label={label} style={styles.loading} />
      {isSlow && wayOut ? (
        <View style={styles.wayOut}>
          <LinkText onPress={wayOut.onPress}>{wayOut.label}</LinkText>
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  loading: { paddingVertical: 32 },
  wayOut: { position: 'absolute', bottom: 32, alignSelf: 'center' },
  retry: { minWidth: 160 },
});
