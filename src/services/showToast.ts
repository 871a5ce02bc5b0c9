import { isIos } from '@/platform/device';
import { showAlert, toast } from '@/platform/dialogs';

/** A toast on Android. An iPhone has none, and shows an alert. */
export function showToast(text: string) {
  if (isIos()) showAlert('', text);
  else toast(text);
}
