import { acts } from './common/acts';
import type { Unsubscribe } from './common/signal';
import { backHandlers, closeApp } from './pretend/backPress';

export function onBackPress(handler: () => boolean): Unsubscribe {
  const entry = {
    handle() {
      acts.send();
      return handler();
    },
  };
  backHandlers.unshift(entry);
  return () => {
    if (backHandlers.includes(entry)) backHandlers.splice(backHandlers.indexOf(entry), 1);
  };
}

export const exitApp = closeApp;
