import { StyleSheet } from 'react-native';
import { DateField, type DateFieldProps } from '@/platform/controls/DateField';
import { clock } from '@/services/clock';
import { formatDate, readClock } from '@/services/dates/DateUtils';
import { Icon, Theme } from '@/theme';
import { PickerFace, type PickerFaceProps } from './PickerFace';

const PATTERNS = { date: 'DD MMM YYYY', time: 'hh:mm A', datetime: 'DD MMM YYYY, hh:mm A' };

type DateTimeFieldProps = PickerFaceProps &
  Pick<DateFieldProps, 'mode' | 'value' | 'minimumDate' | 'maximumDate' | 'onChange'> & {
    /** How the chosen moment is written in the field. */
    pattern?: string;
    /** False where the field is too narrow for it. */
    showIcon?: boolean;
  };

/** A day, a time of day or both, from the platform's own picker. */
export function DateTimeField({
  mode,
  value,
  minimumDate,
  maximumDate,
  onChange,
  pattern = PATTERNS[mode],
  showIcon = true,
  ...face
}: DateTimeFieldProps) {
  return (
    <PickerFace
      {...face}
      text={value && formatDate(value, pattern)}
      icon={
        showIcon && (
          <Icon
            name={mode === 'time' ? 'clock' : 'calendar'}
            color={Theme.LIGHT_TXT_COLOR}
            style={styles.icon}
          />
        )
      }
      picker={(onFocusChange) => (
        <DateField
          {...{ mode, value, minimumDate, maximumDate, onChange, onFocusChange }}
          label={face.label}
          disabled={face.disabled}
          startAt={clock.date()}
        />
      )}
    />
  );
}

type TimeFieldProps = PickerFaceProps & { time: string; onChange: (time: string) => void };

/** A time of day that is held as a text, such as "09:30am". */
export function TimeField({ time, onChange, ...face }: TimeFieldProps) {
  const read = readClock(time);
  return (
    <DateTimeField
      {...face}
      mode="time"
      pattern="hh:mma"
      // Not today: on a day when the phone's clocks go forward, one hour could not be picked.
      value={read && new Date(2024, 0, 15, read.hour, read.minute)}
      onChange={(picked) => onChange(formatDate(picked, 'hh:mma'))}
    />
  );
}

const styles = StyleSheet.create({ icon: { marginRight: 6 } });
