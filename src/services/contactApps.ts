import { canOpenLink, dial, openLink } from '@/platform/outside/otherApps';
import { logFailure } from './log';
import { withQuery } from './network/query';
import { showSnackBarMessage } from './snackBar';

// Each of these hands over to another app. None fails, so nobody has to wait for it.

export function callNumber(number: string | number | null | undefined) {
  if (!number) return;
  dial(String(number)).catch((error) => logFailure('Opening the dialler failed', error));
}

export function sendWhatsAppMessage(link: string | null | undefined) {
  if (!link) return;
  openIfPossible(link, () =>
    showSnackBarMessage(
      'negetive',
      'Please install whats app to send direct message to students via whats app',
    ),
  );
}

/** Subject and body are plain text: they are encoded here. */
export function sendEmailViaEmailApp(address: string | null | undefined, subject?: string | null, body = '') {
  if (!address) return;
  openIfPossible(withQuery(`mailto:${address}`, { subject: subject || undefined, body }));
}

function openIfPossible(link: string, otherwise?: () => void) {
  canOpenLink(link)
    .then((canOpen) => (canOpen ? openLink(link) : otherwise?.()))
    // The phone's error quotes the link, and with it the student's number and the message.
    .catch(() => logFailure('Opening another app failed'));
}
