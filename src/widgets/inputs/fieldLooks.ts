import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Fonts, Palette, Theme } from '@/theme';

export type FieldLook = {
  /** The border belongs to the text input itself, so that the caller's input style can change it. */
  inputIsFrame?: boolean;
  frame?: ViewStyle;
  input?: TextStyle;
  label?: TextStyle;
  placeholderColor?: string;
  /** Only the line under the field tells of an error. */
  keepsBorder?: boolean;
  /** An invalid field has its error line even without a message. */
  showsEmptyError?: boolean;
  /** The error is copied from the props once; afterwards only `setError` changes it. */
  holdsError?: boolean;
  autoCorrect?: boolean;
  /** Text stands in the input's place: unlike an input, it takes as many lines as it needs. */
  takesNoTyping?: boolean;
};

/** Shared with the fields that open a picker instead of the keyboard. */
export const fieldStyles = StyleSheet.create({
  label: { marginTop: 10, letterSpacing: 0.5 },
  frame: {
    minHeight: 44,
    borderWidth: 1,
    borderColor: Theme.BORDER_COLOR,
    borderRadius: Theme.BORDER_RADIUS,
    backgroundColor: Theme.WHITE_COLOR,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  focused: { borderColor: Theme.SECONDARY_COLOR },
  invalid: { borderColor: Theme.ERROR_BORDER_COLOR },
  focusRing: { boxShadow: `0 0 0 3px ${Palette.focusRing}` },
  text: {
    padding: Theme.INPUT_PADDING,
    fontFamily: Fonts.book,
    fontSize: Theme.FONT_SIZE_MEDIUM,
    color: Theme.DARK_TXT_COLOR,
    // The frame shows the focus, in place of the browser's own ring.
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
});

const larger = { fontSize: Theme.FONT_SIZE_LEAD, letterSpacing: 0 };
const errorBlock = { inputIsFrame: true, input: { letterSpacing: 0.5 } };
const logIn = { label: larger, placeholderColor: Palette.palePlaceholder };

export const FIELD_LOOKS = {
  plain: { inputIsFrame: true, input: larger, label: larger },
  errorBlock,
  held: { ...errorBlock, holdsError: true, showsEmptyError: true },
  dropDown: { frame: { overflow: 'hidden' }, holdsError: true, showsEmptyError: true, takesNoTyping: true },
  underlined: { ...errorBlock, frame: { borderWidth: 0, borderBottomWidth: 1, borderRadius: 0 } },
  withButton: {},
  logIn,
  promoCode: {
    ...logIn,
    keepsBorder: true,
    frame: { borderRadius: 5, borderColor: Palette.promoBorder },
    input: { fontSize: Theme.FONT_SIZE_SMALL, color: Palette.promoText },
  },
  buttonInside: { placeholderColor: Palette.palePlaceholder, keepsBorder: true, showsEmptyError: true },
  imageButtonInside: {
    frame: { borderWidth: StyleSheet.hairlineWidth, overflow: 'hidden' },
    input: larger,
    keepsBorder: true,
    holdsError: true,
    showsEmptyError: true,
  },
  multiLine: {
    inputIsFrame: true,
    input: { maxHeight: 100, marginBottom: 20 },
    placeholderColor: Palette.palePlaceholder,
    autoCorrect: true,
  },
  price: { input: { ...larger, paddingLeft: 0 } },
  search: { input: larger },
} satisfies Record<string, FieldLook>;
