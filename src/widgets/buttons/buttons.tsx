import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { ButtonBase, type PressProps } from './ButtonBase';

export type ButtonBody = PressProps & { children?: ReactNode; containerStyle?: StyleProp<ViewStyle> };
type States = { isSubmitting?: boolean; disabled?: boolean };
type TwoLabelStyles = { textHolderStyle?: StyleProp<TextStyle>; textStyleProp?: StyleProp<TextStyle> };
type ButtonProps = ButtonBody & States & TwoLabelStyles;
type OneStyleProps = ButtonBody & { isSubmitting?: boolean; buttonTextStyle?: StyleProp<TextStyle> };

/** The filled blue button. */
export function Button({ textHolderStyle, textStyleProp, ...props }: ButtonProps) {
  return <ButtonBase variant="filled" labelStyle={[textHolderStyle, textStyleProp]} {...props} />;
}

/** `disabled` only greys it: the press still arrives, so that a form can say what is missing. */
export function ButtonFullWidth({ buttonTextStyle, ...props }: OneStyleProps & { disabled?: boolean }) {
  return <ButtonBase variant="fullWidth" labelStyle={buttonTextStyle} {...props} />;
}

export function ButtonInMiddle({ textHolderStyle, textStyleProp, ...props }: ButtonProps) {
  return <ButtonBase variant="middle" labelStyle={[textHolderStyle, textStyleProp]} {...props} />;
}

export function CircularButton({ buttonTextStyle, ...props }: OneStyleProps) {
  return <ButtonBase variant="circle" labelStyle={buttonTextStyle} {...props} />;
}

type ButtonWithImageProps = Omit<ButtonBody, 'children'> &
  TwoLabelStyles & { image: ReactNode; label: string };

export function ButtonWithImage({ label, textHolderStyle, textStyleProp, ...props }: ButtonWithImageProps) {
  return (
    <ButtonBase variant="filled" labelStyle={[textHolderStyle, textStyleProp]} {...props}>
      {label}
    </ButtonBase>
  );
}

/** The outlined button. */
export function WhiteButton({ buttonTextStyle, ...props }: OneStyleProps) {
  return <ButtonBase variant="outlined" labelStyle={buttonTextStyle} {...props} />;
}

type BorderButtonProps = PressProps & {
  label?: string;
  disabled?: boolean;
  backgroundColor?: string;
  borderColor?: string;
  textColor?: string;
  fontSize?: number;
  alignSelf?: ViewStyle['alignSelf'];
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** The button in any colour. `disabled` leaves its colours alone, and it has no busy state. */
export function BorderButton({
  label = 'OK',
  backgroundColor = Theme.BUTTON_COLOR,
  borderColor = Theme.BUTTON_COLOR,
  textColor = Theme.WHITE_COLOR,
  fontSize = Theme.FONT_SIZE_MEDIUM,
  alignSelf = 'center',
  style,
  textStyle,
  ...press
}: BorderButtonProps) {
  return (
    <ButtonBase
      variant="freeColour"
      containerStyle={[{ backgroundColor, borderColor, alignSelf }, style]}
      labelStyle={[{ color: textColor, fontSize }, textStyle]}
      {...press}
    >
      {label}
    </ButtonBase>
  );
}
