import { type ReactNode, useState } from 'react';
import { unseenCover } from '../common/unseenCover';
import type { DateFieldProps } from './DateField';

export function DateField({
  label,
  mode,
  value,
  startAt,
  minimumDate,
  maximumDate,
  onChange,
  disabled,
  onFocusChange,
}: DateFieldProps): ReactNode {
  // A date that is being typed passes through years and days that are out of range.
  const [unfinished, setUnfinished] = useState<string>();
  const textOf = (date: Date) =>
    ({ date: dayOf(date), time: timeOf(date), datetime: `${dayOf(date)}T${timeOf(date)}` })[mode];
  const limit = (date: Date | undefined, time: string) =>
    date && { date: dayOf(date), time: undefined, datetime: `${dayOf(date)}T${time}` }[mode];

  function change({ value: text, validity }: HTMLInputElement) {
    const start = value ?? startAt;
    const picked = new Date(
      { date: `${text}T${timeOf(start)}`, time: `${dayOf(start)}T${text}`, datetime: text }[mode],
    );
    const isUsable = validity.valid && picked.getFullYear() >= 1000;
    setUnfinished(isUsable ? undefined : text);
    if (isUsable) onChange(picked);
  }

  return (
    <input
      type={mode === 'datetime' ? 'datetime-local' : mode}
      aria-label={label}
      value={unfinished ?? (value ? textOf(value) : '')}
      min={limit(minimumDate, '00:00')}
      max={limit(maximumDate, '23:59')}
      disabled={disabled}
      onClick={(event) => event.currentTarget.showPicker?.()}
      onKeyDown={(event) => {
        if (event.key !== 'Enter' && event.key !== ' ') return;
        event.preventDefault();
        event.currentTarget.showPicker?.();
      }}
      onChange={(event) => change(event.target)}
      onFocus={() => onFocusChange?.(true)}
      onBlur={() => {
        setUnfinished(undefined);
        onFocusChange?.(false);
      }}
      style={unseenCover}
    />
  );
}

const twoDigits = (number: number) => String(number).padStart(2, '0');
const dayOf = (date: Date) =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
const timeOf = (date: Date) => `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;
