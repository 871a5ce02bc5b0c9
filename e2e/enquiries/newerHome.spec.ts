import { type Enquiry, type ListName, listOf } from '../../marketplace/features/enquiries';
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
  await expect(page.getByRole('heading', { name: 'No Inbound Enquiries!' })).toBeVisible();
  await page.getByRole('link', { name: 'Clear', exact: true }).click();
  await expect(inbox.list('INBOUND_ENQUIRY')).toContainText('Viewed');

  await inbox.showTab('Reduced');
  await expect(inbox.list('REDUCED')).toContainText('Divya Hegde');
  await inbox.list('REDUCED').getByRole('radio', { name: 'Not Viewed' }).click();
  await expect(inbox.list('REDUCED')).toContainText('You have Viewed all Reduced Coins enquiries!');
});

test('the Free tab goes while one of its enquiries is open, which stays open', async ({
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
  await expect(page.getByTestId('enquiries-FREE_ENQUIRY')).toHaveCount(0);
  expect((await app.stack()).at(-1)).toBe('TransactionEnquiryPage');

  await phone.back();
  await expect(at.inbox.tabs.first()).toHaveAttribute('aria-selected', 'true');
  await expect(at.inbox.list('NEW_ENQUIRY')).toBeInViewport();
});

test('deep in a long list, under late and failing replies, no row is skipped or wrongly changed', async ({
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await marketplace.world('busy');
  await marketplace.patchAccount('newhome', { successNews: null });
  const rows = rowsOf(marketplace, 'NEW_ENQUIRY');
  for (const row of rows) row.isUnread = false;
  const waiting = rows.slice(75, 81) as [Enquiry, Enquiry, Enquiry, Enquiry, Enquiry, Enquiry];
  for (const row of waiting) row.isUnread = true;
  const at = transactionPageOf(page, 'NEW_ENQUIRY');
  const list = at.inbox.list('NEW_ENQUIRY');
  const row = ({ enqId }: Enquiry) => at.inbox.row(enqId, 'NEW_ENQUIRY');
  const open = async (enquiry: Enquiry, press: () => Promise<void>) => {
    const lookUp = page.waitForResponse(
      (reply) =>
        reply.url().includes(`currentEnquiryId=${enquiry.enqId}`) && reply.request().method() === 'GET',
    );
    await press();
    await (await lookUp).finished();
    await at.shows(enquiry);
  };
  await signedInAs('newhome');
  await scrollUntil(list, row(waiting[0]));
  await open(waiting[0], () => row(waiting[0]).click());

  const release = marketplace.hold('GET_ENQUIRY_DETAILS_LIST');
  await open(waiting[1], () => at.button('Ignore and View Next').click());
  await marketplace.next('GET_ENQUIRY_DETAILS_LIST', { drop: true });
  await open(waiting[2], () => at.button('Ignore and View Next').click());
  await expect.poll(() => waiting[1].isIgnored).toBe(true);
  await marketplace.clearNext();
  await phone.back();
  release();

  await expect(row(waiting[2])).toContainText('Viewed');
  await expect(row(waiting[2])).toBeInViewport();
  await expect(row(waiting[0])).toHaveCount(0);
  await expect(row(waiting[1])).toHaveCount(0);
  await expect(row(waiting[3])).toContainText('NEW');
  const passed = await scrollUntil(list, row(rows[110] as Enquiry));
  expect(passed).toEqual(expect.arrayContaining(rows.slice(80, 111).map(({ enqId }) => enqId)));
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

  await marketplace.next('GET_ENQUIRY_DETAILS_LIST', { drop: true, times: 20 });
  await list.getByRole('radio', { name: 'Not Viewed' }).click();
  await expect(list).toContainText('More could not be loaded.');
  await expect(list).not.toContainText('You have Viewed');
  await marketplace.clearNext();
  await list.getByRole('link', { name: 'Try again' }).click();
  await at.openRow(oldest);
  await phone.back();
  await expect(list).toContainText('You have Viewed all new enquiries!');
});
