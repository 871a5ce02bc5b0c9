import { HOME, onPhones } from '../onPhones';

onPhones(
  'with no storage left a provider still gets home, and can sign in again',
  async ({ marketplace, signedInAs, start, fillDisk }) => {
    await signedInAs('tutor');
    fillDisk();
    await start().see(`screen-${HOME}`);
    await marketplace.endSessions('tutor');
    const phone = start();
    await phone.tap('LOG IN');
    await phone.tap('Login with Email');
    await phone.type('Email ID', 'tutor@brivolo.example');
    await phone.type('Password', 'brivolo123');
    await phone.tap('Login');
    await phone.see(`screen-${HOME}`);
    await phone.settle();
  },
);
