import * as SplashScreen from 'expo-splash-screen';
import { StatusBar } from 'react-native';
import notifee from 'react-native-notify-kit';

export const hideSplash = () => SplashScreen.hide();

/** Dark signs. The bar itself is clear on both phones, so the app's white shows through. */
export const setStatusBarDark = () => StatusBar.setBarStyle('dark-content', true);

/** The number on the app's icon. Only an iPhone has one. */
export function setBadgeCount(count: number) {
  notifee.setBadgeCount(count).catch(() => 'the provider has switched badges off');
}
