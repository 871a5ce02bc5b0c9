import { Theme } from './Theme';

/** The sizes of text, by what the text is. The weight comes from the component: `Text` or `TextBolder`. */
export const TextVariants = {
  figure: { fontSize: Theme.FONT_SIZE_XXXLARGE, lineHeight: 29 },
  headline: { fontSize: Theme.FONT_SIZE_XXLARGE, lineHeight: 26 },
  title: { fontSize: Theme.FONT_SIZE_XLARGE, lineHeight: 24 },
  subtitle: { fontSize: Theme.FONT_SIZE_LARGE, lineHeight: 22 },
  lead: { fontSize: 15, lineHeight: 22 },
  body: { fontSize: Theme.FONT_SIZE_MEDIUM, lineHeight: 22 },
  note: { fontSize: 13, lineHeight: 19 },
  caption: { fontSize: Theme.FONT_SIZE_SMALL, lineHeight: 18 },
  tag: { fontSize: Theme.FONT_SIZE_XSMALL, lineHeight: 18 },
} as const;

export const TextTones = {
  muted: { color: Theme.MEDIUM_TXT_COLOR },
  faint: { color: Theme.TEXT_LIGHT_COLOR },
  link: { color: Theme.SECONDARY_COLOR },
  error: { color: Theme.ERROR_TEXT_COLOR },
  white: { color: Theme.WHITE_COLOR },
} as const;
