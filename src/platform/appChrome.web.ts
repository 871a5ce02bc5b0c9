import { hasPage } from './pretend/browserStorage';
import { phoneState, record } from './pretend/phoneState';

// The page's splash stands inside the root element, so the app's first drawing replaces it.
export const hideSplash = () => {};

// The frame's status bar starts dark on white.
export const setStatusBarDark = () => {};

export function tintFrame(darkColor: string | undefined) {
  if (!hasPage) return;
  const { style, classList } = document.documentElement;
  style.setProperty('--edges', darkColor ?? null);
  classList.toggle('dark-edges', darkColor !== undefined);
}

export function setBadgeCount(count: number) {
  if (phoneState().os === 'ios') record('set badge', String(count));
}
