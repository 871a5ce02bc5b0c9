import type { ReactNode, Ref } from 'react';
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
  return <KeyboardAvoidingView behavior="padding" automaticOffset {...props} />;
}

export function useIsKeyboardShown(): boolean {
  return useKeyboardState((keyboard) => keyboard.isVisible);
}
