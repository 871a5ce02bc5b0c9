import type { Ref } from 'react';
import {
  Text as PlatformText,
  type TextProps as PlatformTextProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
} from 'react-native';
import { LiveText } from '@/platform/accessibility/LiveText';
import { lineExcess } from '@/platform/device';
import { Fonts, TextTones, TextVariants, Theme } from '@/theme';

export type TextProps = PlatformTextProps & {
  /** Sets the size and takes the bottom margin away: space such texts with their parent's `gap`. */
  variant?: keyof typeof TextVariants;
  tone?: keyof typeof TextTones;
  ref?: Ref<PlatformText>;
};

const LINE_HEIGHT = 22;

const body: TextStyle = {
  fontFamily: Fonts.book,
  fontSize: Theme.FONT_SIZE_MEDIUM,
  lineHeight: LINE_HEIGHT,
  color: Theme.DARK_TXT_COLOR,
};

const faces = StyleSheet.create({
  body,
  spaced: { marginBottom: Theme.SPACE_SMALL },
  bolder: { ...body, fontFamily: Fonts.medium },
  big: { ...body, fontFamily: Fonts.medium, fontSize: Theme.FONT_SIZE_XXXLARGE, textAlign: 'center' },
  initial: {
    fontFamily: Fonts.book,
    fontSize: Theme.FONT_SIZE_LARGE,
    lineHeight: LINE_HEIGHT,
    color: Theme.WHITE_COLOR,
  },
});

// Without their margin, which would win over a caller's `marginVertical`.
const variants = StyleSheet.create(
  Object.fromEntries(
    Object.entries(TextVariants).map(([name, { fontSize, lineHeight }]) => [name, { fontSize, lineHeight }]),
  ),
);
const tones = StyleSheet.create(TextTones);

/** Body text. */
export const Text = (props: TextProps) => drawText(faces.body, props);
/** The same face as `Text`: outlined buttons and the labels of choices. */
export const TextBold = (props: TextProps) => drawText(faces.body, props);
/** Titles, labels and filled buttons. */
export const TextBolder = (props: TextProps) => drawText(faces.bolder, props);
export const TextBigBolder = (props: TextProps) => drawText(faces.big, props);
/** The initial inside an avatar circle. */
export const ListItemAvtarText = (props: TextProps) => drawText(faces.initial, props);

function drawText(face: TextStyle, { variant, tone, style, ...props }: TextProps) {
  const own = variant ? variants[variant] : face !== faces.initial && faces.spaced;
  // A variant brings the line for its own size; only a size in the caller's style may need another.
  const { fontSize = variant ? 0 : (face.fontSize ?? 0), lineHeight } = StyleSheet.flatten(style) ?? {};
  // Large letters on the standard line would overlap, and lose their tails on Android.
  const needed = Math.ceil(fontSize * 1.3);
  // Only where it must: a style made while drawing is slow in a browser.
  const taller = lineHeight === undefined && needed > LINE_HEIGHT && { lineHeight: needed };
  const isLive = props['aria-live'] || props.role === 'alert' || props.role === 'status';
  const Drawn = isLive ? LiveText : PlatformText;
  const look: StyleProp<TextStyle>[] = [face, own, taller, tone && tones[tone], style];
  const excess = lineExcess(props.maxFontSizeMultiplier ?? Infinity);
  if (excess > 1) look.push({ lineHeight: (StyleSheet.flatten(look).lineHeight ?? LINE_HEIGHT) / excess });
  return <Drawn {...props} style={look} />;
}
