import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Palette, Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { layout } from '../layout';
import { Text } from '../text/Text';
import { type CountdownEvents, useCountdown } from './useCountdown';

type Unit = 'D' | 'H' | 'M' | 'S';

type CountdownTimerProps = CountdownEvents & {
  /** The seconds left. */
  until?: number;
  timeToShow?: Unit[];
  labelD?: string;
  labelH?: string;
  labelM?: string;
  labelS?: string;
  /** The size of the digits; their box is twice as large. */
  size?: number;
  digitBgColor?: string;
  digitTxtColor?: string;
  timeTxtColor?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** An ended countdown stays ended: in a recycled list row, give it the row's id as its `key`. */
export function CountdownTimer({
  until = 0,
  timeToShow = ['D', 'H', 'M', 'S'],
  labelD = 'Days',
  labelH = 'Hours',
  labelM = 'Minutes',
  labelS = 'Seconds',
  size = 15,
  digitBgColor = Theme.TRANSPARENT,
  digitTxtColor = Theme.WHITE_COLOR,
  timeTxtColor = Theme.WHITE_COLOR,
  onPress,
  style,
  ...events
}: CountdownTimerProps) {
  const left = useCountdown(until, events);
  const groups = (
    [
      { unit: 'D', caption: labelD, count: Math.floor(left / 86_400) },
      { unit: 'H', caption: labelH, count: Math.floor(left / 3600) % 24 },
      { unit: 'M', caption: labelM, count: Math.floor(left / 60) % 60 },
      { unit: 'S', caption: labelS, count: left % 60 },
    ] as const
  ).filter(({ unit, count }) => timeToShow.includes(unit) && (unit !== 'D' || count > 0));

  const box = { minWidth: size * 2, minHeight: size * 2, backgroundColor: digitBgColor };
  const digits = { fontSize: size, lineHeight: size + 4, color: digitTxtColor };
  const captionStyle = { fontSize: size / 2, lineHeight: size, color: timeTxtColor };
  const display = (
    <View
      accessible
      role="timer"
      aria-label={groups.map(({ count, caption }) => `${count} ${caption}`).join(' ')}
      style={styles.row}
    >
      {groups.map(({ unit, caption, count }) => (
        <View key={unit} style={styles.group}>
          <View style={[styles.box, box]}>
            <Text maxFontSizeMultiplier={1.4} variant="body" style={[layout.evenFigures, digits]}>
              {String(count).padStart(2, '0')}
            </Text>
          </View>
          <Text maxFontSizeMultiplier={1.4} variant="body" style={[layout.centred, captionStyle]}>
            {caption}
          </Text>
        </View>
      ))}
    </View>
  );

  return onPress ? (
    <Touchable onPress={onPress} style={style}>
      {display}
    </Touchable>
  ) : (
    <View style={style}>{display}</View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  group: { alignItems: 'center', gap: 2 },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Palette.paleGrey,
    borderRadius: 5,
  },
});
