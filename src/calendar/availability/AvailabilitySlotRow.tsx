import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTyping } from '@/platform/common/halfTyped';
import { accountDate } from '@/services/dates/accountClock';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { Theme } from '@/theme';
import { DropDown, IconButton, layout } from '@/widgets';
import { ChoiceRow } from '@/widgets/choices/ChoiceRow';
import { TimeField } from '@/widgets/choices/DateTimeField';
import { firstSlot, NO_DAYS, type Slot, toggleWeekday, WEEKDAYS } from '../records/slotRules';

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

/** One entry of a weekly time plan: the days, and under them the times. */
export function AvailabilitySlotRow({
  index,
  showEndDate = true,
  deleteSlot,
  ...props
}: AvailabilitySlotRowProps) {
  const [slot, setSlot] = useState(() =>
    firstSlot({ days: props.day, start: props.selectedStartTime, end: props.selectedEndTime }, accountDate()),
  );
  useTyping(JSON.stringify(slot));
  const [isListOpen, setListOpen] = useState(false);

  const report = useStableCallback(({ days, start, end }: Slot) =>
    props.updateAvailableTime?.(days, start, end),
  );
  const [asGiven] = useState({ ...slot, days: props.day || NO_DAYS });
  useEffect(() => void report(asGiven), [report, asGiven]);
  useEffect(() => void report(slot), [report, slot]);

  return (
    <View style={styles.slot}>
      <View style={styles.line}>
        <DropDown
          aria-label="Days"
          placeholder={NO_DAYS}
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
              {weekday}
            </ChoiceRow>
          )}
          style={layout.fill}
        />
        {index === 0 ? null : <IconButton icon="trash" label="Delete slot" size={20} onPress={deleteSlot} />}
      </View>
      <View style={styles.line}>
        <TimeField
          label="Start time"
          time={slot.start}
          style={layout.fill}
          onChange={(start) => setSlot((old) => ({ ...old, start }))}
        />
        {showEndDate ? (
          <TimeField
            label="End time"
            time={slot.end}
            style={layout.fill}
            onChange={(end) => setSlot((old) => ({ ...old, end }))}
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { gap: Theme.SPACE_MEDIUM, marginBottom: Theme.SPACE_LARGE },
  line: { flexDirection: 'row', gap: Theme.SPACE_MEDIUM },
  weekday: { gap: 2, paddingHorizontal: Theme.INPUT_PADDING },
});
