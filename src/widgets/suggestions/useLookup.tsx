import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLatest } from '@/services/hooks/useLatest';
import { logFailure } from '@/services/log';
import { Theme } from '@/theme';
import { LinkText } from '../text/LinkText';
import { Text } from '../text/Text';

/** For a field's suggestions: only the newest lookup counts, and `retry` repeats one that got no answer. */
export function useLookup() {
  const begin = useLatest();
  const [retry, setRetry] = useState<() => void>();

  function forget() {
    setRetry(undefined);
    return begin();
  }

  async function lookUp<Found>(load: () => Promise<Found>, show: (found: Found) => void) {
    const isLatest = forget();
    try {
      const found = await load();
      if (isLatest()) show(found);
    } catch (error) {
      logFailure('Looking up suggestions failed', error);
      if (isLatest()) setRetry(() => () => void lookUp(load, show));
    }
  }

  return { lookUp, forget, retry };
}

/** Stands where the suggestions would. */
export function LostLookup({ retry }: { retry: (() => void) | undefined }) {
  return retry ? (
    <Text aria-live="polite" variant="note" tone="muted" style={styles.lost}>
      The suggestions could not be loaded.{' '}
      <LinkText inline onPress={retry}>
        Try again
      </LinkText>
    </Text>
  ) : null;
}

const styles = StyleSheet.create({ lost: { marginTop: Theme.SPACE_SMALL } });
