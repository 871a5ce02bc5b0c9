import { phoneOs } from '@/platform/device';
import { exactFlag, record, text } from '@/services/network/fields';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { appVersionCode, settings } from '@/services/settings';

export const server = requestsOf({
  CREATE_LOG_IN_HISTORY: serverReply,
  GET_UPGRADE_DETAIL: record({ isForceUpdate: exactFlag, isShowUpgrade: exactFlag, appVersion: text }),
});

export const recordLogIn = () => server.get('CREATE_LOG_IN_HISTORY');

export async function loadUpgradeDetail() {
  const build = { appType: settings.ORG_APP_TYPE, osType: phoneOs().toUpperCase(), vCode: appVersionCode };
  const {
    isForceUpdate = false,
    isShowUpgrade = false,
    appVersion = '',
  } = await server.get('GET_UPGRADE_DETAIL', build);
  return { isForceUpdate, isShowUpgrade, appVersion };
}
