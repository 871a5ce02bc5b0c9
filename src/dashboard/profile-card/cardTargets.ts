import { URL_MAPPINGS_FOR_PRODUCT_TIP } from '@/services/account/constants';
import { openDirectLink, openUrl } from '@/services/links/InAppBrowser';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { RouteTarget } from '@/services/navigation/routes';
import { serverPathOf } from '@/services/network/SafeLink';
import { useDelayedTap } from '../useDelayedTap';

/** Where something on the card leads: a screen, a page of the marketplace, or somebody else's page. */
export type CardTarget = (RouteTarget & { isDelayed?: true }) | { path: string } | { foreignAddress: string };

export type OpenTarget = (target: CardTarget) => void;

const NAVIGATION_DELAY = 500;

export function useOpenTarget(): OpenTarget {
  const { later } = useDelayedTap(NAVIGATION_DELAY);
  return (target) => {
    if ('path' in target) return void openUrl(target.path);
    if ('foreignAddress' in target) return void openDirectLink(target.foreignAddress);
    const open = () => NavigationService.navigateByName(target.route, target.params);
    return target.isDelayed ? later(target.route, open) : open();
  };
}

/** Only a link to the marketplace's very own origin is opened signed in. */
export function tipLinkTarget(address: string): CardTarget {
  const path = serverPathOf(address);
  if (path === undefined) return { foreignAddress: address };
  const routes: Partial<
    Record<string, (typeof URL_MAPPINGS_FOR_PRODUCT_TIP)[keyof typeof URL_MAPPINGS_FOR_PRODUCT_TIP]>
  > = URL_MAPPINGS_FOR_PRODUCT_TIP;
  const route = routes[path];
  return route ? { route } : { path };
}
