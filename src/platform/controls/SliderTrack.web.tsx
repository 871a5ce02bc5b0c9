import type { ReactNode } from 'react';
import { Theme } from '@/theme';
import type { SliderTrackProps } from './SliderTrack';

/** The browser's own slider: the library's cannot be moved with the keyboard. */
export function SliderTrack(props: SliderTrackProps): ReactNode {
  const filled = ((props.value - props.minimumValue) / (props.maximumValue - props.minimumValue) || 0) * 100;
  // Left to itself, the browser paints the rest of the track black beside a light colour.
  const track = `linear-gradient(to right, ${props.color} ${filled}%, ${Theme.DISABLE} 0) center / 100% 4px no-repeat`;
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
      style={{
        height: 44,
        margin: '0 2px',
        appearance: 'none',
        background: track,
        accentColor: props.color,
        cursor: 'pointer',
      }}
    />
  );
}
