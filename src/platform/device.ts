import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Dimensions, PixelRatio, Platform, useWindowDimensions } from 'react-native';

export type PhoneOs = 'android' | 'ios';
export type ScreenSize = { width: number; height: number };
export type DeviceInfo = { uniqueId: string; brand: string; systemName: string; systemVersion: string };

export const phoneOs = (): PhoneOs => (Platform.OS === 'ios' ? 'ios' : 'android');
export const isIos = () => phoneOs() === 'ios';
export const isAndroid = () => phoneOs() === 'android';

/** A phone sets a text once, with the fonts that it has at that moment. */
export const setsTextOnce = () => true;

/** Android hands any swipe that begins slightly sideways to a sideways list, also to one that has nothing to scroll. */
export const takesIdleSwipes = isAndroid;

/**
 * By how much the lines of a text outgrow its letters, which follow the phone's font size only up to `limit`. Android
 * heeds that for the letters alone; from version 14 on it lets large type grow less by itself.
 */
export const lineExcess = (limit: number) =>
  isAndroid() && Number(Platform.Version) < 34 ? Math.max(1, PixelRatio.getFontScale() / limit) : 1;

/** The version as the store shows it, such as "1.0.0". */
export const appVersionName = () => Application.nativeApplicationVersion ?? '';

export async function deviceInfo(): Promise<DeviceInfo> {
  const uniqueId = isIos() ? await Application.getIosIdForVendorAsync() : Application.getAndroidId();
  // An iPhone keeps its id to itself until it has been unlocked once after a restart.
  if (!uniqueId) throw new Error('The phone does not tell its id yet');
  return {
    uniqueId,
    brand: Device.brand ?? '',
    systemName: isIos() ? 'iOS' : 'Android',
    systemVersion: Device.osVersion ?? '',
  };
}

/** What led to the installation. Nothing on an iPhone, or on a phone without the store. */
export async function installReferrer(): Promise<string | undefined> {
  return isAndroid() ? Application.getInstallReferrerAsync().catch(() => undefined) : undefined;
}

export function screenSize(): ScreenSize {
  const { width, height } = Dimensions.get('window');
  return { width, height };
}

export function useScreenSize(): ScreenSize {
  return useWindowDimensions();
}

/** Where the screen begins in the window: subtract it from what `measureInWindow` reports. */
export const screenOrigin = () => ({ x: 0, y: 0 });
