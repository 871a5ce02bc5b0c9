import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SOMETHING_WENT_WRONG } from '@/services/snackBar';
import { Button } from '../buttons/buttons';
import { LinkText } from '../text/LinkText';
import { EmptyState } from './EmptyState';
import { SpinnerWithLabel } from './Spinner';

export type LoadStatus = 'loading' | 'failed' | 'ready';

export type LoadFrameProps = {
  status: LoadStatus;
  /** Stands under the spinner. */
  label?: string;
  /** Says what failed. */
  message?: string;
  onRetry: () => void;
  /** Offered after a failure, for a screen without a back button of its own. */
  wayOut?: { label: string; onPress: () => void };
  children?: ReactNode;
};

/** The loading and the failed face of a screen; its `children` once it is ready. */
export function LoadFrame({ status, label, message, onRetry, wayOut, children }: LoadFrameProps) {
  if (status === 'ready') return children;
  if (status === 'loading') return <SpinnerWithLabel label={label} style={styles.loading} />;
  return (
    <EmptyState icon="wifi-off" text={message || SOMETHING_WENT_WRONG}>
      <Button onPress={onRetry} containerStyle={styles.retry}>
        Try again
      </Button>
      {wayOut ? <LinkText onPress={wayOut.onPress}>{wayOut.label}</LinkText> : null}
    </EmptyState>
  );
}

const styles = StyleSheet.create({
  loading: { paddingVertical: 32 },
  retry: { minWidth: 160 },
});
