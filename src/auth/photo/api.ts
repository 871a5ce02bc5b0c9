import type { PickedFile } from '@/platform/files/pickers';
import { filePart, uploadsOf } from '@/services/network/transfers';
import { readStepReply } from '../onboarding/api';

const replies = { UPLOAD_PHOTO: readStepReply };

declare module '@/services/network/replies' {
  interface ReplyRows {
    photo: typeof replies;
  }
}

const upload = uploadsOf<'photo'>(replies);

export function uploadPhoto(part: 'originalImage' | 'croppedImage', photo: PickedFile, fileName: string) {
  return upload('UPLOAD_PHOTO', [filePart(part, photo, fileName), { name: 'fileName', data: fileName }]);
}
