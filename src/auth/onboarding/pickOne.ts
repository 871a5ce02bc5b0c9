import { type PickRequest, pickFiles } from '@/platform/files/pickers';
import { requestFilesPermission } from '@/platform/permissions';
import { logFailure } from '@/services/log';
import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '@/services/snackBar';

const GUARDED = { camera: 'camera', gallery: 'photos', documents: 'files' };

/** The picked file, if any. A refused permission and a failure are told here. */
export async function pickOne(request: PickRequest, pick = pickFiles) {
  const mayPick = request.from !== 'documents' || (await requestFilesPermission());
  const result = mayPick ? await pick(request) : ({ outcome: 'refused', permission: 'documents' } as const);
  if (result.outcome === 'picked') return result.files[0];
  if (result.outcome === 'refused') {
    const text = `Please open the phone's settings and let Brivolo use your ${GUARDED[result.permission]}.`;
    showSnackBarMessage('negetive', text);
  }
  if (result.outcome === 'failed') {
    logFailure('Picking a file failed', result.error);
    showSnackBarMessage('', SOMETHING_WENT_WRONG);
  }
  return undefined;
}
