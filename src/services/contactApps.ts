import { canOpenLink, dial, openLink } from '@/platform/outside/otherApps';
import { logFailure } from './log';
import { withQuery } from './network/query';
import { showSnackBarMessage } from './snackBar';

// Each of these hands over to another app, and says what to do where there is none. Nobody has to wait for it.

export function callNumber(number: string | number | null | undefined) {
  if (!number) return;
  handOver(dial(String(number)), `This device cannot make calls. Please call ${number} from a phone.`);
}

export function sendWhatsAppMessage(link: string | null | undefined) {
  if (!link) return;
  handOver(openIfPossible(link), 'Please install whats app to send direct message to students via whats app');
}

/** Subject and body are plain text: they are encoded here. */
export function sendEmailViaEmailApp(address: string | null | undefined, subject?: string | null, body = '') {
  if (!address) return;
  handOver(
    openIfPossible(withQuery(`mailto:${address}`, { subject: subject || undefined, body })),
    `There is no email app here. Please write to ${address}.`,
  );
}

async function openIfPossible(link: string) {
  if (!(await canOpenLink(link))) throw new Error('No app takes the link');
  await openLink(link);
}

function handOver(opened: Promise<void>, otherwise: string) {
  opened.catch(() => {
    // The phone's error quotes the link, and with it the student's number and the message.
    logFailure('Opening another app failed');
    showSnackBarMessage('negetive', otherwise);
  });
}
