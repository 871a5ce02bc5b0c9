import { type ReactNode, type Ref, useId } from 'react';
import {
  type GestureResponderEvent,
  Pressable as PlatformPressable,
  type PressableProps as PlatformPressableProps,
  type View,
} from 'react-native';
import { acts } from '../common/acts';
import { isMeantFor } from '../common/touches';

export type PressableProps = PlatformPressableProps & {
  /** Its label, where another label makes it another control. */
  meaning?: ReactNode;
  ref?: Ref<View>;
};

/**
 * Everything that is pressed goes through here, for the sake of one rule: a press within half a second of
 * another, at the same place but on another control, is the second half of a double tap and does nothing.
 * A control that has come to mean something else is another control: give it a `key`.
 */
export function usePress<Given extends GestureResponderEvent | undefined>(
  act: ((event: Given) => void) | null | undefined,
  meaning?: ReactNode,
) {
  const control = `${useId()} ${meaning}`;
  if (!act) return undefined;
  return (event: Given) => {
    // A keyboard or a screen reader presses without a place, or at the page's very corner.
    if (event?.nativeEvent?.pageX && !isMeantFor(control)) return;
    acts.send();
    act(event);
  };
}

export function Pressable({ onPress, meaning, ...props }: PressableProps) {
  return <PlatformPressable {...props} onPress={usePress(onPress, meaning)} />;
}
