// Part of the documented interface. Nothing here uses it yet.

import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, type IconName, Palette, Pictures, Shadows, Theme } from '@/theme';
import { ButtonBase } from './buttons/ButtonBase';
import type { ButtonBody } from './buttons/buttons';
import { Touchable } from './buttons/Touchable';
import {
  type CheckboxGroupProps,
  type CheckboxItem,
  CheckboxSections,
  type Section,
} from './choices/CheckboxGroup';
import { DropDown, type DropDownProps } from './choices/DropDown';
import { cardStyle } from './frames/cards';
import { type ErrorFieldProps, slotStyle } from './inputs/inputs';
import { TextFieldBase } from './inputs/TextFieldBase';
import { layout } from './layout';
import { Spinner } from './status/Spinner';
import { Text } from './text/Text';

export { CircularButton as circularButton } from './buttons/buttons';

type ColumnStyle = { textHolderStyle?: StyleProp<ViewStyle> };

export function MultiLineButton({
  textHolderStyle,
  ...props
}: ButtonBody & ColumnStyle & { disabled?: boolean }) {
  return <ButtonBase variant="filledColumn" labelStyle={textHolderStyle} {...props} />;
}

export function MultiLineWhiteButton({ textHolderStyle, ...props }: ButtonBody & ColumnStyle) {
  return <ButtonBase variant="outlinedColumn" labelStyle={textHolderStyle} {...props} />;
}

export function WhiteButtonFullWidth(props: Omit<ButtonBody, 'containerStyle'>) {
  return <ButtonBase variant="outlinedInset" {...props} />;
}

/** The sections' items are the same records as those of `checkboxGroup`. */
export function SectionedCheckboxGroup<Item extends CheckboxItem, Index = undefined>(
  props: CheckboxGroupProps<Item, Index> & { data: Section<Item>[] },
) {
  return <CheckboxSections {...props} />;
}

/** The lighter drop-down. In spite of its name it has the chevron too. */
export function DropDownWithoutArrow<Item>({
  inputContainerStyle,
  dropDownButtonStyle,
  ...props
}: Omit<DropDownProps<Item>, 'disabled'>) {
  return (
    <DropDown
      {...props}
      disabled={false}
      inputContainerStyle={[styles.paleDropDown, inputContainerStyle]}
      dropDownButtonStyle={[styles.paleChevron, dropDownButtonStyle]}
    />
  );
}

type CardProps = { children?: ReactNode; containerStyle?: StyleProp<ViewStyle> };

export function CardWithView({ children, containerStyle }: CardProps) {
  return <View style={[cardStyle, containerStyle]}>{children}</View>;
}

export function CardSection({ children }: { children?: ReactNode }) {
  return <View style={[cardStyle, styles.section]}>{children}</View>;
}

export function Header({ headerText }: { headerText: string }) {
  return (
    <View style={styles.header}>
      <Text role="heading" variant="headline" style={layout.centred}>
        {headerText}
      </Text>
    </View>
  );
}

type ImageButtonProps = Omit<ErrorFieldProps, 'label'> & {
  hideButtonView?: boolean;
  isLoading?: boolean;
  iconName?: IconName;
  iconSize?: number;
  buttonText?: string;
  imageButtonpress?: () => void;
};

export function InputWithImageButtonInside({
  hideButtonView,
  isLoading,
  iconName,
  iconSize,
  buttonText,
  imageButtonpress,
  ...props
}: ImageButtonProps) {
  const slot = isLoading ? (
    <Spinner size={15} style={slotStyle} />
  ) : (
    <Touchable label={buttonText || iconName} onPress={imageButtonpress} style={[slotStyle, styles.greySlot]}>
      {iconName ? <Icon name={iconName} size={iconSize} color={Theme.MEDIUM_TXT_COLOR} /> : null}
      {buttonText ? (
        <Text variant="body" tone="muted" style={layout.shrink}>
          {buttonText}
        </Text>
      ) : null}
    </Touchable>
  );
  return <TextFieldBase look="imageButtonInside" right={hideButtonView ? null : slot} {...props} />;
}

/** The moving bars that stand in for a list while it loads. */
export function LoadingGifPlaceholder({ width = 50 }: { width?: number }) {
  return (
    <Image
      accessible
      aria-label="Loading"
      source={Pictures.vertical_loading_bar}
      resizeMode="contain"
      style={{ width, height: (width * 2) / 3 }}
    />
  );
}

/** A tick in a circle, for display only. */
export function RoundedCheckBox({ size = 22, isActive }: { size?: number; isActive?: boolean }) {
  return (
    <View style={[styles.circle, { width: size, height: size }, isActive && styles.active]}>
      {isActive ? <Icon name="check" size={14} color={Theme.WHITE_COLOR} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  paleDropDown: { maxHeight: 500, borderColor: Palette.paleBorder },
  paleChevron: { backgroundColor: Theme.WHITE_COLOR },
  section: { flexDirection: 'row', padding: Theme.INPUT_PADDING },
  header: {
    boxShadow: Shadows.card,
    minHeight: 60,
    justifyContent: 'center',
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  greySlot: { backgroundColor: Theme.LIGHT_GREY_COLOR },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.MEDIUM_TXT_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
  active: { backgroundColor: Theme.SECONDARY_COLOR },
});
