import { StyleSheet, View } from 'react-native';
import { VerticalDrag } from '@/platform/controls/gestures';
import { MINUTES_OF_A_DAY, minuteText } from '@/services/dates/classTimes';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { Icon, Theme, veil } from '@/theme';
import { layout, Text, TextBolder, type TextProps } from '@/widgets';
import { TOP_MARGIN } from '../timeline/CalendarUtil';
import type { Fit } from './slotFit';

/** The minutes of one step, for those who do not drag. */
const STEP = 15;
const STEP_ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];
const STEP_KEYS: Record<string, 1 | -1> = { ArrowDown: 1, ArrowUp: -1 };

type Props = {
  start: number;
  minutes: number;
  fit: Fit;
  showsHint: boolean;
  onMove: (start: number) => void;
};

/** A box as long as the demo, which the provider drags over the day. */
export function SlotSelector({ start, minutes, fit, showsHint, onMove }: Props) {
  const { matches, event, reason, span } = fit;
  const latest = MINUTES_OF_A_DAY - minutes;
  const move = useStableCallback(onMove);

  function step(direction: 1 | -1) {
    const steps = direction > 0 ? Math.floor(start / STEP) + 1 : Math.ceil(start / STEP) - 1;
    onMove(Math.min(Math.max(steps * STEP, 0), latest));
  }

  const arrowKeys = {
    onKeyDown(press: { nativeEvent: { key: string }; preventDefault(): void }) {
      const direction = STEP_KEYS[press.nativeEvent.key];
      if (!direction) return;
      press.preventDefault();
      step(direction);
    },
  };

  const times = `${minuteText(span.start, 'hh:mma')} - ${minuteText(span.end, 'hh:mma')}`;
  const seats = event && seatsOf(event);
  const color = event ? Theme.WHITE_COLOR : matches ? Theme.SECONDARY_COLOR : Theme.ERROR_TEXT_COLOR;
  const borderColor = matches || event ? Theme.SECONDARY_COLOR : Theme.ERROR_BORDER_COLOR;
  const words: TextProps = {
    variant: 'caption',
    numberOfLines: 1,
    allowFontScaling: false,
    style: [styles.words, { color }],
  };
  // Half an hour has room for two lines.
  const lines = seats && reason && minutes < 45 ? [`${times} · ${seats}`] : [times, seats].filter(Boolean);

  return (
    <View style={styles.lane}>
      {showsHint ? (
        <View aria-hidden style={[styles.hint, { top: Math.max(start - 22, -TOP_MARGIN) }]}>
          <Icon name="arrow-down" size={14} color={Theme.WHITE_COLOR} />
          <Text variant="caption" tone="white" allowFontScaling={false}>
            Move to select a time
          </Text>
        </View>
      ) : null}
      <VerticalDrag top={start} lowest={latest} onMove={move}>
        <View
          accessible
          focusable
          role="slider"
          aria-label="Time of the demo"
          aria-valuemin={0}
          aria-valuemax={latest}
          aria-valuenow={start}
          aria-valuetext={[times, seats, matches ? '' : (reason ?? 'Not free')].filter(Boolean).join(', ')}
          accessibilityActions={STEP_ACTIONS}
          onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
          {...arrowKeys}
          style={[styles.selector, event && styles.holding, { height: minutes, borderColor }]}
        >
          <Icon name="move" size={minutes === 30 ? 25 : 32} color={color} />
          <View style={layout.fill}>
            {lines.map((line) => (
              <Text key={line} {...words}>
                {line}
              </Text>
            ))}
            {reason ? <TextBolder {...words}>{reason}</TextBolder> : null}
          </View>
        </View>
      </VerticalDrag>
    </View>
  );
}

/** A class for invited students has no number of seats. */
function seatsOf({ attendeeCount = 0, maxAttendeeCount }: NonNullable<Fit['event']>) {
  return maxAttendeeCount === undefined ? undefined : `${attendeeCount} of ${maxAttendeeCount} Students`;
}

const styles = StyleSheet.create({
  lane: {
    position: 'absolute',
    top: TOP_MARGIN,
    left: 0,
    right: 24,
    height: MINUTES_OF_A_DAY,
    pointerEvents: 'box-none',
  },
  hint: {
    position: 'absolute',
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_SMALL,
    paddingHorizontal: Theme.SPACE_MEDIUM,
    borderRadius: 9,
    backgroundColor: Theme.DARK_TXT_COLOR,
    pointerEvents: 'none',
  },
  selector: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 6,
    borderWidth: 2,
    borderRadius: 5,
    backgroundColor: veil(0.94),
  },
  holding: { backgroundColor: Theme.TRIAL_CLASS_UPCOMING },
  words: { lineHeight: 13 },
});
