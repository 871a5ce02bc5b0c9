import type { TextStyle } from 'react-native';

// A phone does not slant a font that the app has loaded, so italics are faces of their own.
export const italicFiles: Record<string, number> = {
  'Figtree-Italic': require('@expo-google-fonts/figtree/400Regular_Italic/Figtree_400Regular_Italic.ttf'),
  'Figtree-BoldItalic': require('@expo-google-fonts/figtree/700Bold_Italic/Figtree_700Bold_Italic.ttf'),
};

export const Italics: Record<'book' | 'bold', TextStyle> = {
  book: { fontFamily: 'Figtree-Italic' },
  bold: { fontFamily: 'Figtree-BoldItalic' },
};
