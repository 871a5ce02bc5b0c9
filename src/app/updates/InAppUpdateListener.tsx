import { useEffect } from 'react';
import {
  INSTALL_STATUS,
  installUpdate,
  isUpdateAvailable,
  onUpdateDialogResult,
  onUpdateStatus,
  startUpdate,
} from '@/platform/outside/storeUpdate';
import { inBackground } from '@/services/log';
import { showSnackBarMessage, UNTIL_DISMISSED } from '@/services/snackBar';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { Palette } from '@/theme';

type Props = { isForceUpdate: boolean; isShowUpgrade: boolean };

/** Runs the Android store's own update flow. It draws nothing. */
export function InAppUpdateListener({ isForceUpdate, isShowUpgrade }: Props) {
  useEffect(() => {
    if (isForceUpdate || isShowUpgrade) return initialiseListeners(isForceUpdate);
  }, [isForceUpdate, isShowUpgrade]);
  return null;
}

function initialiseListeners(isForceUpdate: boolean) {
  const onUpdateResult = (result: number) => {
    if (isForceUpdate && result === INSTALL_STATUS.CANCELLED)
      inBackground(startUpdate('immediate'), 'The update');
  };
  const stopWatchingStatus = onUpdateStatus(onStatusUpdate);
  const stopWatchingResult = onUpdateDialogResult(onUpdateResult);
  inBackground(beginUpdate(isForceUpdate), 'The update');

  return () => {
    stopWatchingStatus();
    stopWatchingResult();
  };
}

async function beginUpdate(isForceUpdate: boolean) {
  if (await StorageUtils.getIsUpdateDownloaded()) await installDownloadedUpdate();
  if (await isUpdateAvailable()) await startUpdate(isForceUpdate ? 'immediate' : 'flexible');
}

function onStatusUpdate({ status }: { status: number }) {
  if (status !== INSTALL_STATUS.DOWNLOADED) return;
  showSnackBarMessage('', 'Brivolo just downloaded an update', undefined, UNTIL_DISMISSED, {
    text: 'Reload',
    textColor: Palette.barAction,
    onPress: () => inBackground(installDownloadedUpdate(), 'Installing the update'),
  });
  inBackground(StorageUtils.setIsUpdateDownloaded(true));
}

async function installDownloadedUpdate() {
  // Stored first: installing ends this process.
  await StorageUtils.setIsUpdateDownloaded(false).finally(installUpdate);
}
