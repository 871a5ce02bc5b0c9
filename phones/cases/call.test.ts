import assert from 'node:assert/strict';
import { onPhones } from '../onPhones';

const PRESS = 1;
const ACTION_PRESS = 2;

onPhones(
  'a pushed call rings, and opens its meeting when it is accepted',
  async ({ system, marketplace, signedInAs }) => {
    const phone = await signedInAs('tutor');
    const lastAsked = (call: RegExp) => phone.asked.findLast((asked) => call.test(asked.call))?.values[0];

    const data = await marketplace.door('POST /dev/calls/ring', { account: 'tutor' });
    phone.emit('rnfb_messaging_message_received', { data });
    const notification = await phone.until('the ring', () => lastAsked(/displayNotification$/));
    // Without it the press would be heard, but Android would leave the app behind what is open.
    if (system === 'android') assert.match(JSON.stringify(notification), /"id":"ACCEPTED","launchActivity"/);
    phone.emit('app.notifee.notification-event', {
      type: ACTION_PRESS,
      detail: { notification, pressAction: { id: 'ACCEPTED' } },
    });
    await phone.until('the meeting', () => /\/meetings\/\d+\?/.test(String(lastAsked(/openURL$/))));
    await phone.settle();
  },
);

onPhones('a press on the call itself asks for an answer in the app', async ({ marketplace, signedInAs }) => {
  const phone = await signedInAs('tutor');
  const data = await marketplace.door('POST /dev/calls/ring', { account: 'tutor' });
  phone.emit('rnfb_messaging_message_received', { data });
  const ring = await phone.until('the ring', () =>
    phone.asked.findLast(({ call }) => /displayNotification$/.test(call)),
  );
  phone.emit('app.notifee.notification-event', {
    type: PRESS,
    detail: { notification: ring.values[0], pressAction: { id: 'default' } },
  });
  await phone.see(/ is calling you$/);
  await phone.tap('Decline');
  await phone.until('the hang-up', async () => (await marketplace.requests('JOIN_INSTANT_CALL'))[0]);
  await phone.settle();
});

onPhones(
  'an app that comes to the front while a call rings, without a word of a press, asks for an answer',
  async ({ marketplace, signedInAs }) => {
    const phone = await signedInAs('tutor');
    phone.emit('appStateDidChange', { app_state: 'background' });
    const data = await marketplace.door('POST /dev/calls/ring', { account: 'tutor' });
    phone.emit('rnfb_messaging_message_received', { data });
    await phone.until('the ring', () => phone.asked.some(({ call }) => /displayNotification$/.test(call)));
    phone.emit('appStateDidChange', { app_state: 'active' });
    await phone.see(/ is calling you$/);
    await phone.settle();
  },
);

onPhones(
  'a student who rings is heard where notifications are refused',
  async ({ marketplace, signedInAs, takeBackPermissions }) => {
    const phone = await signedInAs('tutor');
    takeBackPermissions();
    const data = await marketplace.door('POST /dev/calls/ring', { account: 'tutor' });
    phone.emit('rnfb_messaging_message_received', { data });
    await phone.see(/ is calling you$/);
    await phone.settle();
  },
);

onPhones(
  'a ring leaves the page open in which the provider may be paying, and asks for an answer after it',
  async ({ marketplace, signedInAs }) => {
    const phone = await signedInAs('tutor');
    const asked = (call: RegExp) => phone.asked.find((each) => call.test(each.call));
    phone.emit('app.notifee.notification-event', {
      type: PRESS,
      detail: { notification: { data: { destination: 'Browser', url: 'https://a.example/plans' } } },
    });
    await phone.until('the page', () => asked(/^the browser shows/));
    const data = await marketplace.door('POST /dev/calls/ring', { account: 'tutor' });
    phone.emit('rnfb_messaging_message_received', { data });
    await phone.see(/ is calling you$/);
    assert.equal(asked(/^the app closes the browser/), undefined);
    // Otherwise the system may stop a closed app before it has told the student of a "Decline".
    const categories = JSON.stringify(asked(/setNotificationCategories$/)?.values);
    assert.equal(categories.match(/"foreground":true/g)?.length, 2);
    await phone.settle();
  },
  ['ios'],
);

onPhones(
  'a student who accepts while the provider looks at another app is joined once the app is in front again',
  async ({ marketplace, signedInAs }) => {
    const phone = await signedInAs('tutor');
    const hasJoined = () =>
      phone.asked.some(({ call, values }) => /openURL$/.test(call) && /\/meetings\//.test(String(values[0])));
    const [student] = await marketplace.door<{ seekerMemberId: number }[]>('GET /dev/chats?account=tutor');
    phone.app().navigate('ConnectingCall', { callMember: student?.seekerMemberId, providerName: 'Asha' });
    await phone.see('End Call');
    await phone.settle();
    phone.emit('appStateDidChange', { app_state: 'background' });
    const data = await marketplace.door('POST /dev/calls/answer', { account: 'tutor' });
    phone.emit('rnfb_messaging_message_received', { data });
    await phone.until('the answer', async () => (await marketplace.requests('JOIN_INSTANT_CALL'))[0]);
    await phone.settle();
    assert.equal(hasJoined(), false, 'The phone would open nothing');
    phone.emit('appStateDidChange', { app_state: 'active' });
    await phone.until('the meeting', hasJoined);
    await phone.settle();
  },
);

onPhones(
  'a closed app rings, and has told the student of a decline before it may be stopped',
  async ({ marketplace, signedInAs, start }) => {
    await signedInAs('tutor');
    const data = await marketplace.door('POST /dev/calls/ring', { account: 'tutor' });
    const woken = start({ hasScreen: false });
    await woken.runTask('ReactNativeFirebaseMessagingHeadlessTask', { data });
    const notification = woken.asked.find(({ call }) => /displayNotification$/.test(call))?.values[0];
    assert.ok(notification, 'It does not ring');

    const release = marketplace.hold('JOIN_INSTANT_CALL');
    const wokenAgain = start({ hasScreen: false });
    const declining = wokenAgain.runTask('app.notifee.notification-event', {
      type: ACTION_PRESS,
      detail: { notification, pressAction: { id: 'DECLINED' } },
    });
    const sent = await wokenAgain.until(
      'the hang-up',
      async () => (await marketplace.requests('JOIN_INSTANT_CALL'))[0],
    );
    assert.equal((sent.body as { action: string }).action, 'NO');
    assert.ok(
      !wokenAgain.asked.some(({ call }) => /notifyTaskFinished$/.test(call)),
      'It may be stopped too early',
    );
    release();
    await declining;
  },
  ['android'],
);
