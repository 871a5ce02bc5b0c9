import type { Page } from '@playwright/test';
import { formatTime } from '../../marketplace/tables';
import { DAY } from '../../marketplace/world/clock';
import { chatOf, SMALL_TALK } from '../harness/chat';
import { untilFirstScreen } from '../harness/remote';
import { studentsOf } from '../harness/students';
import { seeded, transactionPageOf } from '../harness/transactionPage';
import { expect, test } from '../walk';

const HOME = 'DashboardNavigationDrawer';
const RANKING = { title: 'You have moved up', destination: 'RankingsPage' };

type Chat = { seekerMemberId: number; name: string };

const banner = (page: Page, text: string) => page.locator('button.phone-banner', { hasText: text });

test('what students do reaches the phone, and each press opens its own screen', async ({
  app,
  marketplace,
  page,
  signedInAs,
}) => {
  // Wide enough for the phone panel, which collects the messages.
  await page.setViewportSize({ width: 1280, height: 900 });
  await signedInAs('tutor');
  await expect.poll(() => marketplace.door('GET /dev/devices?account=tutor')).toHaveLength(1);
  await page.getByRole('button', { name: 'A student books' }).click();
  await banner(page, 'Demo booked').click();
  await expect(page.getByRole('tab', { name: /Calendar/, selected: true })).toBeVisible();

  const [first, second] = await marketplace.door<[Chat, Chat]>('GET /dev/chats?account=tutor');
  const said = (words: string) => page.getByTestId('screen-NewMessageScreen').last().getByText(words);
  async function writeAndPress({ seekerMemberId }: Chat, messageInfo: string) {
    await marketplace.door(`POST /dev/chats/${seekerMemberId}/write`, { messageInfo });
    await banner(page, messageInfo).click();
    await expect(said(messageInfo)).toBeVisible();
  }
  await writeAndPress(first, 'Is Monday free?');
  await writeAndPress(second, 'Is Friday free?');
  await expect(said('Is Monday free?')).toHaveCount(0);
  await writeAndPress(first, 'Or Tuesday?');
  expect(await app.stack()).toEqual([HOME, 'NewMessageScreen']);
});

test('a press leaves an open question behind, and shows the student or page that the message names', async ({
  app,
  marketplace,
  page,
  phone,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const [first, second] = studentsOf(page, marketplace)
    .all()
    .filter(({ enquiry }) => enquiry);
  const headingOn = (route: string, name = '') =>
    page.getByTestId(`screen-${route}`).last().getByRole('heading', { name, exact: true });
  const about = (attendeeId?: number) => ({
    destination: 'STUDENT_TAB',
    customData: JSON.stringify({ attendeeId }),
  });

  const question = page.getByText('Do you really want to close the app ?');
  await expect.poll(app.stack).toEqual([HOME]);
  await phone.back();
  await expect(question).toBeVisible();
  for (const student of [first, second]) {
    await phone.pressNotification(about(student?.id));
    await expect(headingOn('LiveStudentView', student?.person.name)).toBeVisible();
    await expect(question).toBeHidden();
  }
  const classes = (name: RegExp) =>
    page.getByTestId('screen-LiveStudentView').last().getByRole('tab', { name });
  await classes(/^Upcoming/).click();
  await phone.pressNotification(about(second?.id));
  await expect(classes(/^Past/)).toHaveAttribute('aria-selected', 'true');
  expect(await app.stack(), 'one Back leads home, however many were pressed').toEqual([
    HOME,
    'LiveStudentView',
  ]);

  // Two children of one parent.
  if (first && second) second.person.seekerMemberId = first.person.seekerMemberId;
  await phone.pressNotification({
    destination: 'HIRED_CHAT_BOX',
    id: second?.enquiry?.enqId,
    senderId: second?.person.seekerMemberId,
  });
  await expect(headingOn('HiredMessageBoxPage', second?.person.name)).toBeVisible();

  await phone.pressNotification(about(first?.id));
  await expect.poll(app.stack).toEqual([HOME, 'HiredMessageBoxPage', 'LiveStudentView']);

  await phone.pressNotification({ destination: 'CALENDAR_PAGE' });
  await expect(headingOn('CalendarPage', 'Enquiries')).toHaveCount(0);
  await expect(headingOn('CalendarPage', 'Calendar').first()).toBeVisible();
});

test('a press closes no screen on which something is half typed', async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const [first, second] = await marketplace.door<[Chat, Chat]>('GET /dev/chats?account=tutor');
  const top = () => page.getByTestId('screen-NewMessageScreen').last();
  async function pressMessageOf({ seekerMemberId, name }: Chat) {
    const customData = JSON.stringify({ seekerMemberId, headerTitle: name });
    await phone.pressNotification({ destination: 'CONTACTED_CHAT_BOX', customData });
    await expect(top().getByRole('heading', { name })).toBeVisible();
  }
  await pressMessageOf(first);
  await pressMessageOf(second);
  const input = () => top().getByRole('textbox', { name: 'Type a message' });
  await input().fill('Half a sentence');
  await pressMessageOf(first);
  await phone.back();
  await expect(input()).toHaveValue('Half a sentence');
  await input().fill('9876543210');
  await top().getByRole('button', { name: 'Send', exact: true }).click();
  await expect(top().getByRole('alert')).toContainText('phone numbers');
  await pressMessageOf(first);
  await phone.back();
  await phone.pressNotification({ destination: 'DEFAULT' });
  for (const [messageType, route] of [
    ['MARK_ATTENDANCE', 'MarkAttendanceView'],
    ['TRIAL_CLASS_BOOKED', 'CalendarPage'],
    ['DEMO_OTHER_JOINED_YOU_NOT_JOIN', 'CalendarPage'],
  ]) {
    await phone.pressNotification({ messageType });
    await expect.poll(app.stack).toEqual([HOME, 'NewMessageScreen', route]);
    await phone.back();
    await expect(input()).toHaveValue('9876543210');
  }
  await input().fill('');
  await pressMessageOf(first);
  expect(await app.stack()).toEqual([HOME, 'NewMessageScreen']);

  await app.navigate('GroupCreate', {});
  await page.getByRole('combobox').selectOption({ index: 1 });
  await page.getByPlaceholder('Enter Group Name').fill('Evening group');
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(page.getByPlaceholder('Search for an existing Student')).toBeVisible();
  await pressMessageOf(first);
  await phone.back();
  await expect(page.getByPlaceholder('Search for an existing Student')).toBeVisible();
});

