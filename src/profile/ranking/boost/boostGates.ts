import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { webPagePaths } from '@/services/network/endpointPaths';
import { StorageUtils } from '@/services/storage/StorageUtils';

/** Only retail plans are sold in the app. */
async function openShop(inApp: () => void) {
  if ((await StorageUtils.fetchUserDetail())?.isRetailPlan) inApp();
  else await openUrl(webPagePaths.SUBSCRIPTION);
}

export const buyCoins = () => void openShop(() => navigate('BuyMoreCoinsPage'));

/** What a boost needs, in the order in which it is asked for. */
export const GATES = [
  {
    field: 'isPhoto',
    icon: 'camera',
    text: 'Upload profile photo to activate Vel Score Boost',
    button: 'Upload Photo',
    open: () => navigate('UploadPhotoPage'),
  },
  {
    field: 'isMemberPremium',
    icon: 'crown',
    text: 'Upgrade to activate Vel Score Boost',
    button: 'Upgrade Now',
    open: () =>
      void openShop(() => navigate('UpgradePlanPage', { planType: 'UPGRADE', headerTitle: 'Upgrade Plan' })),
  },
  {
    field: 'checkIfIsShowCoins',
    icon: 'wallet',
    text: 'Not enough coins to activate Vel Score Boost',
    button: 'Buy Coins',
    open: buyCoins,
  },
] as const;
