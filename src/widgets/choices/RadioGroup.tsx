import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { TextBold } from '../text/Text';
import { ChoiceList, type ChoiceListProps, useRedraw } from './ChoiceList';
import { ChoiceRow, choiceStyles } from './ChoiceRow';

type RadioItem = { label: string; checked?: boolean };

type RadioLook = {
  /** Where the circle stands, "left" or "right"; any other value draws the circle alone. */
  placement?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

type RadioGroupProps<Item> = ChoiceListProps &
  RadioLook & {
    /** The host's own records, changed in place: never those of the state store, which are frozen. */
    radioButtons?: Item[];
    onPress?: (list: Item[]) => void;
    updateSelectedObject?: (item: Item) => void;
    /** Green circles in place of blue ones. */
    isActive?: boolean;
    textStyle?: StyleProp<TextStyle>;
  };

export function RadioGroup<Item extends RadioItem>({
  radioButtons = [],
  onPress,
  updateSelectedObject,
  isActive,
  placement,
  containerStyle,
  textStyle,
  ...list
}: RadioGroupProps<Item>) {
  const redraw = useRedraw();

  function choose(chosen: Item) {
    for (const item of radioButtons) if (item.checked) item.checked = false;
    chosen.checked = true;
    redraw();
    onPress?.(radioButtons);
    updateSelectedObject?.(chosen);
  }

  return (
    <ChoiceList role="radiogroup" {...list}>
      {radioButtons.map((item, place) => (
        <RadioButton
          // biome-ignore lint/suspicious/noArrayIndexKey: labels may repeat, and rows keep no state
          key={place}
          label={item.label}
          checked={item.checked}
          color={isActive ? Theme.PRIMARY_COLOR : Theme.SECONDARY_COLOR}
          placement={placement}
          containerStyle={containerStyle}
          onPress={() => choose(item)}
        >
          <TextBold style={[choiceStyles.label, textStyle]}>{item.label}</TextBold>
        </RadioButton>
      ))}
    </ChoiceList>
  );
}

type RadioButtonProps = RadioLook & {
  checked?: boolean;
  onPress?: () => void;
  disabled?: boolean;
  color?: string;
  flexDirection?: ViewStyle['flexDirection'];
  /** For screen readers, where `children` hold no text. */
  label?: string;
  children?: ReactNode;
};

/** Keeps no state: the host sets `checked`. */
export function RadioButton({
  checked,
  placement = 'left',
  flexDirection = 'row',
  containerStyle,
  children,
  ...row
}: RadioButtonProps) {
  return (
    <ChoiceRow
      {...row}
      role="radio"
      checked={Boolean(checked)}
      glyphLast={placement === 'right'}
      style={[{ flexDirection }, containerStyle]}
    >
      {placement === 'left' || placement === 'right' ? children : null}
    </ChoiceRow>
  );
}
