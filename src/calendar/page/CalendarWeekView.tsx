import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { Touchable } from '@/widgets';
import { CalendarAvailabilityBox } from '../timeline/boxes';
import { minuteOfDay } from '../timeline/CalendarUtil';
import { DayTimeline } from '../timeline/DayTimeline';
import { WeekStrip } from '../week/WeekStrip';
import { weekdayNameOf } from '../week/weeks';
import type { CalendarWeek } from './useCalendarWeek';

export function CalendarWeekView({ week }: { week: CalendarWeek }) {
  const { now, day, demoTime, demoShownAt, events, availableTime } = week;
  const { isTransactionTutor } = useAccount();
  const freeRanges = Object.keys(availableTime).filter(
    (range) => isTransactionTutor && availableTime[range]?.includes(weekdayNameOf(day)),
  );

  return (
    <>
      <View>
        <UnseenButton label="Previous week" weeks={-1} onTurn={week.turnWeek} />
        <UnseenButton label="Next week" weeks={1} onTurn={week.turnWeek} />
        <WeekStrip selectedDay={day} today={now} onSelect={week.selectDay} onSwipe={week.turnWeek} />
      </View>
      <DayTimeline
        // Each press on a demo's message scrolls to it, wherever the provider had left the day.
        key={demoShownAt}
        day={day}
        now={now}
        load={events}
        events={events.data}
        onEventClick={week.openEvent}
        minuteOfInterest={minuteOfDay(demoTime ?? now)}
        onPressHour={week.addClass}
        free={freeRanges.map((range) => (
          <CalendarAvailabilityBox
            key={range}
            timeString={range}
            day={day}
            now={now}
            onPress={week.openAvailability}
          />
        ))}
      />
    </>
  );
}

type UnseenProps = { label: string; weeks: 1 | -1; onTurn: (weeks: number) => void };

/** Lies behind the strip, for screen readers and keyboards, which cannot swipe. */
const UnseenButton = memo(function UnseenButton({ label, weeks, onTurn }: UnseenProps) {
  const onPress = () => onTurn(weeks);
  return (
    <Touchable
      label={label}
      onPress={onPress}
      onAccessibilityTap={onPress}
      style={[styles.unseen, weeks < 0 ? styles.left : styles.right]}
    />
  );
});

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 44, height: 44 },
  left: { left: 0 },
  right: { right: 0 },
});
