import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppIcon, type GlyphName, Icon, Palette, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { Text, TextBolder } from '../text/Text';

type Props = {
  icon?: GlyphName;
  title: string;
  /** The line under the title. */
  status?: string;
  /** Draws the status in red. */
  isMissing?: boolean;
  mark?: 'arrow' | 'tick' | 'none';
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Between the title and the status. */
  children?: ReactNode;
};

/** One thing to give or do, how far it is done, and the way to it. Edge to edge, with a line under it. */
export function ChecklistRow({
  icon,
  title,
  status,
  isMissing,
  mark = 'arrow',
  onPress,
  style,
  children,
}: Props) {
  const contents = (
    <>
      {icon ? <AppIcon name={icon} size={20} color={Theme.LIGHT_TXT_COLOR} style={styles.icon} /> : null}
      <View style={styles.texts}>
        <TextBolder variant="subtitle">{title}</TextBolder>
        {children}
        {status ? (
          <Text variant="note" tone={isMissing ? 'error' : 'muted'}>
            {status}
          </Text>
        ) : null}
      </View>
      {mark === 'none' ? null : <TickOrArrow isDone={mark === 'tick'} />}
    </>
  );
  if (!onPress) return <View style={[styles.row, style]}>{contents}</View>;
  return (
    <Touchable feedback="highlight" onPress={onPress} style={[styles.row, style]}>
      {contents}
    </Touchable>
  );
}

/** A green tick, or the arrow that leads to what is open. */
export function TickOrArrow({ isDone }: { isDone: boolean }) {
  if (!isDone) return <Icon name="chevron-right" size={20} color={Theme.LIGHT_TXT_COLOR} />;
  return (
    <View accessible role="img" aria-label="Done">
      <Icon name="check" size={22} color={Palette.tick} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_XLARGE,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_LARGE,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
  icon: { width: 24, textAlign: 'center' },
  texts: { flex: 1, gap: 2 },
});
