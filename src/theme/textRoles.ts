import { Theme } from './Theme';

const sized = (fontSize: number, lineHeight: number) => ({ fontSize, lineHeight, marginBottom: 0 });

/**
 * The sizes of text, by what the text is. The weight comes from the component: `Text` or `TextBolder`.
 * Where a widget takes only a style, spread one of these into it.
 */
export const TextVariants = {
  figure: sized(Theme.FONT_SIZE_XXXLARGE, 29),
  headline: sized(Theme.FONT_SIZE_XXLARGE, 26),
  title: sized(Theme.FONT_SIZE_XLARGE, 24),
  subtitle: sized(Theme.FONT_SIZE_LARGE, 22),
  lead: sized(Theme.FONT_SIZE_LEAD, 22),
  body: sized(Theme.FONT_SIZE_MEDIUM, 22),
  note: sized(Theme.FONT_SIZE_NOTE, 19),
  caption: sized(Theme.FONT_SIZE_SMALL, 18),
  tag: sized(Theme.FONT_SIZE_XSMALL, 18),
};

export const TextTones = {
  muted: { color: Theme.MEDIUM_TXT_COLOR },
  faint: { color: Theme.TEXT_LIGHT_COLOR },
  link: { color: Theme.SECONDARY_COLOR },
  error: { color: Theme.ERROR_TEXT_COLOR },
  white: { color: Theme.WHITE_COLOR },
} as const;
