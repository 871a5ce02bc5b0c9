import { record } from './pretend/phoneState';

// The page's splash stands inside the root element, so the app's first drawing replaces it.
export const hideSplash = () => {};

// The frame's status bar is always dark on white.
export const setStatusBarDark = () => {};

export const setBadgeCount = (count: number) => record('set badge', String(count));
