import type { ReactNode } from 'react';
import { unseenCover } from '../common/unseenCover';
import type { OptionPickerProps } from './OptionPicker';

export function OptionPicker({
  label,
  entries,
  position,
  onPick,
  disabled,
  onFocusChange,
}: OptionPickerProps): ReactNode {
  return (
    <select
      aria-label={label}
      value={position}
      disabled={disabled}
      onChange={(event) => onPick(Number(event.target.value))}
      onFocus={() => onFocusChange?.(true)}
      onBlur={() => onFocusChange?.(false)}
      style={unseenCover}
    >
      {position < 0 ? <option hidden value={-1} /> : null}
      {entries.map((entry, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: entries may repeat, and are known by their position
        <option key={place} value={place}>
          {entry}
        </option>
      ))}
    </select>
  );
}
