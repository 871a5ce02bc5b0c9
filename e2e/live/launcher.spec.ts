import type { Page } from '@playwright/test';
import { addEnquiry, bookDemo } from '../../marketplace/tables';
import type { Doors } from '../harness/doors';
import { MINUTE, partsOf, scheduleClass, startMorning, tutorsClasses } from '../harness/live';
import { studentsOf } from '../harness/students';
import { expect, test } from '../walk';

/** Half an hour that begins in two minutes. */
function addTrial(marketplace: Doors) {
  const world = marketplace.state();
  const enquiry = addEnquiry(world, world.accounts.named('tutor'), { status: 'CONTACTED' });
  bookDemo(world, enquiry, { startsAt: world.clock.now() + 2 * MINUTE, minutes: 30, isAccepted: true });
  return enquiry.demo?.id;
}

async function join(page: Page) {
  await partsOf(page).button('Join Class').click();
  await partsOf(page).button('Join').click();
}

test('a trial class is announced, joined, and handed on to its payment request once', async ({
  app,
  marketplace,
  page,
  phone,
  signedInAs,
}) => {
  const { button, link, text } = partsOf(page);
  const wait = await startMorning(page, marketplace);
  const world = marketplace.state();
  const enquiry = addEnquiry(world, world.accounts.named('tutor'), { status: 'CONTACTED' });
  const startsAt = world.clock.now() + 10 * MINUTE;
  bookDemo(world, enquiry, { startsAt, minutes: 30, isAccepted: true });
  const checked = page.waitForResponse(/liveClassAttendeeDetails/);
  await signedInAs('tutor');
  await checked;
  const openLauncher = () =>
    app.navigate('ZoomClassLauncher', { liveClassId: '', sessionId: enquiry.demo?.id });
  await openLauncher();
  await expect(text('You will be able to join the class when less than 5 minutes remain.')).toBeVisible();
  await expect(button('View Class')).toBeHidden();

  await wait(6 * MINUTE);
  await expect(button('Join Class')).toBeVisible();
  await expect(button('View Class')).toBeHidden();
  await phone.back();
  await expect(text(/^Starting in 0[34]:\d\d min$/)).toBeVisible();
  await openLauncher();
  await button('Join Class').click();
  await button('Fail to join').click();
  await expect(text('The class could not be opened. Please try again.')).toBeVisible();
  await button('Join Class').click();
  await button('Join').click();
  await button('Leave').click();
  await wait(5 * MINUTE);
  await expect(text('Class is scheduled to start now')).toBeVisible();

  const above = async () => (await app.stack()).slice(1);
  await wait(16 * MINUTE);
  await expect.poll(above).toEqual(['ZoomClassLauncher', 'SendPaymentRequestScreen']);
  await page.getByRole('button', { name: /^Send Payment Request to/ }).click();
  await page.getByRole('combobox', { name: 'How do you charge?' }).selectOption({ label: 'Hourly' });
  const hours = page.getByRole('textbox', { name: 'Number of Hours' });
  await hours.fill('12');
  await wait(20 * MINUTE);
  await expect(page.getByText('This class has ended')).toBeAttached();
  await expect(button('View Class')).toBeHidden();
  expect(await above()).toEqual(['ZoomClassLauncher', 'SendPaymentRequestScreen', 'SendRequestPaymentPage']);
  await expect(hours).toHaveValue('12');

  await phone.back();
  await link('I am Done').click();
  await expect(text('This class has ended')).toBeVisible();
  expect(await above()).toEqual(['ZoomClassLauncher']);

  await phone.pressNotification({ destination: 'ENQUIRY_DETAILS', id: 5001 });
  await expect(page.getByRole('heading', { name: 'Enquiry Details' })).toBeVisible();
  await app.navigate('Dashboard');
  await expect.poll(above, 'a class that leads nowhere any more').toEqual([]);
});

test('a provider who is back from the payment request before the end of a trial class is led to it again then', async ({
  app,
  marketplace,
  page,
  phone,
  signedInAs,
}) => {
  const wait = await startMorning(page, marketplace);
  await signedInAs('tutor');
  const pressNewsOf = (sessionId?: number) => {
    const id = tutorsClasses(marketplace).find((each) => each.id === sessionId)?.liveClassId;
    const mobileData = JSON.stringify({ messageType: 'STUDENTS_JOINED_TUTOR_APP_NOTIFY', id });
    return phone.pressNotification({ mobileData });
  };
  await pressNewsOf(addTrial(marketplace));
  await join(page);
  await partsOf(page).button('Leave').click();

  const above = async () => (await app.stack()).slice(1);
  await pressNewsOf((await scheduleClass(marketplace, { startsIn: 30 })).id);
  await expect.poll(above).toEqual(['ZoomClassLauncher', 'ZoomClassLauncher']);
  await phone.back();
  await wait(19 * MINUTE);
  await expect.poll(above).toEqual(['ZoomClassLauncher', 'SendPaymentRequestScreen']);
  await phone.back();
  await wait(MINUTE);
  expect(await above()).toEqual(['ZoomClassLauncher']);
  await wait(15 * MINUTE);
  await expect.poll(above).toEqual(['SendPaymentRequestScreen']);
});

