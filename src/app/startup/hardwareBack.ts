import { exitApp } from '@/platform/backButton';
import { NavigationService } from '@/services/navigation/NavigationService';
import { accountSnapshot } from '@/services/storage/StorageUtils';
import { confirm } from '@/widgets';

/** Runs when no screen claims the press. Always handled: the app closes only through its question. */
export function handleHardwareBack() {
  const stack = NavigationService.openScreens().map((screen) => screen.name);
  const effect = backEffect(stack, accountSnapshot().profileStatus);
  if (effect === 'pop') NavigationService.pop();
  if (effect === 'askToClose') {
    confirm({
      title: 'Do you really want to close the app ?',
      positiveButtonText: 'YES',
      negetiveButtonText: 'NO',
      onConfirm: exitApp,
    });
  }
  return true;
}

export function backEffect(stack: string[], profileStatus: string | undefined) {
  const top = stack.at(-1);
  if (top === undefined || top === 'AuthLoadingScreen') return 'nothing';
  if (stack.length === 1) return 'askToClose';
  if (profileStatus !== 'ENROLLMENT') return 'pop';
  return top === 'BuyCoinsPageForAuth' ? 'nothing' : 'askToClose';
}
