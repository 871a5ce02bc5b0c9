import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { usePhoneState } from '../pretend/phoneState';
import type { AboveKeyboardProps, FormScrollProps } from './keyboard';

// A browser makes room for its keyboard by itself.

export function KeyboardProvider({ children }: { children: ReactNode }): ReactNode {
  return children;
}

/** The browser brings a field into sight that takes the focus: with room for the error line under it. */
const roomForError: object = { scrollPaddingBottom: 32 };

/** Without `keyboardDismissMode`, since every scroll would count as a drag here, the app's own too. */
export function FormScroll({ coveredBelow: _, keyboardDismissMode: __, style, ...props }: FormScrollProps) {
  return <ScrollView keyboardShouldPersistTaps="handled" style={[roomForError, style]} {...props} />;
}

export function AboveKeyboard({ enabled: _, ...props }: AboveKeyboardProps) {
  return <View {...props} />;
}

export function useIsKeyboardShown(): boolean {
  return usePhoneState((phone) => phone.isKeyboardShown);
}
