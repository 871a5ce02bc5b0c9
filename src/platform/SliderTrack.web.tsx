import type { ReactNode } from 'react';
import type { SliderTrackProps } from './SliderTrack';

/** The browser's own slider: the library's cannot be moved with the keyboard. */
export function SliderTrack(props: SliderTrackProps): ReactNode {
  return (
    <input
      type="range"
      aria-label={props.label}
      value={props.value}
      min={props.minimumValue}
      max={props.maximumValue}
      step={props.step}
      disabled={props.disabled}
      onChange={(event) => props.onValueChange(event.target.valueAsNumber)}
      style={{ height: 44, margin: '0 2px', accentColor: props.color, cursor: 'pointer' }}
    />
  );
}
