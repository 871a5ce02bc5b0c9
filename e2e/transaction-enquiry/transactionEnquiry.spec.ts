import { conversationOf } from '../../marketplace/features/chat';
import { termsOf } from '../../marketplace/tables';
import { seeded, transactionPageOf } from '../harness/transactionPage';
import { expect, test as walk } from '../walk';

const HOME = ['DashboardNavigationDrawer'];
const PAGE = [...HOME, 'TransactionEnquiryPage'];

/** A tutor partner on the New tab, who has read the contact policy. */
const test = walk.extend<{ at: ReturnType<typeof transactionPageOf> }>({
  at: async ({ page, marketplace, signedInAs }, provide) => {
    await marketplace.patchAccount('partner', { policyScreen: false });
    await signedInAs('partner');
    const at = transactionPageOf(page);
    await at.inbox.showTab('New');
    await provide(at);
  },
});

test('a response takes coins, moves the row and is kept for the next student', async ({
  app,
  at,
  page,
  marketplace,
  phone,
}) => {
  await marketplace.patchAccount('partner', { policyScreen: true });
  const enquiry = seeded(marketplace, 'partner', 'plain');
  await at.openRow(enquiry);
  await expect(at.button('20 Coins required')).toBeVisible();
  expect(await marketplace.requests('GET_ENQUIRY_DETAILS_NEW')).toHaveLength(1);
  expect(await marketplace.requests('ENQUIRY_HEADER_DETAILS')).toHaveLength(1);

  await at.button('Contact').click();
  await page.getByRole('checkbox', { name: /Don't show this again/ }).click();
  await at.button('Continue').click();
  await page.setViewportSize({ width: 320, height: 568 });
  await expect(at.button('Send Message')).toBeInViewport({ ratio: 1 });
  await at.button('Send Message').click();
  await expect(at.alert('Please enter valid message')).toBeVisible();
  await expect(at.message).toBeFocused();
  await at.message.fill('Hello');
  await at.link('Insert student name').click();
  await page.getByRole('checkbox', { name: /Save above message/ }).click();
  await at.button('Send Message').dblclick();

  await expect(page.getByRole('dialog', { name: 'Call the student' })).toContainText(
    'moved to Contacted tab',
  );
  await phone.back();
  await expect(at.followUp('Call')).toBeVisible();
  await expect(at.screen).toContainText('You: Hello Priya Sharma');
  expect(await marketplace.requests('NEED_APPLY')).toHaveLength(1);

  await phone.back();
  await expect(at.coins(840)).toBeVisible();
  await expect(at.inbox.row(enquiry.enqId, 'NEW')).toBeHidden();
  await at.openRow(seeded(marketplace, 'partner', 'prime'));
  await at.button('Contact').click();
  await expect(at.message).toHaveValue('Hello Aditya Nair');
  await phone.back();
  await at.inbox.showTab('Contacted');
  enquiry.status = 'HIRED';
  await app.navigate('TransactionEnquiryPage', { enquiryId: enquiry.enqId });
  await expect(at.button('20 Coins deducted')).toBeVisible();
});

test('a refusal and a dead server keep the message and change nothing', async ({
  at,
  marketplace,
  phone,
}) => {
  const enquiry = seeded(marketplace, 'partner', 'plain');
  await at.openRow(enquiry);
  await at.button('Contact').click();
  await at.message.fill('I teach CBSE Maths.');

  await marketplace.next('NEED_APPLY', { body: { success: false, message: 'Not just now.' } });
  await at.button('Send Message').click();
  await expect(at.alert('Not just now.')).toBeVisible();
  await marketplace.next('NEED_APPLY', { drop: true });
  await at.button('Send Message').click();
  await expect(at.alert('Unable to reach Brivolo')).toBeVisible();
  await expect(at.alert('Not just now.')).toBeHidden();
  await marketplace.patchAccount('partner', { coins: 3 });
  await at.button('Send Message').click();
  await expect(at.alert('You do not have enough coins')).toBeVisible();
  await at.button('Buy Coins').click();
  await at.button('Select 250 coins').click();
  await at.button('Pay Now').click();
  await at.button('Pay').click();
  await at.button('Continue to Dashboard').click();
  await expect(at.message).toHaveValue('I teach CBSE Maths.');
  expect(enquiry.status).toBe('NEW');

  await phone.back();
  await marketplace.patchAccount('partner', { coins: 100 });
  await at.openRow(enquiry);
  await at.button('Contact').click();
  await expect(at.message, 'Back keeps no draft').toHaveValue('');
});

test('a response of which only the answer is lost counts as sent, everywhere', async ({
  at,
  page,
  marketplace,
  phone,
}) => {
  const enquiry = seeded(marketplace, 'partner', 'plain');
  await at.openRow(enquiry);
  await at.button('Contact').click();
  await at.message.fill('Hello');
  await marketplace.next('NEED_APPLY', { drop: 'reply' });
  await at.button('Send Message').click();
  await expect(at.screen).toContainText('You: Hello');
  await expect(at.button('Send Message')).toBeHidden();
  await expect(at.alert('Unable to reach Brivolo')).toBeHidden();
  const nextStep = page.getByRole('dialog', { name: 'Call the student' });
  await expect(nextStep).toBeVisible();
  await phone.back();
  await expect(nextStep).toBeHidden();
  await phone.back();
  await expect(at.coins(840)).toBeVisible();
  await expect(at.inbox.row(enquiry.enqId, 'NEW')).toBeHidden();
});

test('words stay though a second phone has contacted the student', async ({ at, marketplace, phone }) => {
  const enquiry = seeded(marketplace, 'partner', 'plain');
  await at.openRow(enquiry);
  await at.button('Contact').click();
  await at.message.fill('Half a sentence');
  await marketplace.door(`PATCH /dev/enquiries/${enquiry.enqId}`, { status: 'CONTACTED' });
  await phone.push({ title: 'News' });
  await expect(at.link('Reply')).toBeVisible();
  await at.button('Send Message').click();
  await expect(at.alert(/^You have already contacted this student/)).toBeVisible();
  await expect(at.message).toHaveValue('Half a sentence');
});

test('an enquiry is not paid for again while the first request is under way', async ({
  at,
  marketplace,
  phone,
}) => {
  const endpoint = 'MOVE_CALL_MESSAGE_AND_AUTO_APPLIED_TO_CONTACTED';
  const enquiry = seeded(marketplace, 'partner', 'inbound');
  await at.openRow(enquiry);
  const release = marketplace.hold(endpoint, { body: { success: false, message: 'Try tomorrow.' } });
  await at.button('Contact').click();
  await phone.back();
  await at.openRow(enquiry);
  await at.button('Contact').click();
  await expect(at.alert('still being sent')).toBeVisible();
  release();
  await expect(at.alert('Try tomorrow.')).toBeVisible();
  expect(await marketplace.requests(endpoint)).toHaveLength(1);
  await at.button('Contact').click();
  await expect(at.followUp('Call')).toBeVisible();
});

for (const [kind, endpoint, coins] of [
  ['plain', 'NEED_APPLY', 840],
  ['inbound', 'MOVE_CALL_MESSAGE_AND_AUTO_APPLIED_TO_CONTACTED', 830],
] as const) {
  test(`a late ${endpoint} updates the inbox and opens nothing`, async ({
    at,
    page,
    marketplace,
    phone,
    app,
  }) => {
    const enquiry = seeded(marketplace, 'partner', kind);
    const other = seeded(marketplace, 'partner', 'prime');
    await at.openRow(enquiry);
    const release = marketplace.hold(endpoint);
    await at.button('Contact').click();
    if (kind === 'plain') {
      await at.message.fill('Hello');
      await at.button('Send Message').click();
    }
    await phone.back();
    await at.openRow(other);
    release();

    await expect(at.inbox.row(enquiry.enqId, 'NEW')).not.toBeAttached();
    await at.shows(other);
    await expect(page.getByRole('dialog')).toBeHidden();
    expect(await app.stack()).toEqual(PAGE);
    await phone.back();
    await expect(at.coins(coins)).toBeVisible();
  });
}

test('a plain contact reopens the enquiry only once the server agrees', async ({
  at,
  marketplace,
  phone,
}) => {
  const enquiry = seeded(marketplace, 'partner', 'inbound');
  const heard = await at.openWatched(enquiry);
  const body = { success: false, message: ['This enquiry has been closed.'] };
  await marketplace.next('MOVE_CALL_MESSAGE_AND_AUTO_APPLIED_TO_CONTACTED', { body });
  await at.button('Contact').click();
  await expect(at.alert('This enquiry has been closed.')).toBeVisible();
  expect(await heard()).toEqual([]);

  await at.button('Contact').click();
  await expect(at.followUp('Call')).toBeVisible();
  await phone.back();
  await expect(at.coins(830)).toBeVisible();
  expect(await heard()).toEqual([`contacted ${enquiry.enqId}`]);
});

test('"I Have Called" leads through the chat back to the enquiry', async ({
  at,
  marketplace,
  phone,
  app,
}) => {
  await at.openWatched(seeded(marketplace, 'partner', 'autoApplied'));
  await at.button('I Have Called').click();
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('NewMessageScreen');
  await phone.back();
  await expect(at.followUp('Call')).toBeVisible();
  expect(await app.stack()).toEqual(PAGE);
});

test('a bid names its price and takes no coins', async ({ at, page, marketplace }) => {
  await at.openRow(seeded(marketplace, 'partner', 'takesBids'));
  await at.button('Contact Later').click();
  await page.getByRole('slider').fill('5');
  await at.message.fill('I am free from January.');
  await marketplace.next('NEED_APPLY', { drop: 'reply' });
  await at.button('Send Message (If available later)').click();
  await expect(at.alert('Unable to reach Brivolo')).toBeVisible();
  await expect.poll(() => marketplace.requests('GET_ENQUIRY_DETAILS_NEW')).toHaveLength(2);
  await at.button('Send Message (If available later)').click();

  await expect(page.getByRole('dialog')).toContainText(
    '5 coins will be deducted only if the message is sent.',
  );
  await at.button('Ok,got it!').click();
  await expect(at.screen).toContainText('Your Price: 5 Coins');
  expect((await marketplace.account('partner')).coins).toBe(860);
});

test('notes outlast a failed save, a reload and a reopening', async ({
  at,
  page,
  marketplace,
  phone,
  app,
}) => {
  const enquiry = seeded(marketplace, 'partner', 'contacted');
  const notes = page.getByRole('textbox', { name: 'Notes' });
  const heard = await at.openWatched(enquiry);
  await page.getByRole('tab', { name: 'Notes' }).click();
  await at.link('Take Notes').click();
  await expect(notes).toBeFocused();
  await notes.fill('Call after 6');
  await marketplace.next('SAVE_NOTES', { body: { success: false, message: 'Notes are too long.' } });
  await at.button('Save').click();
  await expect(at.alert('Notes are too long.')).toBeVisible();
  const loads = () => marketplace.requests('GET_ENQUIRY_DETAILS_NEW');
  await expect.poll(loads).toHaveLength(3);

  await at.link('Reply').click();
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('NewMessageScreen');
  await at.button('Back').click();
  await expect.poll(loads).toHaveLength(4);
  await page.getByRole('tab', { name: 'Notes' }).click();
  await expect(notes).toHaveValue('Call after 6');
  expect(await app.stack()).toEqual(PAGE);

  const release = marketplace.hold('SAVE_NOTES');
  await at.button('Save').click();
  await notes.fill('Call after 6, not on Sundays');
  release();
  await expect(at.button('Save')).toBeEnabled();
  await expect(notes).toHaveValue('Call after 6, not on Sundays');
  await at.button('Save').click();
  await expect(at.button('Save')).toBeHidden();

  await phone.pressNotification({ destination: 'RankingsPage' });
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('RankingsPage');
  await app.navigate('Dashboard');
  await expect(at.screen).toBeHidden();
  expect(await heard()).toEqual([`read ${enquiry.enqId}`]);
  await at.openWatched(enquiry);
  await page.getByRole('tab', { name: 'Notes' }).click();
  await expect(notes).toHaveValue('Call after 6, not on Sundays');
  await expect(at.button('Save')).toBeHidden();
});

test("nobody's notes are deleted unread by another phone of the same account", async ({
  at,
  page,
  marketplace,
  phone,
}) => {
  const enquiry = seeded(marketplace, 'partner', 'contacted');
  const terms = termsOf(marketplace.state(), enquiry);
  const notes = page.getByRole('textbox', { name: 'Notes' });
  terms.notes = 'Call after 6';
  await at.openWatched(enquiry);
  await page.getByRole('tab', { name: 'Notes' }).click();
  await notes.fill('Call after 6, not on Sundays');
  await marketplace.next('SAVE_NOTES', { body: '<h1>We are upgrading</h1>' });
  await at.button('Save').click();
  await expect(at.alert('Something went wrong')).toBeVisible();
  await marketplace.next('SAVE_NOTES', { drop: 'reply' });
  await at.button('Save').click();
  await expect(at.alert('Unable to reach Brivolo')).toBeVisible();
  // The page has loaded what became of it.
  await expect(at.button('Save')).toBeHidden();
  await notes.fill('Call after 6, not on Mondays');
  terms.notes = 'Call after 6. Has two children';
  await at.button('Save').click();
  await expect(at.alert('Somebody else has changed these notes')).toBeVisible();
  const both = 'Call after 6. Has two children\nCall after 6, not on Mondays';
  await expect(notes).toHaveValue(both);
  expect(terms.notes).toBe('Call after 6. Has two children');

  await at.button('Save').click();
  await expect(at.button('Save')).toBeHidden();
  expect(terms.notes).toBe(both);

  terms.notes = 'Call after 7';
  await phone.push({ title: 'News' });
  await expect(notes).toHaveValue('Call after 7');
});

test('archiving, refused and then taken, and the way out of the archive', async ({
  at,
  page,
  marketplace,
  app,
}) => {
  const enquiry = seeded(marketplace, 'partner', 'plain');
  const heard = await at.openWatched(enquiry);
  await at.link('Archive this Enquiry').click();
  await marketplace.next('PROVIDER_NOT_INTERESTED', { body: { success: false, message: 'Not now.' } });
  await at.button('Yes').click();
  await expect(at.alert('Not now.')).toBeVisible();
  await at.button('Yes').click();
  await expect(at.screen).toBeHidden();
  expect(await heard()).toEqual([`archive ${enquiry.enqId}`]);

  await app.navigate('TransactionEnquiryPage', { enquiryId: enquiry.enqId, isArchived: true });
  await expect(at.screen).toContainText('This enquiry has been closed.');
  await at.button('Enquiry options').click();
  await page.getByRole('menuitem', { name: 'Unarchive' }).click();
  await expect.poll(app.stack).toEqual(HOME);
  expect(await marketplace.requests('UNARCHIVE_ENQUIRY')).toHaveLength(1);
});

test('a deactivated account is told so and sends nothing', async ({ at, page, marketplace }) => {
  await marketplace.patchAccount('partner', { isAccountDeactivated: true, violationCount: 4 });
  const enquiry = seeded(marketplace, 'partner', 'inbound');
  await at.openWatched(enquiry);
  await at.button('Contact').click();
  await expect(page.getByRole('dialog')).toContainText('Your account has been deactivated permanently');
  expect(await marketplace.requests('MOVE_CALL_MESSAGE_AND_AUTO_APPLIED_TO_CONTACTED')).toEqual([]);
});

test('the review hour counts down to the contact button', async ({ at, page, marketplace }) => {
  const enquiry = seeded(marketplace, 'partner', 'reviewHour');
  enquiry.createdAt = Date.now() - 3_540_000;
  await page.clock.install();
  await at.openWatched(enquiry);
  await expect(page.getByRole('timer')).toContainText('in 00 min');
  // The server's clock lags, so the first question at the hour's end is answered with the wait again.
  await marketplace.clock({ advance: -600_000 });
  await page.clock.runFor(60_000);
  await expect.poll(() => marketplace.requests('GET_ENQUIRY_DETAILS_NEW')).toHaveLength(2);
  await marketplace.clock({ advance: 660_000 });
  await expect(at.button('Contact')).toBeVisible();
});

test('a payment reminder is shown as sent only when it was', async ({ at, marketplace }) => {
  const enquiry = seeded(marketplace, 'partner', 'paymentRequested');
  await at.openWatched(enquiry);
  await marketplace.next('SEND_REQUEST_PAYMENT_REMINDER', {
    body: { success: false, message: 'One a day.' },
  });
  await at.button('Send a Reminder').click();
  await expect(at.alert('One a day.')).toBeVisible();
  await at.button('Send a Reminder').click();
  await expect(at.screen).toContainText('Reminder Sent');
  expect(conversationOf(marketplace.state(), enquiry).messages.at(-1)?.messageInfo).toContain('reminder');
});

test('a failed or senseless load can be tried again', async ({ at, marketplace, app }) => {
  const { enqId } = seeded(marketplace, 'partner', 'plain');
  await marketplace.next('GET_ENQUIRY_DETAILS_NEW', { body: { data: null } });
  await app.navigate('TransactionEnquiryPage', { enquiryId: enqId });
  await expect(at.button('Try again')).toBeVisible();

  const header = { name: 7, tag: 'Payment', proposalSentDate: 'soon', demoTime: {}, violationDate: [] };
  const detail = {
    isPayReqHours: 1,
    daysPayReq: 'x',
    coins: true,
    popUpdata: 3,
    processingPercentage: 5,
    preferrences: [null],
    relation: {},
  };
  await marketplace.next('ENQUIRY_HEADER_DETAILS', { body: { data: header } });
  await marketplace.next('GET_ENQUIRY_DETAILS_NEW', { body: { data: detail } });
  await at.button('Try again').click();
  await expect(at.button('Call now')).toBeVisible();
  await expect(at.screen).not.toContainText(/undefined|null|NaN|Invalid date/);
});
