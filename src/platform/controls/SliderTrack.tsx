import Slider from '@react-native-community/slider';
import type { ReactNode } from 'react';

export type SliderTrackProps = {
  label: string;
  value: number;
  minimumValue: number;
  maximumValue: number;
  step: number;
  color: string;
  disabled?: boolean;
  onValueChange: (value: number) => void;
};

export function SliderTrack({ label, color, ...range }: SliderTrackProps): ReactNode {
  return (
    <Slider
      {...range}
      tapToSeek
      accessibilityLabel={label}
      minimumTrackTintColor={color}
      thumbTintColor={color}
      style={{ height: 44 }}
    />
  );
}
