import type { Role } from 'react-native';

type KeyEvent = {
  key?: string;
  repeat?: boolean;
  target: unknown;
  currentTarget: unknown;
  preventDefault(): void;
};

/** The key that people expect for a role, where the browser toolkit does not press on it by itself. */
const MISSING_KEY: Partial<Record<Role, string>> = {
  link: 'Enter',
  checkbox: ' ',
  radio: ' ',
  switch: ' ',
  tab: ' ',
  menuitem: ' ',
  option: ' ',
};

/** Props that complete a control's keyboard handling in the browser. */
export function keyboardPress(role: Role, press: (() => void) | undefined): object | undefined {
  const key = MISSING_KEY[role];
  if (!key || !press) return undefined;
  return {
    onKeyDown(event: KeyEvent) {
      if (event.key !== key || event.repeat || event.target !== event.currentTarget) return;
      event.preventDefault();
      press();
    },
  };
}
