import { Picker } from '@react-native-picker/picker';
import NativeWheel from '@react-native-picker/picker/js/RNCPickerNativeComponent';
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

  if (isAndroid()) {
    // biome-ignore lint/suspicious/noArrayIndexKey: entries may repeat, and are known by their position
    const items = entries.map((entry, place) => <Picker.Item key={place} label={entry} value={place} />);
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
          <Wheel entries={entries} position={turnedTo} onTurn={setTurnedTo} />
        </PickerSheet>
      )}
    </>
  );
}

type WheelProps = Pick<OptionPickerProps, 'entries' | 'position'> & { onTurn: (position: number) => void };

/**
 * An iPhone's wheel is handed nothing new while it turns. With whatever comes, the library loads it anew, also under the
 * finger, and that can end the app.
 */
function Wheel({ entries, position, onTurn }: WheelProps) {
  const [first] = useState({
    items: entries.map((label, value) => ({ label, value })),
    selectedIndex: position,
  });
  return (
    <NativeWheel
      {...first}
      numberOfLines={1}
      style={styles.wheel}
      onChange={({ nativeEvent }) => onTurn(nativeEvent.newIndex)}
    />
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', inset: 0, opacity: 0.01, color: 'transparent' },
  wheel: { height: 216, color: Palette.black },
});
