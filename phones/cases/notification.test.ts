import assert from 'node:assert/strict';
import { onPhones } from '../onPhones';

const PRESS = 1;

onPhones("a student's message is shown, and a press opens its chat", async ({ marketplace, signedInAs }) => {
  const phone = await signedInAs('tutor');
  const lastAsked = (call: RegExp) => phone.asked.findLast((asked) => call.test(asked.call))?.values[0];

  const { messageInfo } = await marketplace.door<{ messageInfo: string }>('POST /dev/chats/write', {
    account: 'tutor',
  });
  await phone.collectPushes(marketplace);
  const notification = await phone.until('the notification', () => lastAsked(/displayNotification$/));
  phone.emit('app.notifee.notification-event', {
    type: PRESS,
    detail: { notification, pressAction: { id: 'default' } },
  });
  await phone.see('screen-NewMessageScreen');
  await phone.see(new RegExp(messageInfo.slice(0, 20)));
  await phone.settle();
});

onPhones(
  'a pressed push is not followed again when Android starts the activity anew',
  async ({ signedInAs }) => {
    const phone = await signedInAs('tutor');
    // Until it is asked for, the library keeps the push as the one that started the app.
    const takenBack = () => phone.asked.filter(({ call }) => call === 'the launch notification').length;
    const before = takenBack();
    phone.emit('rnfb_messaging_notification_opened', { data: { destination: 'Calendar' } });
    await phone.settle();
    assert.equal(takenBack(), before + 1);
  },
  ['android'],
);

onPhones(
  'a push that the phone has shown by itself is not shown again, and in front the app shows it',
  async ({ signedInAs, system }) => {
    const phone = await signedInAs('tutor');
    const shown = () => phone.asked.filter(({ call }) => /displayNotification$/.test(call));
    const message = { messageId: 'push-1', data: {}, notification: { title: 'If a<b' } };
    if (system === 'ios') phone.emit('rnfb_messaging_message_received_background', message);
    else await phone.runTask('ReactNativeFirebaseMessagingHeadlessTask', message);
    await phone.settle();
    assert.equal(shown().length, 0);
    phone.emit('rnfb_messaging_message_received', message);
    const notification = await phone.until('the notification', () => shown()[0]?.values[0]);
    const { id, title } = notification as Record<string, string>;
    // Android reads it as HTML.
    assert.deepEqual([id, title], ['push-1', system === 'ios' ? 'If a<b' : 'If a&lt;b']);
  },
);

onPhones('a page that a notification leads to waits until the app is in front', async ({ signedInAs }) => {
  const phone = await signedInAs('tutor');
  const pages = () => phone.asked.filter(({ call }) => call.startsWith('the browser shows '));
  const press = (url: string) =>
    phone.emit('app.notifee.notification-event', {
      type: PRESS,
      detail: { notification: { data: { destination: 'Browser', url } } },
    });
  press('https://a.example/tip');
  await phone.until('the first page', () => pages().length === 1);

  phone.emit('appStateDidChange', { app_state: 'background' });
  press('https://a.example/offer');
  await phone.settle();
  assert.equal(pages().length, 1, 'The app would come to lie over the page');
  phone.emit('appStateDidChange', { app_state: 'active' });
  await phone.until('the second page', () => pages().length === 2);
  assert.match(String(pages()[1]?.call), /offer/);
  await phone.settle();
});

onPhones(
  'the channel is made with its sound before any push comes',
  async ({ start }) => {
    const phone = start();
    const made = await phone.until('the channel', () =>
      phone.asked.find(({ call }) => /createChannel$/.test(call)),
    );
    const { id, sound } = made.values[0] as Record<string, string>;
    assert.deepEqual([id, sound], ['brivolo_channel', 'brivolonotification']);
    await phone.see('LOG IN');
    await phone.settle();
  },
  ['android'],
);

onPhones(
  'a closed app has shown a push before it may be stopped',
  async ({ signedInAs, start }) => {
    await signedInAs('tutor');
    const woken = start({ hasScreen: false });
    await woken.runTask('ReactNativeFirebaseMessagingHeadlessTask', { data: { title: 'New enquiry' } });
    const shown = woken.asked.find(({ call }) => /displayNotification$/.test(call))?.values[0];
    assert.match(JSON.stringify(shown ?? null), /New enquiry.*brivolo_channel/);
  },
  ['android'],
);
