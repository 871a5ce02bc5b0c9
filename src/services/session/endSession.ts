import { deletePushToken } from '@/platform/messages/push';
import { forgetDownloads } from '@/platform/storage/transfer';
import { inBackground } from '../log';
import { NavigationService } from '../navigation/NavigationService';
import { StorageUtils } from '../storage/StorageUtils';
import { resetStore } from '../store/store';
import { raiseSessionNumber } from './sessionNumber';

/** The phone's own half of signing out. Screens call `signOut`. */
export async function endSession() {
  raiseSessionNumber();
  NavigationService.hideLiveClassPopup();
  // Not awaited yet: the signed-in screens must be gone before they can see an empty account.
  const cleared = StorageUtils.clearStorage();
  NavigationService.openAlone('HomeScreen');
  resetStore();
  // The server may not know of this, and would go on pushing the account's messages to this phone.
  inBackground(deletePushToken(), 'Deleting the push token');
  inBackground(forgetDownloads(), 'Deleting the downloads');
  await cleared;
}
