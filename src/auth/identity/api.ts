import type { PickedFile } from '@/platform/files/pickers';
import { doneIfAccepted } from '@/services/network/changes';
import { filePart, uploadsOf } from '@/services/network/transfers';
import { readStepReply } from '../onboarding/api';

export const server = uploadsOf({
  UPLOAD_ID_DOCUMENT: readStepReply,
});

export async function uploadIdentityDocument(idType: string, idNumber: string, file: PickedFile) {
  const reply = await server.upload('UPLOAD_ID_DOCUMENT', [
    filePart('file', file),
    { name: 'idNumber', data: idNumber },
    { name: 'idType', data: idType },
    { name: 'name', data: file.name },
  ]);
  return doneIfAccepted(reply);
}
