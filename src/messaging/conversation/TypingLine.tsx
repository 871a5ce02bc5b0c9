import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { announce } from '@/platform/accessibility/screenReader';
import { Theme } from '@/theme';
import { Text } from '@/widgets';

export const firstNameOf = (name: string) => name.trim().split(' ')[0] ?? '';

export function TypingLine({ name, words = 'is Typing...' }: { name: string; words?: string }) {
  const line = `${name} ${words}`;
  useEffect(() => announce(line), [line]);
  return (
    <Text numberOfLines={1} variant="note" tone="muted" style={styles.line}>
      {line}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { marginBottom: Theme.SPACE_SMALL, paddingHorizontal: 16, lineHeight: 22 },
});
