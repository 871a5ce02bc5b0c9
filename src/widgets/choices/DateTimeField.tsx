import { DateField, type DateFieldProps } from '@/platform/controls/DateField';
import { clock } from '@/services/clock';
import { formatDate } from '@/services/dates/DateUtils';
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
      icon={showIcon && <Icon name={mode === 'time' ? 'clock' : 'calendar'} color={Theme.LIGHT_TXT_COLOR} />}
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
