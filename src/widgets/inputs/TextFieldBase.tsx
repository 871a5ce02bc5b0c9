import { type ReactNode, type Ref, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TextInput, type TextInputProps } from '@/platform/controls/TextInput';
import { Theme } from '@/theme';
import { Text, TextBolder } from '../text/Text';
import { ErrorLine } from './ErrorLine';
import { FIELD_LOOKS, type FieldLook, fieldStyles } from './fieldLooks';
import type { ValidationName } from './inputValidations';
import { type FieldHandle, useFieldHandle, useVerdict } from './useFieldHandle';

/** What every text field takes; the rest goes to the platform's text input. */
export type TextFieldProps = Omit<TextInputProps, 'style' | 'children'> & {
  label?: string;
  /** The outer box. */
  style?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
  ref?: Ref<FieldHandle>;
  refName?: Ref<FieldHandle>;
};

export type ErrorProps = {
  /** Missing counts as false: start with true. */
  isValid?: boolean;
  errorMessage?: string;
  validation?: ValidationName;
  errorStyle?: StyleProp<TextStyle>;
  /** "absolute" leaves an empty line under the error. */
  errorPosition?: 'absolute' | 'relative';
};

type TextFieldBaseProps = TextFieldProps &
  ErrorProps & {
    look: keyof typeof FIELD_LOOKS;
    /** Inside the frame, before and after the text. */
    left?: ReactNode;
    right?: ReactNode;
    frameStyle?: StyleProp<ViewStyle>;
    /** Lets a widget build on the frame, above the error line. */
    aroundFrame?: (frame: ReactNode) => ReactNode;
  };

/** A list such as "Monday,Tuesday" has no blank at which a line could end. */
const LISTED = /,(?=[^\s\d])/g;
const LINE_MAY_BREAK = '\u200b';

/** Label, frame, text input and error line. Typing never clears an error; only the field's holder does. */
export function TextFieldBase({
  look: lookName,
  label,
  left,
  right,
  aroundFrame,
  style,
  frameStyle,
  textInputStyle,
  errorStyle,
  errorPosition,
  isValid,
  errorMessage,
  validation,
  ref,
  refName,
  pointerEvents,
  ...input
}: TextFieldBaseProps) {
  const look: FieldLook = FIELD_LOOKS[lookName];
  const textInput = useRef<TextInput>(null);
  const block = useRef<View>(null);
  const [isFocused, setFocused] = useState(false);
  const [ownText, setOwnText] = useState(input.defaultValue ?? '');
  const [verdict, setVerdict] = useVerdict(
    { isValid: isValid === true, errorMessage: errorMessage ?? '' },
    look.holdsError,
  );
  useFieldHandle(
    [ref, refName],
    { ...verdict, value: input.value ?? ownText, validation },
    setVerdict,
    textInput,
    block,
  );

  const frameLook = [fieldStyles.frame, look.frame];
  const stateLook = [
    isFocused && [fieldStyles.focused, fieldStyles.focusRing],
    !verdict.isValid && !look.keepsBorder && fieldStyles.invalid,
  ];
  const textField = look.takesNoTyping ? (
    <Text variant="body" style={[styles.shownText, !input.value && styles.placeholder, textInputStyle]}>
      {input.value?.replace(LISTED, `$&${LINE_MAY_BREAK}`) || input.placeholder}
    </Text>
  ) : (
    <TextInput
      ref={textInput}
      aria-label={label?.trim() || input.placeholder}
      aria-invalid={!verdict.isValid}
      autoCorrect={look.autoCorrect ? undefined : false}
      placeholderTextColor={look.placeholderColor ?? Theme.LIGHT_TXT_COLOR}
      {...input}
      onChangeText={(text) => {
        if (input.value === undefined) setOwnText(text);
        input.onChangeText?.(text);
      }}
      onFocus={(event) => {
        setFocused(true);
        input.onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        input.onBlur?.(event);
      }}
      style={[
        fieldStyles.text,
        look.inputIsFrame ? [frameLook, stateLook] : styles.inFrame,
        input.multiline && styles.multiline,
        look.input,
        textInputStyle,
      ]}
    />
  );
  const frame = look.inputIsFrame ? (
    textField
  ) : (
    <View style={[fieldStyles.row, frameLook, frameStyle, stateLook]}>
      {left ? <View style={styles.left}>{left}</View> : null}
      {textField}
      {right}
    </View>
  );

  const hasErrorLine = !verdict.isValid && (verdict.errorMessage !== '' || look.showsEmptyError);
  return (
    <View ref={block} collapsable={false} style={[style, pointerEvents === 'none' && styles.untouchable]}>
      {label ? <TextBolder style={[fieldStyles.label, look.label]}>{label}</TextBolder> : null}
      {aroundFrame ? aroundFrame(frame) : frame}
      {hasErrorLine ? <ErrorLine message={verdict.errorMessage} style={errorStyle} /> : null}
      {!verdict.isValid && errorPosition === 'absolute' ? (
        <ErrorLine message="" style={[errorStyle, styles.spacer]} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  inFrame: { flex: 1, minWidth: 0, minHeight: 42 },
  shownText: { flex: 1, paddingVertical: 4, paddingHorizontal: Theme.INPUT_PADDING },
  placeholder: { color: Theme.LIGHT_TXT_COLOR },
  multiline: { minHeight: 100, lineHeight: 20, textAlignVertical: 'top' },
  left: { paddingLeft: 10 },
  spacer: { marginBottom: 10 },
  untouchable: { pointerEvents: 'none' },
});
