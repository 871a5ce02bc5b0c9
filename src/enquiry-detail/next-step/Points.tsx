import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Icon, Theme } from '@/theme';
import { Text } from '@/widgets';

type Props = { lines: ReactNode[]; mark?: 'bullet' | 'check'; textStyle?: StyleProp<TextStyle> };

/** Short lines, each behind a bullet or a green check. */
export function Points({ lines, mark = 'bullet', textStyle }: Props) {
  return (
    <View style={styles.list}>
      {lines.map((line, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change places
        <View key={place} style={styles.point}>
          {mark === 'check' ? (
            <Icon name="check-circle-filled" size={20} color={Theme.POSITIVE_COLOR} />
          ) : (
            <Text aria-hidden style={[styles.bullet, textStyle]}>
              •
            </Text>
          )}
          <Text style={[styles.line, textStyle]}>{line}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: Theme.SPACE_SMALL },
  point: { flexDirection: 'row', gap: Theme.INPUT_PADDING },
  bullet: { marginBottom: 0 },
  line: { flex: 1, marginBottom: 0 },
});
