import assert from 'node:assert/strict';
import { HOME, onPhones } from '../onPhones';

const SYNC = "Sync my Class Schedule with my Phone's Calendar";

onPhones(
  "the phone's calendar gets each class once, until it is cancelled",
  async ({ marketplace, signedInAs }) => {
    const lesson = { account: 'tutor', startsIn: 3_600_000 };
    const { id } = await marketplace.door<{ id: number }>('POST /dev/classes', lesson);
    const phone = await signedInAs('tutor');
    const copies = () => phone.asked.filter(({ call }) => call === 'an event in the calendar "new"').length;

    await phone.open('SettingsPage');
    await phone.tap(SYNC, ({ props }) => props.role === 'switch');
    await phone.open('CalendarPage');
    await phone.until('the copies', () => copies() > 0);
    await phone.settle();
    const classes = copies();
    await phone.open('SettingsPage');
    await phone.open('CalendarPage');
    await phone.settle();
    assert.equal(copies(), classes);

    await marketplace.door(`DELETE /dev/classes/${id}`);
    await phone.open('SettingsPage');
    await phone.open('CalendarPage');
    await phone.until('the cancelled class to leave', () =>
      phone.asked.some(({ call }) => call === 'an event leaves the calendar'),
    );
    assert.equal(copies(), classes);
  },
);

onPhones(
  'permissions that the phone has taken back are asked for one after the other',
  async ({ signedInAs, start, takeBackPermissions }) => {
    const before = await signedInAs('tutor');
    await before.open('SettingsPage');
    await before.tap(SYNC, ({ props }) => props.role === 'switch');
    await before.settle();
    takeBackPermissions();

    const phone = start();
    await phone.see(`screen-${HOME}`);
    await phone.open('CalendarPage');
    const requests = () => phone.asked.filter(({ call }) => call.startsWith('a request for '));
    await phone.until('both requests', () => requests().length === 2);
    await phone.until('the copies', () => phone.asked.some(({ call }) => call.startsWith('an event in ')));
    await phone.settle();
  },
  ['android'],
);
