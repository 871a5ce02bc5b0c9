import { StyleSheet } from 'react-native';
import { Theme } from '@/theme';
import { Text } from '@/widgets';

export const firstNameOf = (name: string) => name.trim().split(' ')[0] ?? '';

export function TypingLine({ name, words = 'is Typing...' }: { name: string; words?: string }) {
  return (
    <Text role="status" numberOfLines={1} variant="note" tone="muted" style={styles.line}>
      {`${name} ${words}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { marginBottom: Theme.SPACE_SMALL, paddingHorizontal: 16, lineHeight: 22 },
});
