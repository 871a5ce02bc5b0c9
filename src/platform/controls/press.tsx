import { type Ref, useId } from 'react';
import {
  type GestureResponderEvent,
  Pressable as PlatformPressable,
  type PressableProps as PlatformPressableProps,
  type View,
} from 'react-native';
import { acts } from '../common/acts';
import { useAfterLetters } from '../common/letters';
import { isMeantFor, type PressRules } from '../common/touches';

export type PressableProps = PlatformPressableProps & PressRules & { ref?: Ref<View> };

/**
 * Everything that is pressed goes through here, for the sake of one rule: a press within half a second of
 * another at the same place is the second half of a double tap and does nothing, whatever it meets.
 */
export function usePress<Given extends GestureResponderEvent | undefined>(
  act: ((event: Given) => void) | null | undefined,
  rules?: PressRules,
) {
  const control = useId();
  const press = useAfterLetters(act);
  if (!act) return undefined;
  return (event: Given) => {
    // A keyboard or a screen reader presses without a place, or at the page's very corner.
    if (event?.nativeEvent?.pageX && !isMeantFor(control, rules)) return;
    acts.send();
    press(event);
  };
}

export function Pressable({ onPress, repeats, spendsCoins, ...props }: PressableProps) {
  return <PlatformPressable {...props} onPress={usePress(onPress, { repeats, spendsCoins })} />;
}
