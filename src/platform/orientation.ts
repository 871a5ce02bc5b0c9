import { lockAsync, OrientationLock } from 'expo-screen-orientation';

export async function lockOrientation(to: 'landscape' | 'portrait'): Promise<void> {
  await lockAsync(to === 'landscape' ? OrientationLock.LANDSCAPE : OrientationLock.PORTRAIT_UP);
}
