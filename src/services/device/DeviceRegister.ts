import { deviceInfo, installReferrer, isIos, screenSize } from '@/platform/device';
import { logFailure } from '../log';
import { appVersionCode, settings } from '../settings';
import { StorageUtils } from '../storage/StorageUtils';
import { server } from './api';

export const DeviceRegister = {
  /** Tells the server of this installation. Ends when the server has answered, and never rejects. */
  async initDeviceRegister() {
    try {
      const details = await describeDevice();
      await server.post('REGISTER_DEVICE', details);
      await DeviceRegister.setDeviceDetails(details);
    } catch (error) {
      logFailure('Registering the device failed', error);
    }
  },

  /** A sign-out forgets the device together with everything else. */
  async registerIfForgotten() {
    if (!(await StorageUtils.getDeviceId())) await DeviceRegister.initDeviceRegister();
  },

  setDeviceDetails: StorageUtils.saveDeviceDetails,
};

async function describeDevice() {
  const [device, refCode] = await Promise.all([deviceInfo(), installReferrer()]);
  const { width, height } = screenSize();
  return {
    deviceId: isIos() ? `ios${device.uniqueId}` : device.uniqueId,
    appType: settings.ORG_APP_TYPE,
    deviceBrand: device.brand,
    appVersion: appVersionCode,
    resolution: `${width}X${height}`,
    osVersion: device.systemVersion,
    platform: device.systemName,
    refCode,
  };
}
