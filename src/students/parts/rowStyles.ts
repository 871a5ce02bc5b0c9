import { StyleSheet } from 'react-native';
import { Theme } from '@/theme';

/** What the rows of students, groups and classes have in common. */
export const rowStyles = StyleSheet.create({
  line: { borderBottomWidth: 1, borderColor: Theme.HAIRLINE_COLOR, backgroundColor: Theme.WHITE_COLOR },
  /** An avatar and a line or two. */
  short: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_LARGE,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_MEDIUM,
  },
  /** An avatar, many lines, and a column of buttons. */
  tall: { flexDirection: 'row', paddingLeft: Theme.SPACE_XLARGE, paddingRight: Theme.SPACE_SMALL },
  avatar: { marginTop: Theme.SPACE_LARGE },
  details: { flex: 1, gap: 1, paddingVertical: Theme.SPACE_LARGE, paddingLeft: Theme.SPACE_LARGE },
  buttons: { alignItems: 'center', paddingVertical: 2 },
  links: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Theme.SPACE_XLARGE },
});
