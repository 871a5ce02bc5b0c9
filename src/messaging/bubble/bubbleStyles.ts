import { StyleSheet } from 'react-native';
import { TextVariants, Theme } from '@/theme';

export const bubbleStyles = StyleSheet.create({
  bubble: { maxWidth: '100%', paddingHorizontal: 12, paddingVertical: 8, borderRadius: 18 },
  incoming: { borderBottomLeftRadius: 0, backgroundColor: Theme.INCOMING_MESSAGE_COLOR },
  outgoing: { borderBottomRightRadius: 0, backgroundColor: Theme.OUTGOING_MESSAGE_COLOR },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  column: { flexShrink: 1 },
  text: { ...TextVariants.lead, flexShrink: 1, lineHeight: 21 },
  detail: { ...TextVariants.note, flexShrink: 1, lineHeight: 18, color: Theme.MEDIUM_TXT_COLOR },
  small: {
    ...TextVariants.tag,
    flexShrink: 1,
    fontSize: Theme.FONT_SIZE_BADGE,
    color: Theme.LIGHT_TXT_COLOR,
  },
  link: { ...TextVariants.note, flexShrink: 1, lineHeight: 22, color: Theme.SECONDARY_COLOR },
  /** A full touch area that takes the room of one line. */
  action: { minHeight: 44, marginVertical: -10, flexDirection: 'row', alignItems: 'center', gap: 4 },
});
