import { createContext, useContext, useEffect, useId, useState } from 'react';

/** The key of the screen that a field is on. */
export const ScreenKey = createContext('');

/** By field, the screen where something was typed or chosen. A form's next step may have taken the field away since. */
const typedOn = new Map<string, string>();

/** Something stands there that would be lost. */
export const isHalfTyped = (screen: string) => [...typedOn.values()].includes(screen);

/** For a screen that stays open after what was typed there has been sent or given up: it has nothing left to lose. */
export function useForgetTyping() {
  const screen = useContext(ScreenKey);
  return () => {
    for (const [field, place] of typedOn) if (place === screen) typedOn.delete(field);
  };
}

/** The fields of a dialog, or of a chat within a page. They may come and go while it is open. */
export const DialogFields = createContext<Set<string> | undefined>(undefined);

/** For such a dialog or chat: what was typed there goes with it. */
export function useDialogFields() {
  const [fields] = useState(() => new Set<string>());
  useEffect(
    () => () => {
      for (const field of fields) typedOn.delete(field);
    },
    [fields],
  );
  return fields;
}

/** Notes that a field holds something new: typed, or put back after a refusal. An emptied one has nothing to lose. */
export function useTyping(value: string | undefined) {
  const [screen, field] = [useContext(ScreenKey), useId()];
  const [first] = useState(value);
  useContext(DialogFields)?.add(field);
  useEffect(() => {
    if (value && value !== first) typedOn.set(field, screen);
    else typedOn.delete(field);
  }, [value, first, field, screen]);
  return () => typedOn.set(field, screen);
}
