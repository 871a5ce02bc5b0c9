import type { PickedFile } from '@/platform/files/pickers';
import { filePart, uploadsOf } from '@/services/network/transfers';
import { readStepReply } from '../onboarding/api';

const replies = { UPLOAD_ID_DOCUMENT: readStepReply };

declare module '@/services/network/replies' {
  interface ReplyRows {
    identity: typeof replies;
  }
}

const upload = uploadsOf<'identity'>(replies);

export function uploadIdentityDocument(idType: string, idNumber: string, file: PickedFile) {
  return upload('UPLOAD_ID_DOCUMENT', [
    filePart('file', file),
    { name: 'idNumber', data: idNumber },
    { name: 'idType', data: idType },
    { name: 'name', data: file.name },
  ]);
}
