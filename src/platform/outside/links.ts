import { Linking } from 'react-native';
import type { Unsubscribe } from '../common/signal';

/** The link that started the app. Like the phone, it gives the same answer for as long as the app runs. */
export const launchLink = async (): Promise<string | null> => (await Linking.getInitialURL()) ?? null;

export function onLink(listener: (url: string) => void): Unsubscribe {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
