import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Theme } from '@/theme';
import { BackButton } from '../buttons/BackButton';
import { IconButton } from '../buttons/IconButton';
import { layout } from '../layout';
import { TextBolder } from '../text/Text';

type TopBarProps = {
  title?: string;
  /** Puts a green check or a yellow cross behind the title. */
  wasConducted?: boolean;
  /** Without it there is no arrow. */
  onBack?: () => void;
  /** A cross at the right, for a page that is closed rather than left. Its title is never cut. */
  onClose?: () => void;
  beforeTitle?: ReactNode;
  right?: ReactNode;
  /** No line under the bar. */
  isFlat?: boolean;
  /** In the place of the title. */
  children?: ReactNode;
};

/** The bar at the top of a screen: the navigator's header, and that of screens that draw their own. */
export function TopBar({
  title,
  wasConducted,
  onBack,
  onClose,
  beforeTitle,
  right,
  isFlat,
  children,
}: TopBarProps) {
  return (
    <View style={[styles.bar, !isFlat && styles.line, !onBack && styles.withoutArrow]}>
      {onBack && <BackButton onPress={onBack} />}
      {beforeTitle}
      <View style={layout.fill}>
        {children ?? (
          <View style={layout.row}>
            {title ? (
              <TextBolder
                role="heading"
                numberOfLines={onClose ? undefined : 2}
                maxFontSizeMultiplier={1.5}
                variant="subtitle"
                style={styles.title}
              >
                {title}
              </TextBolder>
            ) : null}
            {wasConducted === undefined ? null : <Icon size={22} {...(wasConducted ? HELD : NOT_HELD)} />}
          </View>
        )}
      </View>
      {right}
      {onClose && <IconButton icon="close" label="Close" onPress={onClose} />}
    </View>
  );
}

const HELD = { name: 'check-circle-filled', color: Theme.POSITIVE_COLOR } as const;
const NOT_HELD = { name: 'close-circle-filled', color: Theme.PRO } as const;

const styles = StyleSheet.create({
  bar: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.INPUT_PADDING,
    paddingHorizontal: Theme.SPACE_SMALL,
    backgroundColor: Theme.WHITE_COLOR,
  },
  line: { borderBottomWidth: 1, borderBottomColor: Theme.HAIRLINE_COLOR },
  withoutArrow: { paddingLeft: Theme.SPACE_XLARGE },
  // Room around two lines. In a padding the browser would show the top of a third.
  title: { flexShrink: 1, marginVertical: 6 },
});
