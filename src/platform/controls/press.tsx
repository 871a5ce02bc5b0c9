import { createContext, type ReactNode, type Ref, use, useId, useLayoutEffect, useRef } from 'react';
import {
  type GestureResponderEvent,
  Pressable as PlatformPressable,
  type PressableProps as PlatformPressableProps,
  type View,
} from 'react-native';
import { acts } from '../common/acts';
import { isMeantFor } from '../common/touches';

export type PressableProps = PlatformPressableProps & {
  /** Each of several quick taps counts, as on an arrow to the next week. */
  repeats?: boolean;
  ref?: Ref<View>;
};

/** When the rows around a control last closed a gap, and so moved. */
const GapClosed = createContext({ at: Number.NEGATIVE_INFINITY });

/** Milliseconds in which a finger may still land that had set out for what lay there before. */
const LANDING_TIME = 400;

/** Around rows that a press takes away: a quick next press, aimed at another row, must not meet the one after it. */
export function ClosingRows({ count, children }: { count: number; children: ReactNode }) {
  const gap = useRef({ at: Number.NEGATIVE_INFINITY });
  const known = useRef(count);
  useLayoutEffect(() => {
    if (count < known.current) gap.current.at = Date.now();
    known.current = count;
  }, [count]);
  return <GapClosed value={gap.current}>{children}</GapClosed>;
}

/**
 * Everything that is pressed goes through here, for the sake of two rules. A press within half a second of
 * another at the same place is the second half of a double tap and does nothing, whatever it meets. Nor does
 * one on rows that have just moved.
 */
export function usePress<Given extends GestureResponderEvent | undefined>(
  act: ((event: Given) => void) | null | undefined,
  repeats?: boolean,
) {
  const control = useId();
  const gap = use(GapClosed);
  if (!act) return undefined;
  return (event: Given) => {
    // A keyboard or a screen reader presses without a place, or at the page's very corner.
    const hasPlace = Boolean(event?.nativeEvent?.pageX);
    if (hasPlace && (!isMeantFor(control, repeats) || Date.now() - gap.at < LANDING_TIME)) return;
    acts.send();
    act(event);
  };
}

export function Pressable({ onPress, repeats, ...props }: PressableProps) {
  return <PlatformPressable {...props} onPress={usePress(onPress, repeats)} />;
}
