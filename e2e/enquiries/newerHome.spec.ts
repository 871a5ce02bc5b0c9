import { addEnquiry, type Enquiry, type ListName, listOf } from '../../marketplace/tables';
import type { Doors } from '../harness/doors';
import { inboxOf, listRequests, pullDown, scrollUntil } from '../harness/inbox';
import { transactionPageOf } from '../harness/transactionPage';
import { expect, test } from '../walk';

const rowsOf = (marketplace: Doors, list: ListName) =>
  listOf(marketplace.state(), marketplace.state().accounts.named('newhome'), list);

test('the tabs stand without counts, load when shown, and the filter has its own groups', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  const inbox = inboxOf(page);
  await marketplace.next('GET_DASHBOARD_TAB_INFO', { drop: true });
  await signedInAs('newhome');
  await expect(page.getByTestId('success-card')).toContainText('Student Payment');
  await expect(inbox.tabs).toHaveText(['New', 'Inbound', 'Reduced Coins', 'Ignored']);
  expect(await listRequests(marketplace, 'INBOUND_ENQUIRY')).toEqual([]);
  await page.getByRole('button', { name: 'Close success story' }).click();

  await marketplace.patchAccount('newhome', { successNews: 'referral', demoAvailabilityStatus: false });
  await pullDown(inbox.list('NEW_ENQUIRY'));
  await expect(page.getByTestId('success-card')).toContainText('Earn up to ₹500');
  await expect(page.getByRole('link', { name: 'Turn on Demos' })).toBeVisible();
  await expect(inbox.tabs).toHaveText(['New', /^Inbound\d/, /^Reduced Coins\d/, /^Free\d/, 'Ignored']);
  await page.getByRole('button', { name: 'Close success story' }).click();

  await page.getByRole('button', { name: 'Filter', exact: true }).click();
  const groups = page.getByRole('tablist', { name: 'Filter by' }).getByRole('tab');
  await expect(groups).toHaveText(['Class Location', 'Category', "Student's Location"]);
  await page.getByRole('checkbox', { name: "Tutor's Home" }).click();
  await page.getByRole('button', { name: 'Apply Filters' }).click();
  await inbox.showTab('Inbound');
  await expect(page.getByRole('heading', { name: 'No Enquiries.' })).toBeVisible();
  await page.getByRole('link', { name: 'Clear Filter' }).click();
  await expect(inbox.list('INBOUND_ENQUIRY')).toContainText('Viewed');

  await inbox.showTab('Reduced');
  await expect(inbox.list('REDUCED')).toContainText('Divya Hegde');
  await inbox.list('REDUCED').getByRole('radio', { name: 'Not Viewed' }).click();
  await expect(inbox.list('REDUCED')).toContainText('You have Viewed all Reduced Coins enquiries!');
});

test('the last enquiry can be scrolled out from under the success card', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('newhome');
  const inbox = inboxOf(page);
  const list = inbox.list('NEW_ENQUIRY');
  const last = inbox.row(rowsOf(marketplace, 'NEW_ENQUIRY').at(-1)?.enqId ?? 0, 'NEW_ENQUIRY');
  const card = page.getByTestId('success-card');
  await expect(card).toBeVisible();
  await scrollUntil(list, last);
  await expect(async () => {
    await list.evaluate((element) => {
      element.scrollTop = element.scrollHeight;
    });
    const [row, cover] = [await last.boundingBox(), await card.boundingBox()];
    expect((row?.y ?? 0) + (row?.height ?? 0)).toBeLessThanOrEqual(cover?.y ?? 0);
  }).toPass();
});

test('the Free tab goes with its last enquiry, which stays open', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const at = transactionPageOf(page, 'FREE_ENQUIRY');
  const [last, ...others] = rowsOf(marketplace, 'FREE_ENQUIRY') as [Enquiry, ...Enquiry[]];
  for (const other of others) other.isFree = false;
  await signedInAs('newhome');
  await at.inbox.showTab('Free');
  await at.openRow(last);
  await at.button('Contact').click();
  await at.message.fill('Hello');
  await at.button('Send').click();
  await expect(at.message).toBeHidden();
  expect((await app.stack()).at(-1)).toBe('TransactionEnquiryPage');

  await phone.back();
  await expect(page.getByTestId('enquiries-FREE_ENQUIRY')).toHaveCount(0);
  await expect(at.inbox.tabs.first()).toHaveAttribute('aria-selected', 'true');
  await expect(at.inbox.list('NEW_ENQUIRY')).toBeInViewport();
});

