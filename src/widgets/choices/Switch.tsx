import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette, Shadows, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';
import { useFollowedFlag } from './useFollowedFlag';

type SwitchProps = {
  value?: boolean;
  onValueChange?: (value: boolean) => void;
  /** The switch moves only when the host changes `value`: for a change that the server may refuse. */
  controlled?: boolean;
  /** What a screen reader calls the switch. */
  label?: string;
  disabled?: boolean;
  onText?: string;
  offText?: string;
  activeColor?: string;
  inactiveColor?: string;
  thumbColor?: string;
  trackColor?: { false: string; true: string };
  refName?: Ref<View>;
};

/** Moves on a press, and follows `value` whenever that changes. */
export function Switch({
  activeColor = Theme.PRIMARY_COLOR,
  inactiveColor = Palette.switchOff,
  onText,
  offText,
  ...props
}: SwitchProps) {
  const [ownValue, setOwnValue] = useFollowedFlag(Boolean(props.value));
  const isOn = props.controlled ? Boolean(props.value) : ownValue;
  const state = isOn ? onText : offText;
  const stateColor = isOn ? activeColor : inactiveColor;
  const thumb = props.thumbColor ?? stateColor;
  const track = props.trackColor?.[`${isOn}`] ?? stateColor;

  return (
    <Touchable
      ref={props.refName}
      role="switch"
      label={props.label}
      aria-checked={isOn}
      disabled={props.disabled}
      style={[styles.row, props.disabled && styles.faint]}
      onPress={() => {
        setOwnValue(!isOn);
        props.onValueChange?.(!isOn);
      }}
    >
      <View style={[styles.rail, isOn && styles.on]}>
        <View style={[styles.track, { backgroundColor: track }, track === thumb && styles.faint]} />
        <View style={[styles.thumb, { backgroundColor: thumb }]} />
      </View>
      {state ? <Text variant="body" style={styles.state}>{` ${state}`}</Text> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 2 },
  rail: { width: 44, height: 26, padding: 3, alignItems: 'flex-start' },
  on: { alignItems: 'flex-end' },
  track: { position: 'absolute', inset: 0, borderRadius: 13 },
  thumb: { width: 20, height: 20, borderRadius: 10, boxShadow: Shadows.card },
  faint: { opacity: 0.35 },
  state: { flexShrink: 1 },
});