test('an enquiry that is answered on the way leads back to a message that is half typed', async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await marketplace.patchAccount('partner', { policyScreen: false });
  await signedInAs('partner');
  const chat = await chatOf(page, marketplace, SMALL_TALK, 'partner');
  const at = transactionPageOf(page);
  await chat.open();
  await chat.input.fill('Half a sentence');
  for (const kind of ['plain', 'prime'] as const) {
    const enquiry = seeded(marketplace, 'partner', kind);
    await phone.pressNotification({ destination: 'ENQUIRY_DETAILS', id: enquiry.enqId });
    await at.shows(enquiry);
    await at.button('Contact').click();
    await at.message.fill('Hello');
    const release = marketplace.hold('NEED_APPLY');
    await at.button('Send Message').click();
    // Once answered, an enquiry has nothing to lose, and does not stay in the way.
    if (kind === 'plain') {
      await phone.pressNotification(RANKING);
      await expect.poll(async () => (await app.stack()).at(-1)).toBe('RankingsPage');
    }
    release();
    await expect(page.getByText('enquiry has been moved to Contacted tab')).toBeVisible();
    if (kind === 'plain') await app.navigate('Dashboard');
    await expect.poll(app.stack).toEqual([HOME, 'NewMessageScreen']);
    await expect(chat.input).toHaveValue('Half a sentence');
  }
  await phone.back();
  await expect.poll(app.stack).toEqual([HOME]);
});

test('what is begun for another student after a press is about that one', async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const students = studentsOf(page, marketplace);
  const [first, second] = students.all().filter(({ enquiry }) => enquiry);
  if (!first || !second) throw new Error('No such students are seeded');
  const top = (route: string) => page.getByTestId(`screen-${route}`).last();
  const form = top('NewClassScheduleModal');
  const scheduleClass = () =>
    students.link('Schedule Class', top('LiveStudentView')).filter({ visible: true }).click();

  await students.showList();
  await students.open(first);
  await scheduleClass();
  // Tomorrow, so that it is ahead at any hour.
  const { accounts, clock } = marketplace.state();
  const tomorrow = formatTime(accounts.named('tutor'), clock.now() + DAY, 'YYYY-MM-DD');
  await form.getByLabel('Start date').fill(tomorrow);
  await form.getByLabel('Start time').fill('18:05');
  await phone.pressNotification({
    destination: 'STUDENT_TAB',
    customData: JSON.stringify({ attendeeId: second.id }),
  });
  await scheduleClass();
  await expect(form).toContainText(second.person.name);
  await expect(form).not.toContainText(first.person.name);

  await app.navigate('Dashboard');
  await expect.poll(app.stack).toEqual([HOME, 'LiveStudentView', 'NewClassScheduleModal']);
  await expect(form).toContainText(first.person.name);
  await expect(form.getByLabel('Start time')).toHaveValue('18:05');

  // It closes under a chat, and takes no press away from that.
  const release = marketplace.hold('SAVE_BULK_CLASSES');
  await students.button('Save', form).click();
  const chat = await chatOf(page, marketplace);
  const customData = JSON.stringify({ seekerMemberId: chat.seekerMemberId });
  await phone.pressNotification({ destination: 'CONTACTED_CHAT_BOX', customData });
  await chat.send('On Monday');
  await page.waitForTimeout(300);
  release();
  await expect.poll(app.stack).toEqual([HOME, 'LiveStudentView', 'NewMessageScreen']);
  await chat.send('At six');
  await expect(chat.bubble('At six')).toBeVisible();
});

test('a press starts the closed app at its screen, and one while signed out is forgotten', async ({
  app,
  page,
  phone,
  signedInAs,
}) => {
  await page.goto('/');
  await untilFirstScreen(page);
  await phone.pressNotification({ destination: 'REFERRAL_LINK' });
  await signedInAs('tutor');
  await expect.poll(app.stack).toEqual([HOME]);
  await phone.push(RANKING, { background: true });
  await banner(page, RANKING.title).click();
  await expect.poll(app.stack).toEqual([HOME, 'RankingsPage']);

  await phone.back();
  await expect.poll(app.stack).toEqual([HOME]);
  await phone.back();
  await page.getByRole('button', { name: /^yes$/i }).click();
  await expect(page.getByText('The app is closed')).toBeVisible();
  await phone.push(RANKING);
  await Promise.all([page.waitForEvent('load'), banner(page, RANKING.title).click()]);
  await expect.poll(app.stack).toEqual([HOME, 'RankingsPage']);
});
