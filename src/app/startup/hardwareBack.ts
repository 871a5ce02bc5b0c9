import { exitApp } from '@/platform/backButton';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { RouteName } from '@/services/navigation/routes';
import type { OpenScreen } from '@/services/navigation/stackRules';
import { accountSnapshot } from '@/services/storage/StorageUtils';
import { confirm } from '@/widgets';
import { routeTable } from '../routeTable';

/** Runs when no screen claims the press. Always handled: the app closes only through its question. */
export function handleHardwareBack() {
  const effect = backEffect(NavigationService.openScreens(), accountSnapshot().profileStatus);
  if (effect === 'pop') NavigationService.pop();
  if (effect === 'askToClose') {
    confirm({
      title: 'Do you really want to close the app ?',
      answers: [{ label: 'YES', onPress: exitApp }, { label: 'NO' }],
    });
  }
  return true;
}

export function backEffect(stack: OpenScreen[], profileStatus: string | undefined) {
  const top = stack.at(-1);
  if (top === undefined || top.name === 'AuthLoadingScreen') return 'nothing';
  if (stack.length === 1) return 'askToClose';
  if (profileStatus !== 'ENROLLMENT' || isAside(top)) return 'pop';
  return top.name === 'BuyCoinsPageForAuth' ? 'nothing' : 'askToClose';
}

/** The steps of onboarding lead forwards only, but a page that a step has opened can be left to it. */
function isAside({ name, params = {} }: OpenScreen) {
  const hasArrow =
    Object.hasOwn(routeTable, name) && routeTable[name as RouteName].header === 'navigationOptionWithBack';
  return hasArrow || name === 'SwitchBackToAdminPage' || 'fromDetailScreen' in params;
}
