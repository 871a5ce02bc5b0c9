import { phone } from '@/platform/pretend/phone';
import { callNumber, sendEmailViaEmailApp, sendWhatsAppMessage } from './contactApps';
import { currentSnackBar } from './snackBar';

async function handedOver() {
  await new Promise(process.nextTick);
  return phone
    .log()
    .filter(({ action }) => action !== 'announced')
    .map(({ action, subject }) => `${action} ${subject}`);
}

beforeEach(phone.reset);

test.each([
  ['Q&A #1', 'a+b\nc', 'subject=Q%26A%20%231&body=a%2Bb%0Ac'],
  ['', 'Hello', 'body=Hello'],
])('an e-mail with the subject "%s" arrives whole', async (subject, body, query) => {
  sendEmailViaEmailApp('help@example.com', subject, body);
  expect(await handedOver()).toEqual([`mailed help@example.com?${query}`]);
});

test('nothing opens without a number, a link or an address', async () => {
  callNumber('');
  sendWhatsAppMessage(undefined);
  sendEmailViaEmailApp(null, 'Subject', 'Body');
  expect(await handedOver()).toEqual([]);
});

test('a messenger link opens the messenger, or asks to install it', async () => {
  sendWhatsAppMessage('whatsapp://send?phone=1');
  phone.set({ messengerInstalled: false });
  sendWhatsAppMessage('whatsapp://send?phone=2');
  expect(await handedOver()).toEqual(['opened link whatsapp://send?phone=1']);
  await handedOver();
  expect(currentSnackBar()?.text).toMatch(/^Please install whats app/);
});

test('a tablet that neither calls nor mails says the number and the address', async () => {
  phone.set({ callsAndMails: false });
  callNumber('9845200001');
  await handedOver();
  expect(currentSnackBar()?.text).toContain('9845200001');
  sendEmailViaEmailApp('help@example.com');
  await handedOver();
  expect(currentSnackBar()?.text).toContain('help@example.com');
});