test('row after row in a long list, under late and failing replies, none is skipped or wrongly changed', async ({
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  test.slow();
  await marketplace.world('busy');
  await marketplace.patchAccount('newhome', {
    successNews: null,
    userActivatedOneClick: true,
    savedMessage: 'Hello',
  });
  const world = marketplace.state();
  const above = rowsOf(marketplace, 'NEW_ENQUIRY')[45] as Enquiry;
  const waiting = Array.from({ length: 26 }, (_, place) =>
    addEnquiry(world, world.accounts.named('newhome'), { createdAt: above.createdAt - 1 - place }),
  );
  const at = transactionPageOf(page, 'NEW_ENQUIRY');
  const list = at.inbox.list('NEW_ENQUIRY');
  const row = ({ enqId }: Enquiry) => at.inbox.row(enqId, 'NEW_ENQUIRY');
  const ignore = () => at.button('Ignore and View Next').click();
  const LIST = 'GET_ENQUIRY_DETAILS_LIST';
  const troubles = [{ drop: true }, { delay: 1500 }];

  /** Until the page knows its successor, "Next Enquiry" leads back to the list. */
  async function arriveAt(enquiry: Enquiry, move: (next: Enquiry) => Promise<void>) {
    const lookUp = page.waitForResponse(
      (reply) =>
        reply.url().includes(`currentEnquiryId=${enquiry.enqId}`) && reply.request().method() === 'GET',
    );
    await move(enquiry);
    await (await lookUp).finished();
    await at.shows(enquiry);
  }
  const moves = [
    async () => {
      await at.button(/^One-Click Contact/).click();
      await at.button('Next Enquiry').click();
    },
    async (next: Enquiry) => {
      troubles.reverse();
      await marketplace.next(LIST, troubles[0] ?? {});
      await phone.back();
      await at.openRow(next);
    },
    ignore,
    async () => {
      await marketplace.next('NEW_ENQUIRY_IQNORE', { drop: 'reply' });
      await ignore();
    },
    ignore,
  ];

  await signedInAs('newhome');
  await arriveAt(waiting[0] as Enquiry, at.openRow);
  for (const [place, next] of waiting.slice(1).entries()) {
    // No reload gets through during the last three.
    if (place === 22) await marketplace.next(LIST, { drop: true, times: 100 });
    await arriveAt(next, moves[place % moves.length] as (typeof moves)[1]);
  }
  await phone.back();
  await pullDown(list);
  await expect(page.getByText('This list could not be refreshed.')).toBeVisible();
  await marketplace.clearNext();
  await expect(page.getByText('This list could not be refreshed.')).toBeHidden();

  const viewed = waiting.filter((_, place) => place % moves.length === 1 || place === 25);
  await expect.poll(() => rowsOf(marketplace, 'NEW_ENQUIRY').slice(46, 52)).toEqual(viewed);
  const onServer = rowsOf(marketplace, 'NEW_ENQUIRY').slice(52, 110);
  const passed = await scrollUntil(list, row(onServer.at(-1) as Enquiry));
  expect(passed).toEqual(expect.arrayContaining(onServer.map(({ enqId }) => enqId)));

  await list.evaluate((element) => {
    element.scrollTop = 0;
  });
  await scrollUntil(list, row(viewed[2] as Enquiry));
  for (const enquiry of waiting) {
    if (viewed.includes(enquiry)) await expect(row(enquiry)).toContainText('Viewed');
    else await expect(row(enquiry)).toHaveCount(0);
  }
});

test('"Not Viewed" finds unread rows on later pages before it says that there are none', async ({
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await marketplace.patchAccount('newhome', { successNews: null });
  for (const row of rowsOf(marketplace, 'NEW_ENQUIRY')) row.isUnread = false;
  for (let count = 0; count < 30; count++)
    await marketplace.door('POST /dev/enquiries', { account: 'newhome', isUnread: false });
  const oldest = rowsOf(marketplace, 'NEW_ENQUIRY').at(-1) as Enquiry;
  oldest.isUnread = true;
  const at = transactionPageOf(page, 'NEW_ENQUIRY');
  const list = at.inbox.list('NEW_ENQUIRY');
  await signedInAs('newhome');
  await expect(list).toContainText('Viewed');
  await expect(list.getByTestId(/^enquiry-/).first()).toBeVisible();
  // The tab beside it loads a list of its own, which must not take the answers that are arranged here.
  await expect.poll(() => listRequests(marketplace, 'CONTACTED')).toHaveLength(1);

  await marketplace.next('GET_ENQUIRY_DETAILS_LIST', { drop: true, times: 20 });
  await list.getByRole('radio', { name: 'Not Viewed' }).click();
  await expect(list).toContainText('More could not be loaded.');
  await expect(list).not.toContainText('You have Viewed');
  await marketplace.clearNext();
  await list.getByRole('link', { name: 'Try again' }).click();
  const unread = at.inbox.row(oldest.enqId, 'NEW_ENQUIRY');
  await expect(unread).toBeVisible();

  // News loads the list again: its first page holds no unread row, and the others are late.
  await marketplace.clearRequests();
  await marketplace.next('GET_ENQUIRY_DETAILS_LIST', {});
  const answerLate = marketplace.hold('GET_ENQUIRY_DETAILS_LIST');
  await phone.push({ title: 'New message' });
  await expect
    .poll(async () => (await listRequests(marketplace, 'NEW_ENQUIRY')).map(({ OFFSET }) => OFFSET))
    .toEqual([0, 20]);
  await expect(unread).toBeVisible();
  answerLate();
  await at.openRow(oldest);
  await phone.back();
  await expect(list).toContainText('You have Viewed all new enquiries!');
});
