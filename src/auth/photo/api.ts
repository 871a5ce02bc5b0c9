import type { PickedFile } from '@/platform/files/pickers';
import { filePart, uploadsOf } from '@/services/network/transfers';
import { readStepReply } from '../onboarding/api';

export const server = uploadsOf({
  UPLOAD_PHOTO: readStepReply,
});

export function uploadPhoto(part: 'originalImage' | 'croppedImage', photo: PickedFile, fileName: string) {
  return server.upload('UPLOAD_PHOTO', [
    filePart(part, photo, fileName),
    { name: 'fileName', data: fileName },
  ]);
}
