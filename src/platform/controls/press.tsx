import { type Ref, useId } from 'react';
import {
  type GestureResponderEvent,
  Pressable as PlatformPressable,
  type PressableProps,
  type View,
} from 'react-native';

import { acts } from '../common/acts';

/** In milliseconds, and in points. */
const DOUBLE_TAP = { within: 500, around: 24 };

let lastPress = { control: '', pageX: 0, pageY: 0, time: -Infinity };

/**
 * Everything that is pressed goes through here, for the sake of one rule: a press within half a second of
 * another, at the same place but on another control, is the second half of a double tap and does nothing.
 * A control that has come to mean something else is another control: give it a `key`.
 */
export function usePress<Given extends GestureResponderEvent | undefined>(
  act: ((event: Given) => void) | null | undefined,
) {
  const control = useId();
  if (!act) return undefined;
  return (event: Given) => {
    if (!isMeantFor(control, event)) return;
    acts.send();
    act(event);
  };
}

export function Pressable({ onPress, ...props }: PressableProps & { ref?: Ref<View> }) {
  return <PlatformPressable {...props} onPress={usePress(onPress)} />;
}

function isMeantFor(control: string, event: GestureResponderEvent | undefined) {
  const { pageX, pageY, timestamp } = event?.nativeEvent ?? {};
  // A keyboard or a screen reader presses without a place, or at the page's very corner.
  if (!event || !pageX || !pageY) return true;
  // A phone's thread may have been busy since the touch. In the browser the time stands on the event itself.
  const time = timestamp ?? event.timeStamp;
  const { within, around } = DOUBLE_TAP;
  const isRepeated =
    time - lastPress.time < within && Math.hypot(pageX - lastPress.pageX, pageY - lastPress.pageY) < around;
  // A run of quick taps belongs to the control that it began on.
  lastPress = { control: isRepeated ? lastPress.control : control, pageX, pageY, time };
  return lastPress.control === control;
}
