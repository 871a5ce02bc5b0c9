import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SwipeArea } from '@/platform/controls/gestures';
import { formatDate } from '@/services/dates/DateUtils';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { Icon, Theme } from '@/theme';
import { Text, TextBolder, Touchable } from '@/widgets';
import { isSameDay, startOfDay, weekOf } from './weeks';

type Props = {
  selectedDay: Date;
  today: Date;
  /** Days before today are crossed out and cannot be chosen. */
  futureOnly?: boolean;
  onSelect: (day: Date) => void;
  onSwipe: (weeks: 1 | -1) => void;
};

/** The seven days around the selected one, Monday first. */
export const WeekStrip = memo(function WeekStrip({
  selectedDay,
  today,
  futureOnly,
  onSelect,
  onSwipe,
}: Props) {
  const swipe = useStableCallback(onSwipe);
  const select = useStableCallback(onSelect);
  return (
    <View style={styles.window}>
      <SwipeArea onSwipe={swipe}>
        <View style={styles.strip} testID="week-strip">
          {weekOf(selectedDay).map((day) => (
            <CalendarDayCell
              key={day.getDay()}
              time={day.getTime()}
              isSelected={isSameDay(day, selectedDay)}
              isToday={isSameDay(day, today)}
              look={futureOnly ? (day < startOfDay(today) ? 'gone' : 'open') : 'plain'}
              onSelect={select}
            />
          ))}
        </View>
      </SwipeArea>
    </View>
  );
});

type CellProps = {
  /** The start of its day; a number, so that a cell which stays as it is can tell. */
  time: number;
  isSelected: boolean;
  isToday: boolean;
  look: 'plain' | 'open' | 'gone';
  onSelect: (day: Date) => void;
};

const CalendarDayCell = memo(function CalendarDayCell({
  time,
  isSelected,
  isToday,
  look,
  onSelect,
}: CellProps) {
  const day = new Date(time);
  const tone = isSelected || look === 'open' ? 'link' : undefined;
  return (
    <Touchable
      label={formatDate(day, 'dddd, D MMMM') + (isToday ? ', today' : '') + (isSelected ? ', selected' : '')}
      disabled={look === 'gone'}
      onPress={() => onSelect(day)}
      style={[styles.cell, look === 'gone' && styles.gone]}
    >
      <Text variant="caption" tone={tone} maxFontSizeMultiplier={1.2}>
        {formatDate(day, 'ddd')}
      </Text>
      <View style={[styles.circle, isSelected && styles.selected]}>
        <TextBolder variant="lead" tone={isSelected ? 'white' : tone} maxFontSizeMultiplier={1.2}>
          {formatDate(day, 'DD')}
        </TextBolder>
      </View>
      <View style={styles.mark}>
        {isToday ? <View style={styles.dot} /> : null}
        {look === 'gone' ? <Icon name="close" size={12} color={Theme.NEGETIVE_COLOR} /> : null}
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  window: {
    overflow: 'hidden',
    borderBottomWidth: 1,
    borderBottomColor: Theme.OFF_WHITE_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
  },
  strip: { flexDirection: 'row' },
  cell: {
    flex: 1,
    alignItems: 'center',
    paddingTop: 6,
    borderLeftWidth: 1,
    borderLeftColor: Theme.OFF_WHITE_COLOR,
  },
  gone: { backgroundColor: Theme.OFF_WHITE_COLOR },
  circle: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: Theme.SECONDARY_COLOR },
  mark: { height: 13, justifyContent: 'center' },
  dot: { width: 5, height: 5, borderRadius: 3, backgroundColor: Theme.NEGETIVE_COLOR },
});
