import assert from 'node:assert/strict';
import { onPhones } from '../onPhones';

const WRONG = 'The password or OTP is wrong or has expired. Please try again.';

onPhones('a screen reader hears why a form was not taken, each time', async ({ start }) => {
  const phone = start();
  await phone.tap('LOG IN');
  await phone.tap('Login with Email');
  await phone.type('Email ID', 'tutor@brivolo.example');
  await phone.tap('Login');
  for (const _ of ['first', 'second']) {
    await phone.type('Password', 'not this one');
    await phone.tap('Login');
    await phone.settle();
  }
  const said = phone.asked.filter(({ call }) => /\.announceForAccessibility/.test(call));
  assert.deepEqual(
    said.map(({ values }) => values[0]),
    ['Password cant be empty.', WRONG, WRONG],
  );
});
