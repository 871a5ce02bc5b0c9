import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { ErrorLine } from '../inputs/ErrorLine';
import { fieldStyles } from '../inputs/fieldLooks';
import { Text, TextBolder } from '../text/Text';

export type PickerFaceProps = {
  /** What a screen reader calls the field. */
  label: string;
  /** Also writes the label above the field. */
  showLabel?: boolean;
  placeholder?: string;
  disabled?: boolean;
  /** Unlike a text field's, it counts as true when missing. */
  isValid?: boolean;
  errorMessage?: string;
  style?: StyleProp<ViewStyle>;
  frameStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

type Parts = {
  text: string | undefined;
  icon: ReactNode;
  /** The platform's picker, which lies unseen over the frame and takes its presses. */
  picker: (onFocusChange: (isFocused: boolean) => void) => ReactNode;
};

/** Makes a picker look like the kit's text fields. */
export function PickerFace({ text, icon, picker, isValid = true, ...face }: PickerFaceProps & Parts) {
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={face.style}>
      {face.showLabel ? <TextBolder style={fieldStyles.label}>{face.label}</TextBolder> : null}
      <View
        style={[
          fieldStyles.frame,
          fieldStyles.row,
          styles.frame,
          face.disabled && styles.disabled,
          face.frameStyle,
          isFocused && [fieldStyles.focused, fieldStyles.focusRing],
          !isValid && fieldStyles.invalid,
        ]}
      >
        <Text
          aria-hidden
          numberOfLines={2}
          maxFontSizeMultiplier={1.5}
          variant="body"
          style={[styles.text, !text && styles.placeholder, face.textStyle]}
        >
          {text || face.placeholder}
        </Text>
        {icon}
        {picker(setFocused)}
      </View>
      {!isValid && face.errorMessage ? <ErrorLine message={face.errorMessage} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', gap: 2, paddingLeft: Theme.INPUT_PADDING },
  disabled: { backgroundColor: Theme.LIGHT_GREY_COLOR },
  text: { flexGrow: 1, flexShrink: 1, paddingVertical: 4 },
  placeholder: { color: Theme.LIGHT_TXT_COLOR },
});
