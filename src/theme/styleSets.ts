import { Theme } from './Theme';

// Part of the documented interface. Nothing here uses it yet.

export const themeStyle = {
  titleFont: { fontSize: Theme.FONT_SIZE_XLARGE, textAlign: 'center', marginBottom: 20 },
} as const;

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const triggerTouchable = { underlayColor: Theme.LIGHT_TXT_COLOR, style: { borderRadius: 25 } } as const;

/** The trigger of a popup menu inside a page. */
export const menuTriggerStyle = {
  triggerOuterWrapper: { backgroundColor: Theme.WHITE_COLOR, marginRight: -5, marginTop: -5 },
  triggerWrapper: { backgroundColor: Theme.WHITE_COLOR, ...centred, padding: 10 },
  triggerTouchable,
} as const;

/** The trigger of a popup menu in a header. */
export const menuTriggerStyleHeader = {
  triggerOuterWrapper: { backgroundColor: Theme.OFF_WHITE_COLOR, marginRight: -2, marginTop: -1 },
  triggerWrapper: { backgroundColor: Theme.OFF_WHITE_COLOR, ...centred, padding: 5 },
  triggerTouchable,
} as const;
