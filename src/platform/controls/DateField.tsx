import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { type ReactNode, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { PickerSheet } from '../common/PickerSheet';
import { isAndroid } from '../device';
import { Pressable } from './press';

export type DateFieldProps = {
  label: string;
  mode: 'date' | 'time' | 'datetime';
  value: Date | undefined;
  /** Where the picker stands without a value. It gives a picked time its day, and a picked day its time. */
  startAt: Date;
  /** The first and the last day that can be picked. Whether a time is too early is for the form to say. */
  minimumDate?: Date;
  maximumDate?: Date;
  onChange: (date: Date) => void;
  disabled?: boolean;
  onFocusChange?: (isFocused: boolean) => void;
};

/** Lies unseen over its parent and opens the platform's picker when pressed. The parent shows the value. */
export function DateField({
  label,
  mode,
  value,
  startAt,
  minimumDate,
  maximumDate,
  onChange,
  disabled,
}: DateFieldProps): ReactNode {
  const [turnedTo, setTurnedTo] = useState<Date>();
  const limits = mode === 'time' ? {} : { minimumDate, maximumDate };

  function open() {
    Keyboard.dismiss();
    const start = value ?? keepBetween(startAt, limits.minimumDate, limits.maximumDate);
    if (!isAndroid()) setTurnedTo(start);
    else if (mode === 'datetime') askAndroid('date', start, (day) => askAndroid('time', day, onChange));
    else askAndroid(mode, start, onChange);
  }

  function askAndroid(part: 'date' | 'time', start: Date, picked: (date: Date) => void) {
    DateTimePickerAndroid.open({
      ...limits,
      mode: part,
      value: start,
      is24Hour: false,
      onValueChange: (_event, date) => picked(date),
    });
  }

  return (
    <>
      <Pressable
        role="button"
        aria-label={label}
        aria-valuetext={value?.toLocaleString()}
        disabled={disabled}
        onPress={open}
        style={StyleSheet.absoluteFill}
      />
      {turnedTo ? (
        <PickerSheet
          onCancel={() => setTurnedTo(undefined)}
          onDone={() => {
            setTurnedTo(undefined);
            onChange(turnedTo);
          }}
        >
          <DateTimePicker
            {...limits}
            mode={mode}
            display="spinner"
            themeVariant="light"
            value={turnedTo}
            onValueChange={(_event, date) => setTurnedTo(date)}
            style={styles.wheels}
          />
        </PickerSheet>
      ) : null}
    </>
  );
}

function keepBetween(date: Date, first = date, last?: Date) {
  if (date < first) return first;
  return last && date > last ? last : date;
}

const styles = StyleSheet.create({ wheels: { alignSelf: 'center' } });
