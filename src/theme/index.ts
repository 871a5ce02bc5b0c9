export { AppIcon, hasIcon } from './AppIcon';
export { Fonts, useThemeFonts } from './fonts';
export type { GlyphName } from './glyphCodes';
export { hasStandardIcon, Icon, type IconName } from './Icon';
export { Italics } from './italics';
export { type PictureName, Pictures } from './Pictures';
export { menuTriggerStyle, menuTriggerStyleHeader, themeStyle } from './styleSets';
export { Shadows, Theme } from './Theme';
export { TextTones, TextVariants } from './textRoles';
