import type { PushData } from '@/platform/messages/push';
import { phone } from '@/platform/pretend/phone';
// biome-ignore lint/plugin: a door is no endpoint, and has no row
import { createRequest } from '@/services/network/ApiUtil';
import { settings } from '@/services/settings';
import { showSnackBarMessage } from '@/services/snackBar';
import { accountSnapshot } from '@/services/storage/StorageUtils';

/** No push service reaches a browser, so the phone panel fetches a call's message from the local marketplace. */
export async function actAsStudent(deed: 'ring' | 'answer' | 'reject') {
  try {
    const door = `${settings.SERVER_BASE_URL}/dev/calls/${deed}`;
    const response = await createRequest(door, 'POST', { memberId: accountSnapshot().user?.userid });
    phone.push(response.json() as PushData);
  } catch {
    showSnackBarMessage('', deed === 'ring' ? 'Sign in first.' : 'No call is ringing.');
  }
}
