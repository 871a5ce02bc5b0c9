import { onBackPress } from '../backButton';
import { isIos } from '../device';
import { showAlert } from '../dialogs';
import { onAppStateChange } from '../lifecycle';
import { onCallAnswer } from '../messages/calls';
import { onNotificationPress } from '../messages/notifications';
import {
  getPushToken,
  initialMessage,
  onForegroundMessage,
  setBackgroundMessageHandler,
} from '../messages/push';
import { closePage, openPage } from '../outside/browser';
import { takeSharedItems } from '../outside/sharedItems';
import { keyValue } from '../storage/keyValue';
import { phone } from './phone';

beforeEach(phone.reset);

test('Back goes to an alert, then to a page, then to the newest listener, and at last closes the app', async () => {
  const asked: string[] = [];
  const stopRoot = onBackPress(() => asked.push('root') > 0);
  const stopScreen = onBackPress(() => asked.push('screen') < 0);
  const page = openPage('https://example.com');
  showAlert('Sorry');

  phone.back();
  phone.back();
  await page;
  expect(asked).toEqual([]);

  phone.back();
  expect(asked).toEqual(['screen', 'root']);
  expect(phone.log().at(-1)?.action).not.toBe('closed the app');

  stopRoot();
  stopScreen();
  phone.back();
  expect(phone.log().at(-1)?.action).toBe('closed the app');
});

test('a page ends when a newer one opens, and its token stays out of the log', async () => {
  const first = openPage('https://example.com/a?_lt=secret');
  const second = openPage('https://example.com/b');
  await first;
  await closePage();
  await second;
  expect(phone.log().map(({ subject }) => subject)).toEqual([
    'https://example.com/a',
    'https://example.com/b',
  ]);
});

test('a push reaches the listener for where the app is, and a press follows it', async () => {
  const heard: unknown[] = [];
  onForegroundMessage(({ data }) => heard.push(`front ${data?.id}`));
  setBackgroundMessageHandler(async ({ data }) => void heard.push(`back ${data?.id}`));
  onNotificationPress((data) => heard.push(`pressed ${data.id}`));
  onAppStateChange((state) => heard.push(state));

  phone.push({ id: 1 });
  phone.push({ id: 2 }, { background: true, pressed: true });
  const away = phone.background();
  phone.push({ id: 3 });
  await away;

  expect(heard).toEqual(['front 1', 'back 2', 'pressed 2', 'background', 'back 3', 'active']);
});

test('what started the app waits for its listener, and is told once', async () => {
  phone.startFromPush({ id: 4 });
  expect([await initialMessage(), await initialMessage()]).toEqual([{ data: { id: 4 } }, null]);

  const heard: string[] = [];
  phone.answerCall('DECLINED');
  onCallAnswer(({ answer }) => heard.push(answer))();
  onCallAnswer(({ answer }) => heard.push(answer))();
  expect(heard).toEqual(['DECLINED']);
});

test('shared items are handed over once', async () => {
  phone.share([{ text: 'Hello' }]);
  expect([await takeSharedItems(), await takeSharedItems()]).toEqual([[{ text: 'Hello' }], []]);
});

test("emptying the app's store leaves the phone as it is", async () => {
  phone.os('ios');
  const token = await getPushToken();
  await keyValue.clear();
  expect([isIos(), await getPushToken()]).toEqual([true, token]);
});
