import { useSyncExternalStore } from 'react';
import { version } from '../../package.json';
import type { DeviceInfo, PhoneOs, ScreenSize } from './device';
import { hasPage } from './pretend/browserStorage';
import { phoneState, rememberedId } from './pretend/phoneState';

export const phoneOs = (): PhoneOs => phoneState().os;
export const isIos = () => phoneOs() === 'ios';
export const isAndroid = () => phoneOs() === 'android';

export const setsTextOnce = () => false;

export const takesIdleSwipes = () => false;

export const lineExcess = (_limit: number) => 1;

export const appVersionName = () => version;

export async function deviceInfo(): Promise<DeviceInfo> {
  return {
    uniqueId: rememberedId('deviceId'),
    brand: 'Browser',
    systemName: isIos() ? 'iOS' : 'Android',
    systemVersion: isIos() ? '18.0' : '15',
  };
}

export const installReferrer = async (): Promise<string | undefined> => undefined;

let size: ScreenSize = { width: 390, height: 844 };
let isMeasured = false;

// The page's body is the phone's screen. Measuring it forces a layout, so that is done once for each size.
export function screenSize(): ScreenSize {
  if (hasPage && !isMeasured) {
    isMeasured = true;
    measure();
    window.addEventListener('resize', measure);
  }
  return size;
}

export function useScreenSize(): ScreenSize {
  return useSyncExternalStore(onResize, screenSize);
}

export function screenOrigin() {
  const { x, y } = hasPage ? document.body.getBoundingClientRect() : { x: 0, y: 0 };
  return { x, y };
}

function measure() {
  const { clientWidth: width, clientHeight: height } = document.body;
  if (width !== size.width || height !== size.height) size = { width, height };
}

function onResize(listener: () => void) {
  if (!hasPage) return () => {};
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
}
