import { useCallback, useEffect, useState } from 'react';
import { phoneOs } from '@/platform/device';
import { inBackground } from '@/services/log';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { getJson } from '@/services/network/ApiUtil';
import { appVersionCode, settings } from '@/services/settings';

export type UpgradeDetail = {
  /** This build may no longer be used. */
  isForceUpdate: boolean;
  /** A newer build is on offer. */
  isShowUpgrade: boolean;
  /** The version to install. */
  appVersion: string;
};

const UP_TO_DATE: UpgradeDetail = { isForceUpdate: false, isShowUpgrade: false, appVersion: '' };

/** Asks once whether this build must or may be updated. Without an answer the app runs as usual. */
export function useUpgradeDetail() {
  const [detail, setDetail] = useState(UP_TO_DATE);
  useEffect(() => inBackground(fetchUpgradeDetail().then(setDetail), 'The update check'), []);

  const setUpgradeVisible = useCallback(
    (isShowUpgrade: boolean) => setDetail((known) => ({ ...known, isShowUpgrade })),
    [],
  );
  return { ...detail, setUpgradeVisible };
}

async function fetchUpgradeDetail(): Promise<UpgradeDetail> {
  const reply = await getJson<Partial<UpgradeDetail>>(ApiEndpoints.GET_UPGRADE_DETAIL, {
    appType: settings.ORG_APP_TYPE,
    osType: phoneOs().toUpperCase(),
    vCode: appVersionCode,
  });
  return {
    isForceUpdate: reply.isForceUpdate === true,
    isShowUpgrade: reply.isShowUpgrade === true,
    appVersion: String(reply.appVersion ?? ''),
  };
}
