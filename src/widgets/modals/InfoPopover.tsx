import { type ReactNode, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { Glyph, type GlyphSource } from '../pictures/Glyph';
import { LinkText } from '../text/LinkText';
import { Text, TextBolder } from '../text/Text';
import { AnchoredPopover } from './AnchoredPopover';

type InfoPopoverProps = {
  /** What a screen reader calls the icon, for example "About this price". */
  label: string;
  title?: string;
  text: ReactNode;
  link?: { label: string; onPress: () => void };
  /** Null leaves `children` as the only thing to press. */
  icon?: GlyphSource | null;
  size?: number;
  color?: string;
  /** Stand before the icon and open the explanation too. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** An icon that explains something when it is pressed. */
export function InfoPopover({
  label,
  title,
  text,
  link,
  icon = 'info',
  size = 18,
  color = Theme.LIGHT_TXT_COLOR,
  children,
  style,
}: InfoPopoverProps) {
  const anchor = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);

  function follow() {
    setOpen(false);
    link?.onPress();
  }

  return (
    <>
      <Touchable
        ref={anchor}
        label={label}
        aria-expanded={isOpen}
        onPress={() => setOpen(true)}
        style={[styles.trigger, style]}
      >
        {children}
        {icon ? <Glyph icon={icon} size={size} color={color} /> : null}
      </Touchable>
      <AnchoredPopover anchor={anchor} label={label} visible={isOpen} onClose={() => setOpen(false)}>
        <View style={[styles.explanation, link && styles.aboveLink]}>
          {title ? <TextBolder>{title}</TextBolder> : null}
          <Text variant="body">{text}</Text>
          {link ? <LinkText onPress={follow}>{link.label}</LinkText> : null}
        </View>
      </AnchoredPopover>
    </>
  );
}

const styles = StyleSheet.create({
  trigger: {
    minWidth: 44,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  explanation: { paddingHorizontal: 16, paddingVertical: 12 },
  aboveLink: { paddingBottom: 2 },
});
