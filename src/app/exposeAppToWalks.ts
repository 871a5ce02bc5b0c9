import { storeProviderFlags } from '@/services/account/storedAccount';
import type { AcceptedLogin } from '@/services/account/types';
import { openDirectLink, openUrl } from '@/services/links/InAppBrowser';
import { NavigationService } from '@/services/navigation/NavigationService';
import { beginSession } from '@/services/session/beginSession';
import { routeTable } from './routeTable';

/** `brivolo` in the console of a development build: short cuts for walks and for whoever develops. */
export function exposeAppToWalks() {
  const brivolo = {
    async signIn(reply: AcceptedLogin) {
      await beginSession(reply);
      await storeProviderFlags(reply.user);
      NavigationService.openAlone('AuthLoadingScreen');
    },
    navigate: (name: string, params?: object) => NavigationService.navigateByName(name, params),
    routes: () => Object.keys(routeTable),
    stack: () => NavigationService.openScreens().map((screen) => screen.name),
    openUrl: (path: string) => void openUrl(path),
    openDirectLink: (url: string) => void openDirectLink(url),
  };
  Object.assign(globalThis, { brivolo });
}
