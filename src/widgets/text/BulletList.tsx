import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, Theme } from '@/theme';
import { layout } from '../layout';
import { Text, TextBolder, type TextProps } from './Text';

type Props = Pick<TextProps, 'variant' | 'tone'> & {
  /** A line may hold bold words and inline links. */
  lines: readonly ReactNode[];
  mark?: 'bullet' | 'check' | 'number';
  bold?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Short lines, each behind a bullet, a green check or its number. */
export function BulletList({ lines, mark = 'bullet', variant = 'body', tone, bold, style }: Props) {
  const Line = bold ? TextBolder : Text;
  return (
    <View style={[layout.lines, style]}>
      {lines.map((line, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change places
        <View key={place} style={styles.point}>
          {mark === 'check' ? (
            <Icon name="check-circle-filled" size={20} color={Theme.POSITIVE_COLOR} />
          ) : (
            <Text aria-hidden={mark === 'bullet'} variant={variant} tone={tone} style={layout.evenFigures}>
              {mark === 'bullet' ? '•' : `${place + 1}.`}
            </Text>
          )}
          <Line variant={variant} tone={tone} style={layout.shrink}>
            {line}
          </Line>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ point: { flexDirection: 'row', gap: Theme.SPACE_MEDIUM } });
