import { requestStoragePermission } from '@/platform/permissions';
import { logFailure } from '../log';

export const PremissionUtils = {
  /** Whether the app may write to the phone's shared folders. Never fails. */
  async askForStoragePermission(): Promise<boolean> {
    try {
      return await requestStoragePermission({
        title: 'Write Permission',
        message:
          'Brivolo Provider App needs access to your storage so you can download and save the invoices.',
      });
    } catch (error) {
      logFailure('Asking for the storage permission failed', error);
      return false;
    }
  },
};
