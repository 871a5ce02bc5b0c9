import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTyping } from '@/platform/common/halfTyped';
import { Theme } from '@/theme';
import { LinkText, Text } from '@/widgets';
import type { Slot } from '../records/slotRules';
import { AvailabilitySlotRow } from './AvailabilitySlotRow';

type Row = Slot & { key: number };

/** The row on screen fills in its own times, and reports them. */
const BLANK: Slot = { days: '', start: '', end: '' };

/** The rows of a weekly time plan; there is always one. Hand `slots` to `toSlotFields`. */
export function useSlotRows(given: readonly Slot[] = []) {
  const [rows, setRows] = useState(() => {
    const slots = (given.length > 0 ? given : [BLANK]).map((slot, key): Row => ({ ...slot, key }));
    return { slots, nextKey: slots.length };
  });
  // Of a row that was added or deleted. What stands in one, the row notes itself.
  useTyping(rows.slots.map(({ key }) => key).join());
  const edit = (change: (slots: Row[]) => Row[]) => setRows((old) => ({ ...old, slots: change(old.slots) }));

  return {
    slots: rows.slots,
    add: () =>
      setRows(({ slots, nextKey }) => ({
        slots: [...slots, { ...BLANK, key: nextKey }],
        nextKey: nextKey + 1,
      })),
    change: (key: number, slot: Slot) =>
      edit((slots) => slots.map((row) => (row.key === key ? { ...slot, key } : row))),
    remove: (key: number) => edit((slots) => slots.filter((row) => row.key !== key)),
    /** Takes effect when the rows are next drawn anew. */
    blankAll: () => edit((slots) => slots.map(({ key }) => ({ ...BLANK, key }))),
  };
}

type Props = { rows: ReturnType<typeof useSlotRows>; label: string };

export function SlotRows({ rows, label }: Props) {
  return (
    <View>
      <Text variant="body" style={styles.label}>
        {label}
      </Text>
      {rows.slots.map(({ key, days, start, end }, index) => (
        <AvailabilitySlotRow
          key={key}
          index={index}
          day={days}
          selectedStartTime={start}
          selectedEndTime={end}
          updateAvailableTime={(days, start, end) => rows.change(key, { days, start, end })}
          deleteSlot={() => rows.remove(key)}
        />
      ))}
      <View style={styles.add}>
        <LinkText onPress={rows.add}>+Add more slots</LinkText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: Theme.SPACE_MEDIUM },
  add: { alignItems: 'flex-end' },
});
