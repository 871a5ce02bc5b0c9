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
  /** A 1 as wide as a 2, so that what stands behind them begins at the same place. */
  evenFigures: { fontVariant: ['tabular-nums'] },
  listRow: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: Theme.SPACE_LARGE,
    paddingVertical: Theme.SPACE_LARGE,
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
  },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: Theme.SPACE_MEDIUM },
  /** Equal halves of a row, or one under the other where a label needs more. */
  button: { flexGrow: 1, minWidth: '48%', maxWidth: '100%', paddingHorizontal: Theme.SPACE_MEDIUM },
  /** What stays in sight below a page that scrolls. */
  foot: {
    gap: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_MEDIUM,
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
  option: { minHeight: 44, justifyContent: 'center', padding: Theme.SPACE_LARGE },
});
