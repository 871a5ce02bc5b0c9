import { StyleSheet } from 'react-native';
import { OptionPicker } from '@/platform/controls/OptionPicker';
import { Chevron } from './Chevron';
import { PickerFace, type PickerFaceProps } from './PickerFace';

export type SelectOption<Value> = { label: string; value: Value };

type SelectFieldProps<Value> = PickerFaceProps & {
  options: readonly SelectOption<Value>[];
  value: Value | null | undefined;
  /** Gets no value when the placeholder's entry is picked. */
  onChange: (value: Value | undefined) => void;
  /** Shown in the field in place of the chosen option's label, for example "+91". */
  shownText?: string;
};

/** One choice from a list, in the platform's own picker. A `placeholder` is its first entry. */
export function SelectField<Value>({
  options,
  value,
  onChange,
  shownText,
  ...face
}: SelectFieldProps<Value>) {
  const { placeholder } = face;
  const entries = placeholder ? [{ label: placeholder, value: undefined }, ...options] : options;
  const chosen = options.find((option) => option.value === value);
  return (
    <PickerFace
      {...face}
      text={shownText ?? chosen?.label}
      icon={<Chevron disabled={face.disabled} />}
      picker={(onFocusChange) => (
        <OptionPicker
          label={face.label}
          disabled={face.disabled}
          entries={entries.map((entry) => entry.label)}
          position={entries.findIndex((entry) => entry.value === chosen?.value)}
          onPick={(position) => onChange(entries[position]?.value)}
          onFocusChange={onFocusChange}
        />
      )}
    />
  );
}

type TimeZonePickerSelectProps = {
  timezoneArray: readonly SelectOption<string>[];
  currentTimezoneFor: string | null | undefined;
  handleTimezoneChange: (zone: string | undefined) => void;
};

export function TimeZonePickerSelect(props: TimeZonePickerSelectProps) {
  return (
    <SelectField
      label="Timezone"
      placeholder="Select a timezone"
      options={props.timezoneArray}
      value={props.currentTimezoneFor}
      onChange={props.handleTimezoneChange}
      style={styles.timeZone}
    />
  );
}

const styles = StyleSheet.create({ timeZone: { width: 306, maxWidth: '100%' } });
