import { isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { Spinner } from '../status/Spinner';
import { Text, TextBold } from '../text/Text';
import { type ErrorProps, TextFieldBase, type TextFieldProps } from './TextFieldBase';

export type ErrorFieldProps = TextFieldProps & ErrorProps;
type IconFieldProps = ErrorFieldProps & { fieldIcon?: ReactNode };

type InputProps = TextFieldProps & { textColor?: string; inputContainerStyle?: StyleProp<TextStyle> };

/** A labelled field that is never in error. */
export function Input({
  textColor = Theme.DARK_TXT_COLOR,
  inputContainerStyle,
  textInputStyle,
  ...props
}: InputProps) {
  return (
    <TextFieldBase
      look="plain"
      isValid
      textInputStyle={[{ color: textColor }, textInputStyle, inputContainerStyle]}
      {...props}
    />
  );
}

/** The usual field of a form: it shows the error that its props give. */
export function InputWithErrorBlock(props: ErrorFieldProps) {
  return <TextFieldBase look="errorBlock" {...props} />;
}

/** Takes its first error from the props, and every later one from `setError` alone. */
export function InputFieldWithErrorNew(props: ErrorFieldProps) {
  return <TextFieldBase look="held" {...props} />;
}

type ErrorButtonProps = IconFieldProps & {
  showButton?: boolean;
  buttonText?: string;
  onButtonpress?: () => void;
};

export function InputFieldWithErrorButton({
  fieldIcon,
  showButton,
  buttonText,
  onButtonpress,
  ...props
}: ErrorButtonProps) {
  const button = showButton ? (
    <Touchable onPress={onButtonpress} style={styles.slot}>
      <TextBold style={[styles.slotText, styles.smallSlotText]}>{buttonText}</TextBold>
    </Touchable>
  ) : null;
  return <TextFieldBase look="withButton" left={fieldIcon} right={button} {...props} />;
}

export function LogInInputWithErrorBlock({ fieldIcon, ...props }: IconFieldProps) {
  return <TextFieldBase look="logIn" left={fieldIcon} {...props} />;
}

export function PromoCodeInputWithErrorBlock({ fieldIcon, ...props }: IconFieldProps) {
  return <TextFieldBase look="promoCode" left={fieldIcon} {...props} />;
}

type ButtonInsideProps = Omit<IconFieldProps, 'label'> & {
  showOtp?: boolean;
  isSendingOtp?: boolean;
  /** A text, or an element; an element with an `onPress` of its own takes the press itself. */
  buttonText?: ReactNode;
  otpButtonpress?: () => void;
};

export function InputWithButtonInside({
  fieldIcon,
  showOtp,
  isSendingOtp,
  buttonText,
  otpButtonpress,
  ...props
}: ButtonInsideProps) {
  function drawSlot() {
    if (isSendingOtp) return <Spinner style={styles.slot} />;
    if (isValidElement<{ onPress?: unknown }>(buttonText) && buttonText.props.onPress) {
      return <View style={styles.slot}>{buttonText}</View>;
    }
    return (
      <Touchable onPress={otpButtonpress} style={styles.slot}>
        <Text style={styles.slotText}>{buttonText}</Text>
      </Touchable>
    );
  }
  return (
    <TextFieldBase look="buttonInside" left={fieldIcon} right={showOtp ? drawSlot() : null} {...props} />
  );
}

export function MultiLineInput(props: TextFieldProps) {
  return <TextFieldBase look="multiLine" isValid multiline {...props} />;
}

/** An amount after its currency. The `label` is for screen readers only. */
export function PriceInput({
  label,
  tutorCurrencyCode,
  unit,
  ...props
}: ErrorFieldProps & { tutorCurrencyCode?: string | null; unit?: string }) {
  const prefix = <Text variant="body" style={styles.currency}>{` ${tutorCurrencyCode ?? ''} `}</Text>;
  const suffix = unit ? (
    <Text variant="body" tone="muted" style={styles.unit}>
      {unit}
    </Text>
  ) : null;
  return (
    <TextFieldBase
      look="price"
      isValid
      aria-label={label || props.placeholder}
      left={prefix}
      right={suffix}
      {...props}
    />
  );
}

/** Where a field's own button stands. */
export const slotStyle: ViewStyle = {
  flexGrow: 0,
  minWidth: '20%',
  maxWidth: '50%',
  minHeight: 44,
  marginVertical: -1,
  paddingHorizontal: 10,
  alignSelf: 'stretch',
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 4,
};

const styles = StyleSheet.create({
  slot: slotStyle,
  slotText: { flexShrink: 1, marginBottom: 0, fontSize: Theme.FONT_SIZE_LEAD, color: Theme.BUTTON_COLOR },
  smallSlotText: { fontSize: Theme.FONT_SIZE_NOTE },
  unit: { paddingHorizontal: 10 },
  currency: { marginLeft: -4, marginRight: 2 },
});
