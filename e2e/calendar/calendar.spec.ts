import { entry, openMenu } from '../harness/accountMenu';
import { calendarOf, dragBy, march, startOnWednesday } from '../harness/calendar';
import { dragFinger } from '../harness/taps';
import { expect, test } from '../walk';

test('the week is swiped faster than the server answers, and each box opens its screen', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  await startOnWednesday(page, marketplace, 'empty');
  const addClass = (startsAt: number, fields: object = {}) =>
    marketplace.door('POST /dev/classes', { account: 'partner', startsAt, ...fields });
  await addClass(march(17, 9), { minutes: 90 });
  await addClass(march(17, 23));
  await addClass(march(24, 15));
  await addClass(march(31, 16), { kind: 'MASTER_CLASS' });
  await signedInAs('partner');
  const { open, button, strip, swipe, selectedDay, day } = calendarOf(page);
  const opens = async (control: string | RegExp, screen: string) => {
    await button(control).click();
    await expect.poll(async () => (await app.stack()).at(-1)).toBe(screen);
    await app.navigate('Dashboard', { routeName: 'CALENDAR' });
  };
  await open();

  await expect(button(/9:00am - 10:30am/)).toHaveCSS('top', '550px');
  await expect(button(/9:00am - 10:30am/)).toHaveCSS('height', '90px');
  await opens(/9:00am - 10:30am/, 'ConductedClassView');
  await opens(/11:00pm - 12:00am/, 'NewClassScheduleEditModal');
  await opens('Available For Demo, 12:30pm - 2:30pm', 'DemoAvailability');
  await opens('Add a class at 4pm', 'NewClassScheduleModal');

  const timeline = page.getByTestId('day-timeline');
  const topOf = () => timeline.evaluate((day) => day.scrollTop);
  const before = await topOf();
  await dragFinger(page, [200, 600], [200, 500], [200, 300]);
  await expect.poll(topOf, 'a finger scrolls the day').toBeGreaterThan(before);

  await addClass(march(17, 18));
  await opens(/11:00pm - 12:00am/, 'NewClassScheduleEditModal');
  await expect(button(/6:00pm - 7:00pm/)).toBeAttached();
  await expect(button(/11:00pm - 12:00am/)).toBeInViewport();

  await dragBy(strip, 10, 40);
  await expect(selectedDay).toHaveAccessibleName('Wednesday, 17 March, today, selected');
  const release = marketplace.hold('GET_CALENDAR_EVENTS');
  const heldBack = page.waitForResponse(
    (response) => response.request().postData()?.includes('2027-03-24') === true,
  );
  await swipe(1);
  await expect
    .poll(async () => JSON.stringify(await marketplace.requests('GET_CALENDAR_EVENTS')))
    .toContain('2027-03-24');
  await swipe(1);
  await expect(button(/4:00pm - 5:00pm/)).toBeAttached();
  release();
  await (await heldBack).finished();
  await expect(page.getByRole('heading', { name: 'Mar – Apr 2027' })).toBeVisible();
  await expect(button(/3:00pm - 4:00pm/)).toHaveCount(0);
  await opens(/4:00pm - 5:00pm/, 'MasterClassView');
  await expect(button(/4:00pm - 5:00pm/)).toBeAttached();

  await marketplace.next('GET_CALENDAR_EVENTS', { status: 500 });
  await button('Previous week').press('Enter');
  await button('Try again').click();
  await expect(button(/3:00pm - 4:00pm/)).toBeAttached();

  const today = page.getByRole('link', { name: 'Today' });
  await today.click();
  await expect(today).toBeHidden();
  await day('Friday').click();
  await expect(today).toBeVisible();
});

