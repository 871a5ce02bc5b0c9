import { type ReactNode, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { Touchable } from '../buttons/Touchable';
import { Glyph, type GlyphSource } from '../pictures/Glyph';
import { Text } from '../text/Text';
import { AnchoredPopover, type AnchoredPopoverProps } from './AnchoredPopover';

export type MenuOption = {
  label: string;
  onPress: () => void;
  icon?: GlyphSource;
  destructive?: boolean;
  disabled?: boolean;
  /** Stands at the right end of the row, and takes its own presses. */
  beside?: ReactNode;
};

type OptionsMenuProps = {
  options: MenuOption[];
  label?: string;
  icon?: GlyphSource;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** Three dots that open a menu; nothing when there are no options. */
export function OptionsMenu({
  options,
  label = 'More options',
  icon = 'dots-vertical',
  size = 20,
  color = Theme.LIGHT_TXT_COLOR,
  style,
}: OptionsMenuProps) {
  const anchor = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  if (options.length === 0) return null;
  return (
    <>
      <IconButton
        ref={anchor}
        icon={icon}
        label={label}
        size={size}
        color={color}
        style={style}
        aria-expanded={isOpen}
        onPress={() => setOpen(true)}
      />
      <PopoverMenu
        anchor={anchor}
        label={label}
        options={options}
        visible={isOpen}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

/** The menu alone, for a host that opens it itself, for example on a long press. */
export function PopoverMenu({
  options,
  ...popover
}: Omit<AnchoredPopoverProps, 'children'> & { options: MenuOption[] }) {
  return (
    <AnchoredPopover align="end" {...popover}>
      <View role="menu" style={styles.menu}>
        {options.map(({ label, icon, destructive, disabled, beside, onPress }) => {
          const usableColor = destructive ? Theme.NEGETIVE_COLOR : Theme.DARK_TXT_COLOR;
          const color = disabled ? Theme.LIGHT_TXT_COLOR : usableColor;
          return (
            <View key={label} style={styles.row}>
              <Touchable
                role="menuitem"
                label={label}
                feedback="highlight"
                disabled={disabled}
                style={styles.option}
                onPress={() => {
                  popover.onClose();
                  onPress();
                }}
              >
                {icon ? <Glyph icon={icon} size={20} color={color} /> : null}
                <Text variant="lead" style={[styles.label, { color }]}>
                  {label}
                </Text>
              </Touchable>
              {beside}
            </View>
          );
        })}
      </View>
    </AnchoredPopover>
  );
}

const styles = StyleSheet.create({
  menu: { minWidth: 180, paddingVertical: 6 },
  row: { flexDirection: 'row', alignItems: 'center' },
  option: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 6,
  },
  label: { flexShrink: 1 },
});
