import assert from 'node:assert/strict';
import { onPhones } from '../onPhones';

onPhones(
  "the phone's calendar gets each class once, until it is cancelled",
  async ({ marketplace, signedInAs }) => {
    const lesson = { account: 'tutor', startsIn: 3_600_000 };
    const { id } = await marketplace.door<{ id: number }>('POST /dev/classes', lesson);
    const phone = await signedInAs('tutor');
    const copies = () => phone.asked.filter(({ call }) => call === 'an event in the calendar "new"').length;

    await phone.open('SettingsPage');
    await phone.tap(
      "Sync my Class Schedule with my Phone's Calendar",
      ({ props }) => props.role === 'switch',
    );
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
