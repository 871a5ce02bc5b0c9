import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatest } from '@/services/hooks/useLatest';
import { logFailure } from '@/services/log';
import { Theme } from '@/theme';
import { useScrollIntoView } from '../frames/FormPage';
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

  async function lookUp<Found>(
    load: (isLatest: () => boolean) => Promise<Found>,
    show: (found: Found) => void,
  ) {
    const isLatest = forget();
    try {
      const found = await load(isLatest);
      if (isLatest()) show(found);
    } catch (error) {
      logFailure('Looking up suggestions failed', error);
      if (isLatest()) setRetry(() => () => void lookUp(load, show));
    }
  }

  return { lookUp, forget, retry };
}

type LostLookupProps = { retry: (() => void) | undefined; hasFoundNothing?: boolean };

/** Stands where the suggestions would. */
export function LostLookup({ retry, hasFoundNothing }: LostLookupProps) {
  const line = useRef<View>(null);
  const scrollIntoView = useScrollIntoView();
  if (!retry && !hasFoundNothing) return null;
  return (
    <View ref={line} onLayout={() => scrollIntoView(line.current, { asNeeded: true })} style={styles.lost}>
      <Text role="status" variant="note" tone="muted">
        {retry ? 'The suggestions could not be loaded. ' : 'Nothing found. Please try another word.'}
        {retry ? (
          <LinkText inline onPress={retry}>
            Try again
          </LinkText>
        ) : null}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ lost: { marginTop: Theme.SPACE_SMALL } });
