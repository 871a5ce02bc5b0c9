import { changePhone, phoneSignals, phoneState, record } from '../pretend/phoneState';
import type { UpdateKind } from './storeUpdate';

export { INSTALL_STATUS } from '../common/installStatus';

export const isUpdateAvailable = async () => phoneState().storeHasUpdate;

export async function startUpdate(kind: UpdateKind): Promise<void> {
  record('started update', kind);
  changePhone({ offeredUpdate: kind });
}

export function installUpdate() {
  record('installed update');
  changePhone({ storeHasUpdate: false, handedOver: { app: 'Store', subject: 'The update is installed' } });
}

export const onUpdateStatus = phoneSignals.updateStatus.listen;
export const onUpdateDialogResult = phoneSignals.updateResult.listen;

export const askForStoreReview = async () => record('asked for a review');
