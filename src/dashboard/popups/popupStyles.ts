import { StyleSheet } from 'react-native';
import { TextVariants, Theme } from '@/theme';

/** One type scale for all of home's cards. */
export const popupStyles = StyleSheet.create({
  column: { alignItems: 'center', gap: Theme.SPACE_LARGE },
  title: { ...TextVariants.title, flexShrink: 1, textAlign: 'center' },
  text: { ...TextVariants.lead, color: Theme.MEDIUM_TXT_COLOR, textAlign: 'center' },
});
