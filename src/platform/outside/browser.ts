import * as WebBrowser from 'expo-web-browser';
import { modalsAtRest, untilPageIsGone } from '../common/ModalTurn';
import { untilInFront } from '../common/untilInFront';
import { isIos } from '../device';
import { onAppStateChange } from '../lifecycle';

let endAndroidPage: (() => void) | undefined;

/** Opens the in-app browser. Resolves when the page is closed or replaced; rejects when it cannot open. */
export async function openPage(url: string): Promise<void> {
  await untilInFront();
  await closePage();
  await modalsAtRest();
  if (isIos()) {
    await untilPageIsGone(WebBrowser.openBrowserAsync(url, { dismissButtonStyle: 'close' }));
    return;
  }

  // Android answers as soon as the page opens. It is closed when the app comes to the front again.
  await new Promise<void>((resolve, reject) => {
    const stopWatching = onAppStateChange((state) => {
      if (state === 'active') endAndroidPage?.();
    });
    endAndroidPage = () => {
      stopWatching();
      resolve();
    };
    // By default, a page that was left by the app's icon would come again in the place of this one. Hidden from the
    // recent apps, it would end as soon as it is left, with what was typed in it.
    const ownTask = { useProxyActivity: false, showInRecents: true };
    WebBrowser.openBrowserAsync(url, ownTask).catch((error) => {
      stopWatching();
      reject(error);
    });
  });
}

/** Android offers no way to take the page off the screen; there, only the wait for it ends. */
export async function closePage(): Promise<void> {
  if (isIos()) await WebBrowser.dismissBrowser().catch(() => 'no page was open');
  else endAndroidPage?.();
}
