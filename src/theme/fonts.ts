import { useFonts } from '@/platform/common/libraries';
import { ICON_FONT_FAMILY } from './glyphCodes';
import { italicFiles } from './italics';

/** Each weight is a family of its own: set `fontFamily`, never `fontWeight`, or Android drops the face. */
export const Fonts = { book: 'Figtree-Regular', medium: 'Figtree-SemiBold', bold: 'Figtree-Bold' } as const;

// File by file: the package's index would bundle all fourteen faces.
const fontFiles = {
  [Fonts.book]: require('@expo-google-fonts/figtree/400Regular/Figtree_400Regular.ttf'),
  [Fonts.medium]: require('@expo-google-fonts/figtree/600SemiBold/Figtree_600SemiBold.ttf'),
  [Fonts.bold]: require('@expo-google-fonts/figtree/700Bold/Figtree_700Bold.ttf'),
  [ICON_FONT_FAMILY]: require('@assets/fonts/brivolo.ttf'),
  ...italicFiles,
};

/** True once the fonts have loaded or failed to: the system's face is better than no app. */
export function useThemeFonts(): boolean {
  const [loaded, error] = useFonts(fontFiles);
  return loaded || error !== null;
}
