import { AppState } from 'react-native';
import { onAppStateChange } from '../lifecycle';

/**
 * Before another app or a page opens. Android opens none from behind another app, without a word. And a press on a
 * notification is told before the app is in front, which would then come to lie over the page.
 */
export async function untilInFront() {
  if (AppState.currentState !== 'background') return;
  await new Promise<void>((resolve) => {
    const stopWatching = onAppStateChange((state) => {
      if (state !== 'active') return;
      stopWatching();
      resolve();
    });
  });
}
