import { conversationOf } from '../../marketplace/features/chat';
import type { Enquiry } from '../../marketplace/tables';
import type { Doors } from '../harness/doors';
import { seeded, transactionPageOf } from '../harness/transactionPage';
import { expect, test as walk } from '../walk';

const ONE_CLICK = { userActivatedOneClick: true, savedMessage: 'Hello {student}' };

/** A provider on the newer home, before the list of new enquiries. */
const test = walk.extend<{ at: ReturnType<typeof transactionPageOf> }>({
  at: async ({ page, signedInAs }, provide) => {
    await signedInAs('newhome');
    const at = transactionPageOf(page, 'NEW_ENQUIRY');
    await at.button('Close success story').click();
    await provide(at);
  },
});

/** Until the page knows its successor, "Next Enquiry" leads back to the list. */
const untilNextIsKnown = (marketplace: Doors) =>
  expect
    .poll(async () => (await marketplace.requests('NEW_ENQUIRY_SCREEN')).at(-1))
    .toMatchObject({ status: 200 });

test("the assistant's draft is undone, sent, and followed by the number", async ({
  app,
  at,
  page,
  marketplace,
  phone,
}) => {
  const enquiry = seeded(marketplace, 'newhome', 'plain');
  await at.openRow(enquiry);
  await at.button('Contact').click();
  await at.message.fill('Given up');
  await at.button('Close').click();
  // What was given up keeps nobody from home.
  await phone.pressNotification({ destination: 'RankingsPage' });
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('RankingsPage');
  await app.navigate('Dashboard');
  await expect.poll(app.stack).toHaveLength(1);

  await at.openRow(enquiry);
  await marketplace.next('VIRTUAL_NUMBER_FOR_MEMBER', { drop: true });
  await at.button('Contact').click();
  await expect(at.message).toBeFocused();
  await at.message.fill('My own words');

  await marketplace.next('GENERATE_AI_DRAFT_FOR_RESPONSE', { body: {} });
  await at.button('Generate AI response').click();
  await expect(at.alert('Something went wrong')).toBeVisible();
  await at.button('Generate AI response').click();
  await expect(at.message).toHaveValue(/^Hi Priya Sharma, I am Meera/);
  await at.button('Undo').click();
  await expect(at.message).toHaveValue('My own words');

  await at.button('Send').click();
  await expect(page.getByRole('heading', { name: 'Call this Enquiry' })).toBeVisible();
  await expect(at.screen).toContainText('080471');
  expect(conversationOf(marketplace.state(), enquiry).messages.at(-1)?.messageInfo).toBe('My own words');

  await at.button('Next Enquiry').click();
  await at.shows(seeded(marketplace, 'newhome', 'reviewHour'));
  await phone.back();
  await expect(at.coins(620)).toBeVisible();
  await expect(at.inbox.row(enquiry.enqId, 'NEW_ENQUIRY')).toBeHidden();
});

test('one click is set up only by its box, and then sends the saved message', async ({
  at,
  page,
  marketplace,
  phone,
}) => {
  for (const kind of ['plain', 'prime'] as const) {
    await at.openRow(seeded(marketplace, 'newhome', kind));
    await at.link('One-Click Contact').click();
    await at.message.fill('Hello');
    await at.link('Insert student name').click();
    if (kind === 'prime') await page.getByRole('checkbox', { name: /future one click/ }).click();
    await at.button('Send').click();
    await expect(at.button('Next Enquiry')).toBeVisible();
    await phone.back();
  }

  await at.openRow(seeded(marketplace, 'newhome', 'reduced'));
  const oneClick = at.button('One-Click Contact 12 Coins');
  await marketplace.next('NEED_APPLY', { body: { success: false, message: ['Try tomorrow.', 'Second'] } });
  await oneClick.click();
  await expect(at.alert('Try tomorrow.')).toBeVisible();
  await marketplace.next('NEED_APPLY', { drop: true });
  await oneClick.click();
  await expect(at.alert('Unable to reach Brivolo')).toBeVisible();
  await oneClick.click();
  await expect(at.screen).toContainText('Your Message has been sent!');

  const sent = (await marketplace.requests('NEED_APPLY')).map(({ body }) => body);
  expect(sent[0]).toMatchObject({ enableOneClickToggle: false, savePreviouseMessage: false });
  expect(sent[1]).toMatchObject({ enableOneClickToggle: true, savePreviouseMessage: true });
  expect(sent.at(-1)).toMatchObject({ messageText: 'Hello Divya Hegde', savePreviouseMessage: true });
});

test('one click sends nothing for a deactivated account', async ({ at, page, marketplace }) => {
  await marketplace.patchAccount('newhome', { ...ONE_CLICK, isAccountDeactivated: true });
  await at.openRow(seeded(marketplace, 'newhome', 'plain'));
  await at.button('One-Click Contact 20 Coins').click();
  await expect(page.getByRole('dialog')).toContainText(/deactivated until \d+ \w{3} \d{4}, because/);
  expect(await marketplace.requests('NEED_APPLY')).toEqual([]);
});

