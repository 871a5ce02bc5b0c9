import { createContext, useContext, useEffect, useId } from 'react';

/** The key of the screen that a field is on. */
export const ScreenKey = createContext('');

/** By field, the screen where something was typed. A form's next step may have taken the field away since. */
const typedOn = new Map<string, string>();

export const isHalfTyped = (screen: string) => [...typedOn.values()].includes(screen);

/** Notes that the provider types. A field that is emptied, as by sending, has nothing to lose. */
export function useTyping(value: string | undefined) {
  const [screen, field] = [useContext(ScreenKey), useId()];
  useEffect(() => {
    if (!value) typedOn.delete(field);
  }, [value, field]);
  return () => typedOn.set(field, screen);
}
