import { type ReactNode, type Ref, useState } from 'react';
import type { ScrollView, ScrollViewProps, ViewProps } from 'react-native';
import {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  KeyboardProvider as LibraryProvider,
  useKeyboardState,
} from 'react-native-keyboard-controller';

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
  return (
    <KeyboardAvoidingView
      behavior="padding"
      // Its `automaticOffset` asks the window, which a page that is just opening has not entered yet.
      keyboardVerticalOffset={top}
      onLayout={({ currentTarget, nativeEvent }) =>
        currentTarget.measureInWindow((_x, y) => setTop(y - nativeEvent.layout.y))
      }
      {...props}
    />
  );
}

export const useIsKeyboardShown = () => useKeyboardState((keyboard) => keyboard.isVisible);
