import { Picker } from '@react-native-picker/picker';
import { type ReactNode, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Palette } from '@/theme';
import { PickerSheet } from '../common/PickerSheet';
import { isAndroid } from '../device';
import { Pressable } from './press';

export type OptionPickerProps = {
  label: string;
  entries: string[];
  /** Of the chosen entry; -1 for none. */
  position: number;
  onPick: (position: number) => void;
  disabled?: boolean;
  onFocusChange?: (isFocused: boolean) => void;
};

/** Lies unseen over its parent and opens the platform's list when pressed. The parent shows the choice. */
export function OptionPicker({ label, entries, position, onPick, disabled }: OptionPickerProps): ReactNode {
  const [turnedTo, setTurnedTo] = useState<number>();
  // biome-ignore lint/suspicious/noArrayIndexKey: entries may repeat, and are known by their position
  const items = entries.map((entry, place) => <Picker.Item key={place} label={entry} value={place} />);

  if (isAndroid()) {
    return (
      <Picker
        accessibilityLabel={label}
        prompt={label}
        enabled={!disabled}
        selectedValue={position}
        onValueChange={(place) => place >= 0 && onPick(place)}
        style={styles.unseen}
      >
        {/* Android reports no pick of the entry that it stands on, and always stands on one. */}
        {position < 0 ? [<Picker.Item key="none" label="" value={-1} enabled={false} />, ...items] : items}
      </Picker>
    );
  }

  return (
    <>
      <Pressable
        role="combobox"
        aria-label={label}
        aria-valuetext={entries[position]}
        disabled={disabled || entries.length === 0}
        style={StyleSheet.absoluteFill}
        onPress={() => {
          Keyboard.dismiss();
          setTurnedTo(Math.max(position, 0));
        }}
      />
      {turnedTo === undefined ? null : (
        <PickerSheet
          onCancel={() => setTurnedTo(undefined)}
          onDone={() => {
            setTurnedTo(undefined);
            onPick(turnedTo);
          }}
        >
          <Picker
            selectedValue={turnedTo}
            onValueChange={(_value, place) => setTurnedTo(place)}
            itemStyle={styles.wheel}
          >
            {items}
          </Picker>
        </PickerSheet>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', inset: 0, opacity: 0.01, color: 'transparent' },
  wheel: { color: Palette.black },
});
