import { AppState } from 'react-native';
import type { Unsubscribe } from './common/signal';

export type AppStateName = 'active' | 'inactive' | 'background';

export const isAppActive = () => AppState.currentState === 'active';

export function onAppStateChange(listener: (state: AppStateName) => void): Unsubscribe {
  const subscription = AppState.addEventListener('change', (state) =>
    listener(state === 'active' || state === 'background' ? state : 'inactive'),
  );
  return () => subscription.remove();
}
