import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '@/services/clock';
import { clockText, readClock } from '@/services/dates/DateUtils';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { Theme } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { ChoiceRow, choiceStyles } from '../choices/ChoiceRow';
import { DateTimeField } from '../choices/DateTimeField';
import { DropDown } from '../choices/DropDown';
import { Text } from '../text/Text';
import { firstSlot, NO_DAYS, SLOT_TIME, type Slot, toggleWeekday, WEEKDAYS } from './slotRules';

type AvailabilitySlotRowProps = {
  /** Its place in the host's list, deleted rows counted. The first row cannot be deleted. */
  index: number;
  /** The values that it starts with: "Monday,Wednesday", "09:30am". */
  day?: string;
  selectedStartTime?: string;
  selectedEndTime?: string;
  showEndDate?: boolean;
  /** Called when the row appears and after every change. */
  updateAvailableTime?: (days: string, start: string, end: string) => void;
  deleteSlot?: () => void;
};

/** One line of a weekly time plan. Where it is too narrow, the times move under the days. */
export function AvailabilitySlotRow({
  index,
  showEndDate = true,
  deleteSlot,
  ...props
}: AvailabilitySlotRowProps) {
  const [slot, setSlot] = useState(() =>
    firstSlot({ days: props.day, start: props.selectedStartTime, end: props.selectedEndTime }, clock.date()),
  );
  const [isListOpen, setListOpen] = useState(false);

  const report = useStableCallback(({ days, start, end }: Slot) =>
    props.updateAvailableTime?.(days, start, end),
  );
  const [asGiven] = useState({ ...slot, days: props.day || NO_DAYS });
  useEffect(() => void report(asGiven), [report, asGiven]);
  useEffect(() => void report(slot), [report, slot]);

  return (
    <View style={styles.row}>
      <DropDown
        aria-label="Days"
        placeholder={NO_DAYS}
        numberOfLines={WEEKDAYS.length}
        value={slot.days}
        data={WEEKDAYS}
        hideResults={!isListOpen}
        onDropDownClick={() => setListOpen(!isListOpen)}
        listRenderItem={({ item: weekday }) => (
          <ChoiceRow
            role="checkbox"
            checked={slot.days.includes(weekday)}
            glyphLast
            onPress={() => setSlot((old) => ({ ...old, days: toggleWeekday(old.days, weekday) }))}
            style={styles.weekday}
          >
            <Text style={choiceStyles.label}>{weekday}</Text>
          </ChoiceRow>
        )}
        textInputStyle={styles.text}
        dropDownButtonStyle={styles.chevron}
        style={styles.days}
      />
      <View style={styles.times}>
        <TimeField
          label="Start time"
          time={slot.start}
          onChange={(start) => setSlot((old) => ({ ...old, start }))}
        />
        {showEndDate ? (
          <TimeField
            label="End time"
            time={slot.end}
            onChange={(end) => setSlot((old) => ({ ...old, end }))}
          />
        ) : null}
        <View style={styles.trash}>
          {index === 0 ? null : (
            <IconButton icon="trash" label="Delete slot" size={20} onPress={deleteSlot} />
          )}
        </View>
      </View>
    </View>
  );
}

function TimeField({
  label,
  time,
  onChange,
}: {
  label: string;
  time: string;
  onChange: (time: string) => void;
}) {
  const timeOfDay = readClock(time);
  const today = clock.date();
  if (timeOfDay) today.setHours(timeOfDay.hour, timeOfDay.minute, 0, 0);
  return (
    <DateTimeField
      mode="time"
      label={label}
      value={timeOfDay && today}
      pattern={SLOT_TIME}
      showIcon={false}
      onChange={(picked) => onChange(clockText(picked, SLOT_TIME))}
      style={styles.time}
      frameStyle={styles.timeFrame}
      textStyle={[styles.text, styles.timeText]}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: 6, marginBottom: 12 },
  // The days grow only when they have a line to themselves.
  days: { flexBasis: '40%', flexGrow: 1, minWidth: 0 },
  times: { flexGrow: 1000, maxWidth: '100%', flexDirection: 'row', gap: 6 },
  chevron: { width: 28 },
  weekday: { gap: 2, paddingHorizontal: Theme.INPUT_PADDING },
  text: { fontSize: 13 },
  time: { flexGrow: 1, flexShrink: 1, minWidth: 70 },
  timeFrame: { paddingLeft: 2, paddingRight: 2 },
  timeText: { textAlign: 'center', fontVariant: ['tabular-nums'] },
  trash: { width: 44, marginHorizontal: -6 },
});
