import { requestsOf } from '@/services/network/replies';
import { readStepReply } from '../../onboarding/api';

export const server = requestsOf({
  SAVE_DESCRIPTION: readStepReply,
  SKIP_UPLOAD_PHOTO_ENROLL: readStepReply,
  SKIP_ID_DOCUMENT: readStepReply,
});

export const saveDescription = (description: string) => server.get('SAVE_DESCRIPTION', { description });

export const skipPhoto = () => server.get('SKIP_UPLOAD_PHOTO_ENROLL');

export const skipIdentityDocument = () => server.get('SKIP_ID_DOCUMENT');
