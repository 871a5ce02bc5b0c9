import type { ComponentType } from 'react';
import { logFailure } from '@/services/log';
import type { OpenParams, RouteName } from '@/services/navigation/routes';
import { routeTable } from '../routeTable';

export type Screen = ComponentType<{ params: OpenParams }>;

// Not React's `lazy`: that remembers a failed load for good, and holds a loaded screen back for 300 ms.
const loaded = new Map<RouteName, Screen>();

export function loadedScreen(name: RouteName) {
  return loaded.get(name);
}

export async function loadScreen(name: RouteName) {
  const screen = loaded.get(name) ?? (await routeTable[name].screen?.());
  if (screen) loaded.set(name, screen);
  return screen;
}

/** Never rejects: a screen that failed to load says so itself when it is opened. */
export async function preloadScreen(name: RouteName) {
  await loadScreen(name).catch((error) => logFailure(`Loading ${name} failed`, error));
}
