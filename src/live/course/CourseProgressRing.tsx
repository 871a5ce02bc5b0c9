import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/platform/media/drawing';
import { Palette, Theme } from '@/theme';
import { TextBolder } from '@/widgets';

const SIZE = 60;
const RING = { fill: 'none', strokeWidth: 4, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

export function CourseProgressRing({ progress = 0 }: { progress: number | undefined }) {
  return (
    <View accessible role="img" aria-label={`${progress}% completed`} style={styles.ring}>
      <View style={StyleSheet.absoluteFill}>
        <Svg width={SIZE} height={SIZE} viewBox="-30 -30 60 60">
          <Path d={arcTo(100)} stroke={Theme.HAIRLINE_COLOR} {...RING} />
          {progress > 0 ? <Path d={arcTo(progress)} stroke={Palette.tick} {...RING} /> : null}
        </Svg>
      </View>
      <TextBolder variant="body" maxFontSizeMultiplier={1.2}>{`${progress}%`}</TextBolder>
    </View>
  );
}

/** Clockwise from the top. An arc that ends where it began is not drawn, so a full one stops just short. */
function arcTo(percent: number) {
  const angle = (Math.min(percent, 99.9) / 100) * 2 * Math.PI;
  const end = [28 * Math.sin(angle), -28 * Math.cos(angle)].map((place) => place.toFixed(3)).join(' ');
  return `M0 -28A28 28 0 ${angle > Math.PI ? 1 : 0} 1 ${end}`;
}

const styles = StyleSheet.create({
  ring: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
});
