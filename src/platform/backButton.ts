import { BackHandler } from 'react-native';
import { acts } from './common/acts';
import type { Unsubscribe } from './common/signal';

/** The newest handler is asked first; the first that answers true has the press. */
export function onBackPress(handler: () => boolean): Unsubscribe {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    acts.send();
    return handler();
  });
  return () => subscription.remove();
}

export const exitApp = () => BackHandler.exitApp();