test('whoever comes back from a trial class to an app that the phone has closed is led to its payment request, once', async ({
  app,
  marketplace,
  page,
  phone,
  signedInAs,
}) => {
  const wait = await startMorning(page, marketplace);
  await signedInAs('tutor');
  const sessionId = addTrial(marketplace);
  await app.navigate('ZoomClassLauncher', { liveClassId: '', sessionId });
  await join(page);
  await partsOf(page).button('Leave').click();
  await phone.back();
  const above = async () => (await app.stack()).slice(1);
  const restart = async () => {
    const checked = page.waitForResponse(/liveClassAttendeeDetails/);
    await page.reload();
    await checked;
  };
  await restart();
  expect(await above(), 'a class whose page was left').toEqual([]);

  await app.navigate('ZoomClassLauncher', { liveClassId: '', sessionId });
  await join(page);
  await wait(10 * MINUTE);
  const call = 'app:CALL_SESSION_DETAILS';
  await page.evaluate((key) => localStorage.setItem(key, '{"callStatus":"ACCEPTED"}'), call);
  await restart();
  expect(await above(), 'a call for which the phone has started the app').toEqual([]);
  await page.evaluate((key) => localStorage.removeItem(key), call);
  await page.reload();
  await expect.poll(above).toEqual(['ZoomClassLauncher']);
  await page.goto('about:blank');
  await wait(25 * MINUTE);
  await page.goto('/');
  await expect.poll(above).toEqual(['SendPaymentRequestScreen']);
  await restart();
  expect(await above()).toEqual([]);
});

test('a cancelled trial class says so, also after its time', async ({
  app,
  marketplace,
  page,
  signedInAs,
}) => {
  await startMorning(page, marketplace);
  await signedInAs('tutor');
  const { id } = await scheduleClass(marketplace, {
    kind: 'DEMO',
    startsIn: -60 * MINUTE,
    minutes: 30,
    isCancelled: true,
  });
  await app.navigate('ZoomClassLauncher', { liveClassId: '', sessionId: id });
  await expect(partsOf(page).text('This class is cancelled.')).toBeVisible();
  await expect.poll(app.stack).toHaveLength(2);
});

test('the launcher gets over failures, follows a moved class, and turns strangers away', async ({
  app,
  marketplace,
  page,
  phone,
  signedInAs,
}) => {
  const { button, link, text } = partsOf(page);
  const wait = await startMorning(page, marketplace);
  await signedInAs('tutor');
  const { id, liveClassId } = await scheduleClass(marketplace, { startsIn: 60 * MINUTE });
  await marketplace.patchAccount('tutor', { classProvider: 'FAILING' });
  await marketplace.next('FETCH_LIVE_CLASS_DETAILS', { status: 500 });
  await phone.set({ meetingSetUp: 'INSUFFICIENT_STORAGE' });
  await app.navigate('ZoomClassLauncher', { liveClassId });
  await expect(text(/Your device storage is full/)).toBeVisible();
  await phone.set({ meetingSetUp: 'due' });
  await button('Retry').click();
  await button('Try again').click();
  await expect(text('Not able to start your Class!')).toBeVisible();
  await marketplace.patchAccount('tutor', { classProvider: 'HMS' });
  await button('Try again').click();
  await link('Share Invite').click();
  await page.getByRole('button', { name: /^Call / }).click();

  for (const session of tutorsClasses(marketplace)) if (session.id === id) session.startsAt -= 58 * MINUTE;
  await wait(10_000);
  await expect(text('09:02 AM - 10:02 AM')).toBeVisible();
  await button('Join Class').click();
  await expect(text(`Meeting room-${liveClassId + 1}`)).toBeVisible();
  await button('Join').click();
  await button('Leave').click();

  await app.navigate('ZoomClassLauncher', { liveClassId: 77 });
  await expect(text(/you are not authorized to access this class/)).toBeVisible();
  await expect.poll(app.stack).toHaveLength(2);
});

test('after the phone has slept a class is announced at once, everywhere but on its own pages', async ({
  marketplace,
  page,
  phone,
  signedInAs,
}) => {
  const { button, text } = partsOf(page);
  await startMorning(page, marketplace);
  await scheduleClass(marketplace, { startsIn: 63 * MINUTE });
  const checked = page.waitForResponse(/liveClassAttendeeDetails/);
  await signedInAs('tutor');
  await checked;

  await marketplace.clock({ advance: 60 * MINUTE });
  // No timer runs meanwhile.
  await page.clock.setSystemTime(new Date(2031, 2, 4, 10));
  await phone.background();
  await expect(text(/^Starting in 0[23]:/)).toBeVisible();

  await button('View Class').click();
  await expect(button('Launch Class')).toBeVisible();
  // What was answered a moment ago is not asked for again.
  await page.clock.fastForward(6000);
  const checkedAgain = page.waitForResponse(/liveClassAttendeeDetails/);
  await phone.background();
  await checkedAgain;
  await expect(button('View Class')).toBeHidden();
  await phone.back();
  await expect(button('View Class')).toBeVisible();
});

test('a class that is scheduled while the app runs is announced too', async ({
  app,
  marketplace,
  page,
  signedInAs,
}) => {
  const { button, link } = partsOf(page);
  await startMorning(page, marketplace);
  const checked = page.waitForResponse(/liveClassAttendeeDetails/);
  await signedInAs('tutor');
  await checked;
  const students = studentsOf(page, marketplace);
  const { id: attendeeId } = students.find(({ hasJoined, isAccountClosed }) => hasJoined && !isAccountClosed);
  await app.navigate('LiveStudentView', { enquiryItem: { attendeeId } });
  await link('Schedule Class').click();
  await button('Save').click();
  await button('Close').click();
  await expect(button('View Class')).toBeVisible();
});
