import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppIcon, type GlyphName, Icon, Theme } from '@/theme';
import { KitColors, Text, TextBolder, Touchable } from '@/widgets';

type Props = {
  icon?: GlyphName;
  title: string;
  /** The line under the title. */
  status?: string;
  /** Draws the status in red. */
  isMissing?: boolean;
  mark?: 'arrow' | 'tick' | 'none';
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** One thing of the profile, how far it is done, and the way to it. Edge to edge, with a line under it. */
export function ChecklistRow({ icon, title, status, isMissing, mark = 'arrow', onPress, style }: Props) {
  return (
    <Touchable feedback="highlight" onPress={onPress} style={[styles.row, style]}>
      {icon ? <AppIcon name={icon} size={20} color={Theme.LIGHT_TXT_COLOR} style={styles.icon} /> : null}
      <View style={styles.texts}>
        <TextBolder variant="subtitle">{title}</TextBolder>
        {status ? (
          <Text variant="note" tone={isMissing ? 'error' : 'muted'}>
            {status}
          </Text>
        ) : null}
      </View>
      {mark === 'none' ? null : <DoneMark isDone={mark === 'tick'} />}
    </Touchable>
  );
}

/** A green tick, or the arrow that leads to what is open. */
export function DoneMark({ isDone }: { isDone: boolean }) {
  if (!isDone) return <Icon name="chevron-right" size={20} color={Theme.LIGHT_TXT_COLOR} />;
  return (
    <View accessible role="img" aria-label="Done">
      <Icon name="check" size={22} color={KitColors.tick} />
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