test('many classes at one time are as wide as can be read, and the hours stay beside them', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  await startOnWednesday(page, marketplace, 'empty');
  const addClass = (startsAt: number) =>
    marketplace.door('POST /dev/classes', { account: 'tutor', startsAt });
  for (const day of [...Array<number>(11).fill(17), 18]) await addClass(march(day, 15));
  for (const hour of [16, 16, 16, 16, 17]) await addClass(march(17, hour));
  await signedInAs('tutor');
  const { open, button, day } = calendarOf(page);
  await open();
  const classes = button(/3:00pm - 4:00pm/);
  await expect(classes).toHaveCount(11);
  for (const box of await classes.all()) expect((await box.boundingBox())?.width).toBeGreaterThan(95);
  await expect(button(/4:00pm - 5:00pm/).nth(2), 'of four, no wider than of eleven').toBeInViewport({
    ratio: 1,
  });
  await classes.last().scrollIntoViewIfNeeded();
  await expect(page.getByText('3pm', { exact: true })).toBeInViewport();
  await expect(button(/5:00pm - 6:00pm/), 'a class alone at its time stays').toBeInViewport({ ratio: 1 });
  await classes.last().click();
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('NewClassScheduleEditModal');
  await addClass(march(17, 15));
  await app.navigate('Dashboard', { routeName: 'CALENDAR' });
  await expect(classes).toHaveCount(12);
  await expect(classes.nth(10), 'the day stays where it was scrolled to').toBeInViewport();
  await day('Thursday').click();
  await expect(classes).toBeInViewport({ ratio: 1 });
});

test.describe('on a phone where the next day has begun', () => {
  test.use({ timezoneId: 'Pacific/Auckland' });

  test("the calendar stands on the account's day, and a class of that evening is still to come", async ({
    page,
    marketplace,
    signedInAs,
  }) => {
    const evening = Date.parse('2027-03-17T20:00:00+05:30');
    await marketplace.world('empty', evening);
    await marketplace.patchAccount('tutor', { timeZone: 'Asia/Kolkata' });
    await marketplace.door('POST /dev/classes', { account: 'tutor', startsIn: 3_600_000 });
    await page.clock.install({ time: evening });
    await signedInAs('tutor');
    const { open, button, selectedDay } = calendarOf(page);
    await open();
    await expect(selectedDay).toHaveAccessibleName('Wednesday, 17 March, today, selected');
    await button(/9:00pm - 10:00pm/).click();
    await expect(page.getByRole('heading', { name: 'Class Scheduled' })).toBeVisible();
    await expect(page.getByRole('timer', { name: /^0*0 Hours 59 Minutes|^0*1 Hour/ })).toBeVisible();
  });
});

test('an hour that is pressed while the day arrives still opens the form', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await startOnWednesday(page, marketplace, 'empty');
  await marketplace.door('POST /dev/classes', { account: 'tutor', startsAt: march(17, 15) });
  const release = marketplace.hold('GET_CALENDAR_EVENTS');
  await signedInAs('tutor');
  const { open, button } = calendarOf(page);
  await open();
  await button('Add a class at 10pm').hover();
  await page.mouse.down();
  release();
  await expect(button(/3:00pm - 4:00pm/)).toBeAttached();
  // Some fingers rest longer than others.
  await page.clock.runFor(1000);
  await page.mouse.up();
  await expect(page.getByRole('searchbox')).toBeVisible();
});

