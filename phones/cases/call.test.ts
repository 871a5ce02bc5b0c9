import { onPhones } from '../onPhones';

onPhones(
  'a pushed call rings, and opens its meeting when it is accepted',
  async ({ marketplace, signedInAs }) => {
    const phone = await signedInAs('tutor');
    const lastAsked = (call: RegExp) => phone.asked.findLast((asked) => call.test(asked.call))?.values[0];

    const data = await marketplace.door('POST /dev/calls/ring', { account: 'tutor' });
    phone.emit('rnfb_messaging_message_received', { data });
    const notification = await phone.until('the ring', () => lastAsked(/displayNotification$/));
    const ACTION_PRESS = 2;
    phone.emit('app.notifee.notification-event', {
      type: ACTION_PRESS,
      detail: { notification, pressAction: { id: 'ACCEPTED' } },
    });
    await phone.until('the meeting', () => /\/meetings\/\d+\?/.test(String(lastAsked(/openURL$/))));
    await phone.settle();
  },
);
