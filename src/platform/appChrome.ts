import * as SplashScreen from 'expo-splash-screen';
import { StatusBar } from 'react-native';
import notifee from 'react-native-notify-kit';

export const hideSplash = () => SplashScreen.hide();

/** Dark signs. The bar itself is clear on both phones, so the app's white shows through. */
export const setStatusBarDark = () => StatusBar.setBarStyle('dark-content', true);

/** Colours the bars of the browser's frame. A real phone's are clear, and show what the app draws. */
export function tintFrame(_darkColor: string | undefined) {}

/** The number on the app's icon. Only an iPhone has one. */
export function setBadgeCount(count: number) {
  notifee.setBadgeCount(count).catch(() => 'the provider has switched badges off');
}
