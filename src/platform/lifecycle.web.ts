import type { Unsubscribe } from './common/signal';
import type { AppStateName } from './lifecycle';
import { hasPage } from './pretend/browserStorage';
import { onPhoneChange, phoneState } from './pretend/phoneState';

export const isAppActive = () => !phoneState().isInBackground && !(hasPage && document.hidden);

export function onAppStateChange(listener: (state: AppStateName) => void): Unsubscribe {
  let wasActive = isAppActive();
  const compare = () => {
    if (wasActive === isAppActive()) return;
    wasActive = !wasActive;
    listener(wasActive ? 'active' : 'background');
  };

  const stopWatchingPhone = onPhoneChange(compare);
  if (hasPage) document.addEventListener('visibilitychange', compare);
  return () => {
    stopWatchingPhone();
    if (hasPage) document.removeEventListener('visibilitychange', compare);
  };
}
