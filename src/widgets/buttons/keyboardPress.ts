import type { Role } from 'react-native';

// Keys come in the browser only, so the events here are the browser's.
type KeyEvent = Pick<KeyboardEvent, 'key' | 'repeat' | 'preventDefault' | 'stopPropagation'> & {
  target: HTMLElement;
  currentTarget: HTMLElement;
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

/** The roles that the arrow keys move between, and what holds them together. */
const GROUP_OF: Partial<Record<Role, Role>> = { radio: 'radiogroup', tab: 'tablist', menuitem: 'menu' };
export const LIST_STEPS: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };
const GROUP_STEPS: Record<string, number> = { ...LIST_STEPS, ArrowRight: 1, ArrowLeft: -1 };

/** Props that complete a control's keyboard handling in the browser. */
export function keyboardPress(role: Role, press: (() => void) | undefined): object | undefined {
  const key = MISSING_KEY[role];
  if (!key || !press) return undefined;
  return {
    onKeyDown(event: KeyEvent) {
      if (event.target !== event.currentTarget) return;
      const step = GROUP_STEPS[event.key];
      // Arrows move the focus and choose nothing: a choice may close its sheet or send a request.
      if (step && GROUP_OF[role]) {
        moveFocus(event, step, event.target.closest(`[role=${GROUP_OF[role]}]`), `[role=${role}]`);
      } else if (event.key === key) {
        event.preventDefault();
        if (!event.repeat) press();
      }
    },
  };
}

/** For the view around a field and its open list: Escape closes the list, and not the dialog around it. */
export function escapeCloses(close: () => void): object {
  return {
    // The toolkit closes a dialog when the key comes up.
    onKeyUp(event: KeyEvent) {
      if (event.key !== 'Escape') return;
      event.stopPropagation();
      close();
    },
  };
}

/** For the same view, where the list's rows take the focus: up and down go through field and rows. */
export const arrowsWalkList: object = {
  onKeyDown(event: KeyEvent) {
    const step = LIST_STEPS[event.key];
    if (step) moveFocus(event, step, event.currentTarget, '[tabindex="0"]');
  },
};

/**
 * For a dialog's contents. An Escape that closes one of the browser's own pickers goes down there but
 * comes up in the page, where it would close the dialog too.
 */
export function passOverPickerEscape(): object {
  let wentDownHere = false;
  return {
    onKeyDownCapture(event: KeyEvent) {
      wentDownHere = event.key === 'Escape';
    },
    onKeyUp(event: KeyEvent) {
      if (event.key !== 'Escape') return;
      if (!wentDownHere) event.stopPropagation();
      wentDownHere = false;
    },
  };
}

function moveFocus(event: KeyEvent, step: number, group: Element | null, selector: string) {
  const controls = [...(group?.querySelectorAll<HTMLElement>(`${selector}:not([aria-disabled])`) ?? [])];
  if (controls.length === 0) return;
  event.preventDefault();
  event.stopPropagation();
  controls.at((controls.indexOf(event.target) + step) % controls.length)?.focus();
}
