import { canOpenLink, dial, openLink } from '@/platform/outside/otherApps';
import { clock } from './clock';
import { logFailure } from './log';
import { withQuery } from './network/query';
import { showSnackBarMessage } from './snackBar';

// Each of these hands over to another app. None fails, so nobody has to wait for it.

/** The other app takes a moment to come, and until then a double tap's second half would open it again. */
const A_MOMENT = 2000;
let last = { subject: '', at: 0 };

function isSecondTap(subject: string) {
  const isSecond = subject === last.subject && clock.now() - last.at < A_MOMENT;
  last = { subject, at: clock.now() };
  return isSecond;
}

export function callNumber(number: string | number | null | undefined) {
  if (!number || isSecondTap(String(number))) return;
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
  if (isSecondTap(link)) return;
  canOpenLink(link)
    .then((canOpen) => (canOpen ? openLink(link) : otherwise?.()))
    // The phone's error quotes the link, and with it the student's number and the message.
    .catch(() => logFailure('Opening another app failed'));
}
