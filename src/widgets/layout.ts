import { StyleSheet } from 'react-native';
import { Theme } from '@/theme';

/** How pages most often place their parts. */
export const layout = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Theme.PAGE_BACKGROUND },
  lines: { gap: Theme.SPACE_SMALL },
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  wrappingRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Theme.SPACE_MEDIUM,
  },
  topRow: { flexDirection: 'row', alignItems: 'flex-start' },
  fill: { flex: 1, minWidth: 0 },
  shrink: { flexShrink: 1 },
  atStart: { alignSelf: 'flex-start' },
  centred: { textAlign: 'center' },
  listRow: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: Theme.SPACE_LARGE,
    paddingVertical: Theme.SPACE_LARGE,
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
  },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: Theme.SPACE_MEDIUM },
  button: { flexGrow: 1 },
  option: { minHeight: 44, justifyContent: 'center', padding: Theme.SPACE_LARGE },
});
