import { hasPage } from '../pretend/browserStorage';
import { changePhone, phoneState, record } from '../pretend/phoneState';

export async function dial(number: string): Promise<void> {
  if (!phoneState().callsAndMails) throw new Error('No app for calls');
  handOver('Phone', 'dialled', number);
}

export async function canOpenLink(url: string): Promise<boolean> {
  if (url.startsWith('whatsapp:')) return phoneState().messengerInstalled;
  if (url.startsWith('mailto:')) return phoneState().callsAndMails;
  return /^(https?|tel):/i.test(url);
}

export async function openLink(url: string): Promise<void> {
  if (url.startsWith('tel:')) return dial(url.slice('tel:'.length));
  if (url.startsWith('mailto:')) return handOver('Mail', 'mailed', url.slice('mailto:'.length));
  if (!/^https?:/i.test(url)) return handOver('Another app', 'opened link', url);
  record('opened link', url);
  if (hasPage) window.open(url, '_blank', 'noopener');
}

export async function copyToClipboard(text: string): Promise<void> {
  record('copied', text);
  // The pretend phone has the text in its log even where the browser refuses its own clipboard.
  if (hasPage) await navigator.clipboard?.writeText(text).catch(() => {});
}

export async function openShareSheet(content: { message: string; title?: string }): Promise<void> {
  handOver(content.title ?? 'Share', 'shared', content.message);
}

/** The other app is not there, so a banner says what it would have been given. */
function handOver(app: string, action: string, subject: string) {
  record(action, subject);
  changePhone({ handedOver: { app, subject } });
}