test('availability is changed, refused, saved and switched off, and on again from elsewhere', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  await startOnWednesday(page, marketplace, 'empty');
  await signedInAs('partner');
  const { open, button, day } = calendarOf(page);
  const sent = async () => (await marketplace.requests('SAVE_AVAILABILITY')).map(({ body }) => body);
  const students = page.getByPlaceholder('Enter the number of students');
  await open();
  await button('Add').click();
  await page.getByRole('menuitem', { name: 'Demo Availability' }).click();

  await expect(page.getByTestId('max-demos')).toHaveText('32');
  await page.getByRole('link', { name: '+Add more slots' }).click();
  await button('Save Changes').click();
  await expect(page.getByText('Please select days')).toBeVisible();
  await button('Delete slot').first().click();
  await button(/^Days/).last().click();
  await page.getByRole('checkbox', { name: 'Sunday' }).click();
  await button(/^Days/).last().click();
  await students.fill('6');
  await button('Save Changes').click();
  await expect(page.getByText('Maximum of 5 students are allowed')).toBeVisible();
  await students.fill('3');
  await button('Advanced Options').click();
  await page.getByRole('radio', { name: '30 minutes' }).click();
  await expect(page.getByTestId('max-demos')).toHaveText('66');

  await marketplace.next('SAVE_AVAILABILITY', { body: { success: false, errMsg: 'Not today.' } });
  await button('Save Changes').click();
  await expect(page.getByText('Not today.')).toBeVisible();
  await marketplace.patchAccount('partner', { demoSlots: [{ days: ['Monday'], start: 600, end: 720 }] });
  await button('Save Changes').click();
  await expect(page.getByText(/^These times have been changed meanwhile/)).toBeVisible();
  await button('Save Changes').click();
  await day('Sunday').click();
  expect(await sent()).toHaveLength(2);
  expect((await sent())[1]).toMatchObject({
    'slotDay-1': ['Sunday'],
    totalSlots: 2,
    numberOfStudents: 3,
    demoDurationOpted: 30,
  });

  await button('Available For Demo, 1:00pm - 2:00pm').click();
  await page.getByRole('switch').click();
  await marketplace.next('SAVE_AVAILABILITY', { body: { success: false, errMsg: 'Still on.' } });
  await button('Save Changes').click();
  await button('Yes, turn off').click();
  await expect(page.getByText('Still on.')).toBeVisible();
  await expect(button('Okay, got it!')).toBeHidden();
  await button('Save Changes').click();
  await button('Yes, turn off').click();
  await button('Okay, got it!').click();
  expect((await sent()).at(-1)).toEqual({ enableDemoAvailable: false });
  await expect(day('Sunday')).toBeVisible();
  await expect(button(/^Available For Demo/)).toHaveCount(0);

  await app.navigate('DemoAvailability');
  await page.getByRole('switch').click();
  await button('Save Changes').click();
  await expect(button(/^Available For Demo/).first()).toBeVisible();
});

test("the phone's calendar gets each class once, after access was first refused", async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  await startOnWednesday(page, marketplace, 'empty');
  for (const day of [18, 47, 48])
    await marketplace.door('POST /dev/classes', { account: 'tutor', startsAt: march(day, 15) });
  await signedInAs('tutor');
  await phone.set({ calendarAllowed: false });
  const { open, button } = calendarOf(page);
  const sync = page.getByRole('switch');
  const hasLogged = (words: string) =>
    expect.poll(async () => JSON.stringify(await phone.log())).toMatch(new RegExp(words));
  await open();
  // The route over the tab: both watch for the switch.
  await app.navigate('CalendarPage');
  await page.getByTestId('screen-CalendarPage').getByRole('button', { name: 'Calendar settings' }).click();

  await sync.click();
  await button('Okay').click();
  await hasLogged('asked permission","subject":"calendar');
  await sync.click();
  await button('Go to Settings').click();
  await hasLogged('[sS]ettings');
  await expect(sync).not.toBeChecked();

  await phone.set({ calendarAllowed: true });
  await sync.click();
  await expect(sync).toBeChecked();
  await expect.poll(() => phone.calendarEvents()).toHaveLength(2);

  await marketplace.door('POST /dev/classes', { account: 'tutor', startsAt: march(19, 15) });
  await button('Back').click();
  const starts = async () => (await phone.calendarEvents()).map(({ startDate }) => Date.parse(startDate));
  await expect.poll(starts).toEqual([march(18, 15), march(47, 15), march(19, 15)]);

  const copies = async () => (await marketplace.requests('GET_CALENDAR_EVENTS')).length;
  const before = await copies();
  await app.navigate('NotificationPreferencePage');
  await sync.first().click();
  await expect.poll(() => marketplace.requests('UPDATE_NOTIFICATION_PREFERENCE')).toHaveLength(1);
  await page.clock.runFor(1000);
  expect(await copies(), 'for what changes no class').toBe(before);
});

