import { useCallback, useEffect, useState } from 'react';
import { inBackground } from '@/services/log';
import { loadUpgradeDetail } from '../api';

type UpgradeDetail = {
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
  useEffect(() => inBackground(loadUpgradeDetail().then(setDetail), 'The update check'), []);

  const setUpgradeVisible = useCallback(
    (isShowUpgrade: boolean) => setDetail((known) => ({ ...known, isShowUpgrade })),
    [],
  );
  return { ...detail, setUpgradeVisible };
}