test('"Contact with a message" never pays for a contact without one', async ({ at, marketplace }) => {
  await marketplace.patchAccount('newhome', ONE_CLICK);
  const enquiry = seeded(marketplace, 'newhome', 'inbound');
  await at.inbox.showTab('Inbound');
  await at.openRow(enquiry, 'INBOUND_ENQUIRY');
  await at.link('Contact with a message').click();
  await expect(at.message).toHaveValue(`Hello ${enquiry.student.name}`);
});

test('ignoring costs a coin and moves on; viewing the ignored does not', async ({
  at,
  marketplace,
  phone,
  app,
}) => {
  await marketplace.patchAccount('newhome', { isUserPartOfRolloutTest: false });
  const enquiry = seeded(marketplace, 'newhome', 'plain');
  const heard = await at.openWatched(enquiry, { newEquiryPage: true, type: 'NEW_ENQUIRY' });
  await untilNextIsKnown(marketplace);
  const release = marketplace.hold('NEW_ENQUIRY_IQNORE');
  await at.button('Ignore and View Next 1 Coin').click();
  await at.shows(seeded(marketplace, 'newhome', 'reviewHour'));
  expect(await app.stack()).toHaveLength(2);
  await phone.back();
  await marketplace.clearRequests();
  release();
  await expect(at.coins(639)).toBeVisible();
  expect(await heard()).toEqual([]);

  await at.openWatched(enquiry, { newEquiryPage: true, type: 'IGNORED' });
  await untilNextIsKnown(marketplace);
  await at.button('View Next').click();
  await expect.poll(() => marketplace.requests('NEW_ENQUIRY_SCREEN')).toHaveLength(2);
  expect(await marketplace.requests('NEW_ENQUIRY_IQNORE')).toEqual([]);
});

test('who was not ignored is named, and "Try again" ignores that student', async ({ at, marketplace }) => {
  const [first, second] = [
    seeded(marketplace, 'newhome', 'plain'),
    seeded(marketplace, 'newhome', 'reviewHour'),
  ];
  const failed = at.alert(`The enquiry from ${first.student.name} could not be ignored.`);
  await at.openRow(first);
  await untilNextIsKnown(marketplace);
  await marketplace.next('NEW_ENQUIRY_IQNORE', { status: 500 });
  await at.button('Ignore and View Next').click();
  await at.shows(second);
  await expect(failed).toBeVisible();
  await expect(at.inbox.row(first.enqId, 'NEW_ENQUIRY')).toContainText('Viewed');
  await marketplace.next('NEW_ENQUIRY_IQNORE', { drop: 'reply' });
  await at.button('Try again').click();
  await expect.poll(() => first.isIgnored).toBe(true);
  await expect(failed).toBeHidden();
  await at.shows(second);
  expect(second.isIgnored).toBe(false);
});

test('an enquiry reached through the one before it counts as read', async ({
  at,
  page,
  marketplace,
  phone,
}) => {
  const prime = seeded(marketplace, 'newhome', 'prime');
  await expect(at.inbox.row(prime.enqId, 'NEW_ENQUIRY')).toContainText('NEW');
  const first = seeded(marketplace, 'newhome', 'reviewHour');
  const pressNewsOf = ({ enqId }: Enquiry) =>
    phone.pressNotification({ destination: 'ENQUIRY_DETAILS', id: enqId });
  await at.openRow(first);
  await untilNextIsKnown(marketplace);
  await pressNewsOf(first);
  const release = marketplace.hold('ENQUIRY_HEADER_DETAILS');
  await at.button('Next Enquiry').click();
  release();
  await at.shows(prime);
  const other = seeded(marketplace, 'newhome', 'contacted');
  await pressNewsOf(other);
  await at.shows(other);
  await phone.back();
  await at.shows(prime);
  await phone.back();
  await expect(at.inbox.row(prime.enqId, 'NEW_ENQUIRY')).not.toContainText('NEW');
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await expect(page.getByRole('tab', { name: 'Enquiries, 4 unread' })).toBeVisible();
});

test('a bid shows its slider and keeps the provider in the list', async ({ at, page, marketplace }) => {
  await at.openRow(seeded(marketplace, 'newhome', 'takesBids'));
  await at.button('Contact').click();
  await page.getByRole('slider').fill('7');
  await at.message.fill('Later, please');
  await at.button('Send').click();
  await at.button('Ok,got it!').click();
  await expect(at.screen).toContainText('Your Price: 7 Coins');
  await expect(at.button('Next Enquiry')).toBeVisible();
  const [request] = await marketplace.requests('NEED_APPLY');
  expect(request?.body).toMatchObject({ isContactLater: true, bidCoins: '7' });
});

test('"Reply" opens the chat inside the page', async ({ at, marketplace, app, phone }) => {
  await at.inbox.showTab('Inbound');
  await at.openRow(seeded(marketplace, 'newhome', 'wroteFirst'), 'INBOUND_ENQUIRY');
  await at.link('Reply').click();
  await expect(at.message).toBeVisible();
  await expect(at.button('Ignore and View Next')).toBeHidden();
  await at.message.fill('Never meant');
  await at.button('Close chat').click();
  await expect(at.button('Ignore and View Next')).toBeVisible();
  expect(await app.stack()).toHaveLength(2);
  await phone.pressNotification({ destination: 'DEFAULT' });
  await expect.poll(app.stack).toHaveLength(1);
});
