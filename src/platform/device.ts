import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Dimensions, Platform, useWindowDimensions } from 'react-native';

export type PhoneOs = 'android' | 'ios';
export type ScreenSize = { width: number; height: number };
export type DeviceInfo = { uniqueId: string; brand: string; systemName: string; systemVersion: string };

export const phoneOs = (): PhoneOs => (Platform.OS === 'ios' ? 'ios' : 'android');
export const isIos = () => phoneOs() === 'ios';
export const isAndroid = () => phoneOs() === 'android';

/** A phone sets a text once, with the fonts that it has at that moment. */
export const setsTextOnce = () => true;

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
