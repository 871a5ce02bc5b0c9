import { loadCode, loadedCode } from '@/services/codeOnDemand';
import { logFailure } from '@/services/log';
import type { RouteName } from '@/services/navigation/routes';
import { routeTable } from '../routeTable';

export function loadedScreen(name: RouteName) {
  const { screen } = routeTable[name];
  return screen && loadedCode(screen);
}

export async function loadScreen(name: RouteName) {
  const { screen } = routeTable[name];
  return screen && loadCode(screen);
}

/** Never rejects: a screen that failed to load says so itself when it is opened. */
export async function preloadScreen(name: RouteName) {
  await loadScreen(name).catch((error) => logFailure(`Loading ${name} failed`, error));
}
