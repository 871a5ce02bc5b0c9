import { HOME, logIn, onPhones } from '../onPhones';

onPhones(
  'with no storage left a provider still gets home, and can sign in again',
  async ({ marketplace, signedInAs, start, fillDisk }) => {
    await signedInAs('tutor');
    fillDisk();
    await start().see(`screen-${HOME}`);
    await marketplace.endSessions('tutor');
    const phone = start();
    await logIn(phone);
    await phone.see(`screen-${HOME}`);
    await phone.settle();
  },
);
