import { type ReactNode, type Ref, useEffect, useState, useSyncExternalStore } from 'react';
import { Keyboard, type ScrollView, type ScrollViewProps, type ViewProps } from 'react-native';
import {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  KeyboardController,
  KeyboardProvider as LibraryProvider,
} from 'react-native-keyboard-controller';
import { isAndroid } from '../device';

export type FormScrollProps = ScrollViewProps & {
  /** The height of what stands between the form and the keyboard. */
  coveredBelow?: number;
  ref?: Ref<ScrollView>;
};

export type AboveKeyboardProps = ViewProps & { enabled?: boolean };

/** Stands once around the whole app. */
export function KeyboardProvider({ children }: { children: ReactNode }): ReactNode {
  return <LibraryProvider>{children}</LibraryProvider>;
}

/** Scrolls a form so that the field being typed in stays above the keyboard. */
export function FormScroll({ ref, coveredBelow = 0, ...props }: FormScrollProps) {
  // The library's handle is the scroll view with one method more.
  const handle = ref as Ref<never>;
  return (
    <KeyboardAwareScrollView
      ref={handle}
      bottomOffset={32 + coveredBelow}
      keyboardShouldPersistTaps="handled"
      {...props}
    />
  );
}

/** Shrinks to the room above the keyboard: for a chat, whose input stands at the bottom. */
export function AboveKeyboard(props: AboveKeyboardProps) {
  const [top, setTop] = useState(0);
  const isLost = useLostKeyboard();
  return (
    <KeyboardAvoidingView
      behavior="padding"
      // Its `automaticOffset` asks the window, which a page that is just opening has not entered yet.
      keyboardVerticalOffset={isLost ? -Infinity : top}
      onLayout={({ currentTarget, nativeEvent }) =>
        currentTarget.measureInWindow((_x, y) => setTop(y - nativeEvent.layout.y))
      }
      {...props}
    />
  );
}

const CLOSING_TIME = 500;

/** On Android the library still counts on a keyboard that has vanished behind another app. */
function useLostKeyboard() {
  const isShown = useIsKeyboardShown();
  const [isLost, setLost] = useState(false);
  useEffect(() => {
    const look = setTimeout(() => setLost(!isShown && KeyboardController.isVisible()), CLOSING_TIME);
    return () => clearTimeout(look);
  }, [isShown]);
  return isAndroid() && isLost && !isShown;
}

function watchKeyboard(changed: () => void) {
  const shown = Keyboard.addListener('keyboardDidShow', changed);
  const hidden = Keyboard.addListener('keyboardDidHide', changed);
  return () => {
    shown.remove();
    hidden.remove();
  };
}

export const useIsKeyboardShown = () => useSyncExternalStore(watchKeyboard, () => Keyboard.isVisible());
