import { StyleSheet } from 'react-native';
import { Fonts, TextVariants, Theme } from '@/theme';

/** What the views of the call popups share. */
export const callStyles = StyleSheet.create({
  column: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  action: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  title: { fontSize: Theme.FONT_SIZE_XLARGE, lineHeight: 24, textAlign: 'center' },
  sentence: { ...TextVariants.lead, marginBottom: Theme.SPACE_SMALL, textAlign: 'center' },
  note: {
    ...TextVariants.note,
    marginBottom: Theme.SPACE_SMALL,
    color: Theme.MEDIUM_TXT_COLOR,
    textAlign: 'center',
  },
  label: { ...TextVariants.body, flexShrink: 1 },
  greyLabel: { ...TextVariants.body, flexShrink: 1, color: Theme.MEDIUM_TXT_COLOR },
  link: { ...TextVariants.body, flexShrink: 1, color: Theme.SECONDARY_COLOR },
  bold: { fontFamily: Fonts.bold },
});
