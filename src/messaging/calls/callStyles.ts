import { StyleSheet } from 'react-native';
import { Fonts, Theme } from '@/theme';

/** What the views of the call popups share. */
export const callStyles = StyleSheet.create({
  column: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  action: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  title: { fontSize: Theme.FONT_SIZE_XLARGE, textAlign: 'center' },
  sentence: { fontSize: 15, textAlign: 'center' },
  note: { fontSize: 13, lineHeight: 19, color: Theme.MEDIUM_TXT_COLOR, textAlign: 'center' },
  label: { flexShrink: 1, marginBottom: 0 },
  greyLabel: { flexShrink: 1, marginBottom: 0, color: Theme.MEDIUM_TXT_COLOR },
  link: { flexShrink: 1, marginBottom: 0, color: Theme.SECONDARY_COLOR },
  bold: { fontFamily: Fonts.bold },
});
