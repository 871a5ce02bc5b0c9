import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icon, type IconName, Palette, Theme } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { Text, TextBolder } from '../text/Text';

type Props = {
  kind: keyof typeof KINDS;
  /** The sentence. It may hold a `<LinkText inline>`. */
  children: ReactNode;
  bold?: boolean;
  /** Gives it a cross. Once closed, it stays away for as long as it is mounted. */
  closable?: boolean;
  /** Gives it a cross, for a host that takes the strip away itself. */
  onClose?: () => void;
  role?: 'alert';
  style?: StyleProp<ViewStyle>;
};

type Kind = { box: ViewStyle; icon?: { name: IconName; color: string; size?: number }; text?: TextStyle };

/** A sentence that stands out from the page. It brings no margin of its own. */
export function NoticeStrip({ kind, children, bold, closable, onClose, role, style }: Props) {
  const [isClosed, setClosed] = useState(false);
  if (isClosed) return null;
  const { box, icon, text }: Kind = KINDS[kind];
  const Sentence = bold ? TextBolder : Text;

  function close() {
    if (closable) setClosed(true);
    onClose?.();
  }

  return (
    <View style={[styles.row, box, style]}>
      {icon ? <Icon size={22} {...icon} /> : null}
      <Sentence role={role} variant="body" maxFontSizeMultiplier={1.4} style={[styles.sentence, text]}>
        {children}
      </Sentence>
      {closable || onClose ? (
        <IconButton icon="close" label="Close notice" size={18} onPress={close} style={styles.cross} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: Theme.SPACE_MEDIUM },
  sentence: { flex: 1 },
  // Its touch area takes the place of the box's padding.
  cross: { marginVertical: -10, marginLeft: -Theme.SPACE_MEDIUM, marginRight: -Theme.SPACE_LARGE },
});

const padded = { paddingHorizontal: Theme.SPACE_LARGE, paddingVertical: 10, borderRadius: 10 };
const redIcon = { name: 'info', color: Theme.NEGETIVE_COLOR } as const;

const KINDS = {
  info: {
    box: { ...padded, backgroundColor: Theme.BLUE_BACKGROUND },
    icon: { name: 'info', color: Theme.SECONDARY_COLOR },
  },
  warning: { box: { ...padded, backgroundColor: Palette.paleRed } },
  hint: { box: { ...padded, backgroundColor: Theme.PALE_YELLOW_COLOR } },
  trouble: {
    box: { ...padded, borderWidth: 1, borderColor: Theme.HAIRLINE_COLOR, backgroundColor: Theme.WHITE_COLOR },
    icon: { name: 'warning', color: Theme.ORANGE_COLOR, size: 20 },
  },
  account: {
    box: { ...padded, borderWidth: 1, borderColor: Theme.NEGETIVE_COLOR },
    text: { lineHeight: 20, color: Theme.NEGETIVE_COLOR },
  },
  plain: { box: {}, icon: redIcon },
  error: { box: {}, icon: redIcon, text: { color: Theme.ERROR_TEXT_COLOR } },
} satisfies Record<string, Kind>;
