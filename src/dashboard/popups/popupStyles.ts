import { StyleSheet } from 'react-native';
import { Theme } from '@/theme';

/** One type scale for all of home's cards. */
export const popupStyles = StyleSheet.create({
  column: { alignItems: 'center', gap: Theme.SPACE_LARGE },
  title: { flexShrink: 1, marginBottom: 0, fontSize: Theme.FONT_SIZE_XLARGE, textAlign: 'center' },
  text: { marginBottom: 0, fontSize: 15, color: Theme.MEDIUM_TXT_COLOR, textAlign: 'center' },
});
