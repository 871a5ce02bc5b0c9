import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { TextBold } from '../text/Text';
import { ChoiceRow } from './ChoiceRow';
import { useFollowedFlag } from './useFollowedFlag';

type CheckBoxProps = {
  checked?: boolean;
  onPress?: (checked: boolean) => void;
  disabled?: boolean;
  color?: string;
  /** The size of the box. */
  fontSize?: number;
  /** "RIGHT" puts the box after `children`. */
  checkboxPosition?: string;
  /** For screen readers, where `children` hold no text. */
  label?: string;
  containerStyle?: StyleProp<ViewStyle>;
  refName?: Ref<View>;
  children?: ReactNode;
};

/** Ticks itself on a press, and follows `checked` whenever that changes. */
export function CheckBox({
  checked,
  onPress,
  fontSize,
  checkboxPosition,
  containerStyle,
  refName,
  ...row
}: CheckBoxProps) {
  const [isChecked, setChecked] = useFollowedFlag(Boolean(checked));
  return (
    <ChoiceRow
      {...row}
      role="checkbox"
      ref={refName}
      checked={isChecked}
      size={fontSize}
      glyphLast={checkboxPosition === 'RIGHT'}
      style={containerStyle}
      onPress={() => {
        setChecked(!isChecked);
        onPress?.(!isChecked);
      }}
    />
  );
}

type CheckBoxWithLabelProps = { label: string; isChecked?: boolean; onCheckListener?: () => void };

/** Keeps no state: the host flips `isChecked`. */
export function CheckBoxWithLabel({ label, isChecked, onCheckListener }: CheckBoxWithLabelProps) {
  return (
    <ChoiceRow
      role="checkbox"
      checked={Boolean(isChecked)}
      color={Theme.PRIMARY_COLOR}
      offColor={Theme.TEXT_LIGHT_COLOR}
      style={styles.centred}
      onPress={onCheckListener}
    >
      <TextBold variant="body" tone="faint" style={styles.label}>
        {label}
      </TextBold>
    </ChoiceRow>
  );
}

const styles = StyleSheet.create({
  centred: { justifyContent: 'center' },
  label: { flexShrink: 1, lineHeight: 24 },
});
