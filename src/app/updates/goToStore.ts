import { isIos } from '@/platform/device';
import { canOpenLink, openLink } from '@/platform/outside/otherApps';
import { settings } from '@/services/settings';
import { showSnackBarMessage } from '@/services/snackBar';

export function goToStore() {
  const page = isIos() ? settings.APP_STORE_URL : settings.PLAY_STORE_URL;
  canOpenLink(page)
    .then((canOpen) => (canOpen ? openLink(page) : tellStoreIsOutOfReach()))
    .catch(tellStoreIsOutOfReach);
}

function tellStoreIsOutOfReach() {
  showSnackBarMessage(
    'negetive',
    'Unable to open Play Store, Please Go to Play Store and download the latest version of the app',
  );
}
