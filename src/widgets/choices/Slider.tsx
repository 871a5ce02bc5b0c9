import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SliderTrack, type SliderTrackProps } from '@/platform/controls/SliderTrack';
import { Theme } from '@/theme';
import { TextBolder } from '../text/Text';

type SliderProps = Omit<SliderTrackProps, 'step' | 'color'> & {
  step?: number;
  color?: string;
  /** Writes the value under the thumb. */
  showValue?: boolean;
  style?: StyleProp<ViewStyle>;
};

const VALUE_WIDTH = 80;

/** A number from a range. The host keeps the value. */
export function Slider({ step = 1, color = Theme.PRIMARY_COLOR, showValue, style, ...track }: SliderProps) {
  const share = (track.value - track.minimumValue) / (track.maximumValue - track.minimumValue) || 0;
  return (
    <View style={style}>
      <SliderTrack {...track} step={step} color={color} />
      {showValue ? (
        <View aria-hidden style={styles.underThumb}>
          <TextBolder variant="body" style={[styles.value, { left: `${share * 100}%` }]}>
            {track.value}
          </TextBolder>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  underThumb: { marginTop: -10, marginHorizontal: 10, pointerEvents: 'none' },
  value: { width: VALUE_WIDTH, marginLeft: -VALUE_WIDTH / 2, textAlign: 'center' },
});
