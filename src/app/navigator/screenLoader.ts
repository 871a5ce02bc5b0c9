import { loadCode, loadedCode } from '@/services/codeOnDemand';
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
