import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useScreenSize } from '@/platform/device';
import { Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { TextBolder, type TextProps } from '../text/Text';

/** The header is one line that cannot wrap, so its texts follow the system font only this far. */
export const LARGEST_FONT_SCALE = 1.2;

const NARROW_SCREEN = 360;
export const useIsNarrow = () => useScreenSize().width < NARROW_SCREEN;

type HeaderChipProps = { label: string; onPress: () => void; children: ReactNode };

/** One figure of the header: a small pill inside a full touch area. */
export function HeaderChip({ label, onPress, children }: HeaderChipProps) {
  const isNarrow = useIsNarrow();
  return (
    <Touchable label={label} onPress={onPress} style={styles.area}>
      <View style={[styles.pill, isNarrow && styles.narrowPill]}>{children}</View>
    </Touchable>
  );
}

export function ChipText({ style, ...props }: TextProps) {
  return (
    <TextBolder
      numberOfLines={1}
      maxFontSizeMultiplier={LARGEST_FONT_SCALE}
      {...props}
      style={[styles.text, style]}
    />
  );
}

export function ChipPicture({ source, size }: { source: ImageSourcePropType; size: number }) {
  return <Image source={source} resizeMode="contain" style={{ width: size, height: size }} />;
}

const styles = StyleSheet.create({
  area: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
  pill: {
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: 15,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  narrowPill: { gap: 2, paddingHorizontal: 4 },
  text: { marginBottom: 0, fontSize: Theme.FONT_SIZE_SMALL },
});