test('two teachers who share a phone each have the copy of their own classes', async ({
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await startOnWednesday(page, marketplace, 'empty');
  const lessonOf = (account: string, day: number) =>
    marketplace.door<{ id: number }>('POST /dev/classes', { account, startsAt: march(day, 15) });
  const cancelled = await lessonOf('tutor', 18);
  await lessonOf('tutor', 19);
  await lessonOf('institute', 20);
  await phone.set({ calendarAsked: true });
  const { open, button } = calendarOf(page);
  const sync = page.getByRole('switch');
  const days = async () =>
    (await phone.calendarEvents()).map(({ startDate }) => new Date(startDate).getDate());
  async function logOut() {
    await openMenu(page, 'Account');
    await entry(page, 'Logout').click();
    await expect(button('LOG IN')).toBeVisible();
  }

  await signedInAs('tutor');
  await open();
  await button('Calendar settings').click();
  await sync.click();
  await button('Back').click();
  await expect.poll(days).toEqual([18, 19]);
  await logOut();

  await marketplace.door(`DELETE /dev/classes/${cancelled.id}`);
  await signedInAs('institute');
  await open();
  await button('Calendar settings').click();
  await expect(sync).not.toBeChecked();
  await sync.click();
  await button('Back').click();
  await expect.poll(days).toEqual([18, 19, 20]);
  await logOut();

  await signedInAs('tutor');
  await open();
  await expect.poll(days).toEqual([19, 20]);
});

test('the first-time form stays after a press and a refusal, and leads to the calendar once saved', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  await startOnWednesday(page, marketplace, 'empty');
  await signedInAs('partner');
  const { button } = calendarOf(page);
  const students = page.getByPlaceholder('Enter the number of students');
  async function chooseMonday() {
    await button(/^Days/).click();
    await page.getByRole('checkbox', { name: 'Monday' }).click();
    await button(/^Days/).click();
  }
  await app.navigate('AvailableInitial');
  await page.getByLabel('Start time').fill('09:00');
  await phone.pressNotification({ destination: 'DEFAULT' });
  await chooseMonday();

  await students.fill('12');
  await button('Save Changes').click();
  await expect(page.getByText('A Demo Class can have 1 to 10 students.')).toBeVisible();
  await students.fill('4');
  await button('Save Changes').click();
  await expect(page.getByRole('tab', { name: 'Calendar', selected: true })).toBeVisible();

  await app.navigate('AvailableInitial');
  await chooseMonday();
  await students.fill('5');
  const release = marketplace.hold('SAVE_AVAILABILITY');
  await button('Save Changes').click();
  await phone.pressNotification({ destination: 'RankingsPage' });
  const above = async () => (await app.stack()).slice(1);
  await expect.poll(above).toEqual(['AvailableInitial', 'RankingsPage']);
  release();
  await expect.poll(above, 'what is saved under a notification makes way').toEqual(['RankingsPage']);
});

test('the days and times of a demo slot are chosen by keys alone', async ({ page, app, signedInAs }) => {
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  await signedInAs('partner');
  await app.navigate('AvailableInitial');
  const { button } = calendarOf(page);
  await button(/^Days/).focus();
  await press('Enter', 'ArrowDown', 'ArrowDown', 'Space', 'Escape');
  await expect(button(/^Days, Tuesday/)).toBeFocused();
  await expect(page.getByRole('checkbox', { name: 'Tuesday' })).toBeHidden();
  await press('Tab', 'Enter', 'Escape');
  await expect(page.getByLabel('Start time').last()).toBeFocused();
});
