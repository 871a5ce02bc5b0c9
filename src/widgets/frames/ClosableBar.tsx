import { StyleSheet, View } from 'react-native';
import { Icon, Theme } from '@/theme';
import { TextBolder } from '../text/Text';
import { TopBar } from './TopBar';

type Props = {
  title?: string;
  /** Puts a green check or a yellow cross behind the title. */
  wasConducted?: boolean;
  onClose: () => void;
};

/** A bar with a cross. Its title wraps, where that of the usual bar would be cut. */
export function ClosableBar({ title, wasConducted, onClose }: Props) {
  return (
    <TopBar onClose={onClose}>
      <View style={styles.row}>
        {title ? (
          <TextBolder role="heading" variant="subtitle" maxFontSizeMultiplier={1.5} style={styles.title}>
            {title}
          </TextBolder>
        ) : null}
        {wasConducted === undefined ? null : <Icon size={22} {...(wasConducted ? HELD : NOT_HELD)} />}
      </View>
    </TopBar>
  );
}

const HELD = { name: 'check-circle-filled', color: Theme.POSITIVE_COLOR } as const;
const NOT_HELD = { name: 'close-circle-filled', color: Theme.PRO } as const;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_MEDIUM,
    paddingVertical: Theme.SPACE_SMALL,
  },
  title: { flexShrink: 1 },
});
