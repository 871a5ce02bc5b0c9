import { showAlert } from '@/platform/dialogs';
import { videoClass } from '@/services/video-class/videoClass';

/** An iPhone's step before a meeting. False after telling the provider why it failed. */
export async function initialiseBridge() {
  try {
    await videoClass.initialize();
    return true;
  } catch (error) {
    showAlert('error!', error instanceof Error ? error.message : '');
    return false;
  }
}
