import { onPhones } from '../onPhones';

onPhones("a class is announced by the server's clock", async ({ marketplace, signedInAs }) => {
  const phone = await signedInAs('tutor');
  phone.skip(2 * 3_600_000);
  await marketplace.door('POST /dev/classes', { account: 'tutor', startsIn: 4 * 60_000 });
  phone.emit('appStateDidChange', { app_state: 'background' });
  phone.emit('appStateDidChange', { app_state: 'active' });
  await phone.see(/^Starting in 0[23]:/);
  await phone.settle();
});
