import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/platform/controls/drawing';
import { Theme } from '@/theme';
import { KitColors } from '../kitColors';
import { TextBolder } from '../text/Text';

const SIZE = 60;
const BORDER = 4;
const STROKE = {
  fill: 'none',
  strokeWidth: BORDER,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

/** A percentage inside a ring. Above 100 the ring is full, and the figure stays as it is. */
export function ProgressRing({ progress }: { progress: number }) {
  return (
    <View accessible role="img" aria-label={`${progress}% completed`} style={styles.ring}>
      <View style={StyleSheet.absoluteFill}>
        <Svg width={SIZE} height={SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`}>
          <Path d={arcOf(100)} stroke={Theme.HAIRLINE_COLOR} {...STROKE} />
          {progress > 0 ? <Path d={arcOf(progress)} stroke={KitColors.tick} {...STROKE} /> : null}
        </Svg>
      </View>
      <TextBolder variant="body" maxFontSizeMultiplier={1.2}>{`${progress}%`}</TextBolder>
    </View>
  );
}

function arcOf(percent: number) {
  const centre = SIZE / 2;
  const radius = (SIZE - BORDER) / 2;
  // An arc that ends where it starts is not drawn.
  const angle = Math.min(percent / 100, 0.999) * 2 * Math.PI;
  const end = `${centre + radius * Math.sin(angle)} ${centre - radius * Math.cos(angle)}`;
  return `M ${centre} ${centre - radius} A ${radius} ${radius} 0 ${angle > Math.PI ? 1 : 0} 1 ${end}`;
}

const styles = StyleSheet.create({
  ring: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
});
