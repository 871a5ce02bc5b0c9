import type { Page } from '@playwright/test';
import type { Doors } from '../harness/doors';
import { inboxOf, listRequests, pullDown, scrollUntil } from '../harness/inbox';
import { expect, test } from '../walk';

const LIST = 'GET_ENQUIRY_DETAILS_LIST';

/** Waits for the tabs that load unseen, so that a planned reply meets the request it is meant for. */
async function loadedInbox(page: Page) {
  const inbox = inboxOf(page);
  await expect(inbox.row(5001)).toBeVisible();
  for (const [id, type] of [
    [5001, 'NEW'],
    [5003, 'CONTACTED'],
    [5005, 'STARRED'],
  ] as const) {
    await expect(inbox.row(id, type)).toBeAttached();
  }
  return inbox;
}

const offsetsOf = async (marketplace: Doors, type?: string) =>
  (await listRequests(marketplace, type)).map(({ OFFSET }) => OFFSET);

for (const [account, tabs] of [
  ['tutor', ['All6', 'New5', 'Contacted1', 'Starred']],
  ['partner', ['All8', 'New5', 'Contacted3', 'Demos2', 'Starred']],
  ['autoapply', ['All6', 'Starred']],
  ['newhome', ['Contacted3', 'Demos2', 'Payments', 'Starred']],
] as const) {
  test(`the tabs and badges of ${account}`, async ({ page, signedInAs }) => {
    await signedInAs(account);
    if (account === 'newhome') await page.getByRole('tab', { name: 'Follow-up' }).click();
    await expect(inboxOf(page).tabs).toHaveText([...tabs]);
    await expect(inboxOf(page).tabs.first()).toHaveAttribute('aria-selected', 'true');
  });
}

test('all 45 rows come in order although a page fails and an enquiry arrives', async ({
  page,
  signedInAs,
  marketplace,
}) => {
  await signedInAs('tutor');
  const { list, row } = await loadedInbox(page);
  // While rows are still being measured the end can come near twice, which asks again by itself.
  await marketplace.next(LIST, { status: 500, times: 10 });
  const retry = list().getByRole('link', { name: 'Try again' });
  const firstPage = await scrollUntil(list(), retry);
  // The list hears of the last scroll a frame later, and by a timer of 100 ms. Timers keep their order.
  await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve, 200))));
  await expect(retry).toBeVisible();
  await marketplace.door('POST /dev/enquiries', { account: 'tutor' });
  await marketplace.clearNext();
  await retry.dispatchEvent('click');
  const rest = await scrollUntil(list(), row(5045));
  await expect(list().getByRole('link', { name: 'Closed Enquiries (7)' })).toBeVisible();

  expect([...new Set([...firstPage, ...rest])]).toEqual(
    Array.from({ length: 45 }, (_, place) => 5001 + place),
  );
  const drawn = await list()
    .getByTestId(/^enquiry-\d+$/)
    .evaluateAll((rows) => rows.map((row) => row.getAttribute('data-testid')));
  expect(drawn, 'a screen reader meets recycled rows as they stand').toEqual(drawn.toSorted());
  expect((await offsetsOf(marketplace)).join()).toMatch(/^0,20(,20)+,40$/);
  expect((await listRequests(marketplace))[0]).toEqual({ OFFSET: 0, MAX: 20, type: 'ALL' });
});

test('a pull keeps the old rows until the new ones are there, and when they fail', async ({
  page,
  signedInAs,
  marketplace,
}) => {
  await signedInAs('tutor');
  const { list, row } = await loadedInbox(page);
  const { enqId } = await marketplace.door<{ enqId: number }>('POST /dev/enquiries', { account: 'tutor' });
  const fail = marketplace.hold(LIST, { body: {} });
  await marketplace.next('GET_DASHBOARD_TAB_INFO', { drop: true });
  await pullDown(list());
  await expect(page.getByRole('progressbar', { name: 'Refreshing' })).toBeVisible();
  await expect(row(5001)).toBeVisible();
  fail();
  await expect(page.getByText('This list could not be refreshed.')).toBeVisible();
  await expect(row(5001)).toBeVisible();

  await page.getByRole('link', { name: 'Try again' }).click();
  await expect(row(enqId)).toBeInViewport();
  await expect(list().getByText('46 Total')).toBeVisible();
});

test('a first page that fails is not an empty inbox, and an empty one can be pulled', async ({
  page,
  signedInAs,
  marketplace,
}) => {
  await marketplace.world('empty');
  await marketplace.next(LIST, { status: 500 });
  await signedInAs('tutor');
  const { list } = inboxOf(page);
  await expect(list().getByRole('button', { name: 'Try again' })).toBeVisible();
  await expect(list().getByText('No Enquiries.')).toBeHidden();
  await list().getByRole('button', { name: 'Try again' }).click();
  await expect(list().getByText('No Enquiries.')).toBeVisible();
  await expect(list('STARRED')).toHaveText('');

  await marketplace.door('POST /dev/enquiries', { account: 'tutor' });
  await pullDown(list());
  await expect(list().getByRole('link', { name: 'Priya Sharma' })).toBeVisible();
});

test('a star shows at once, reaches the other tabs, and goes back when it is refused', async ({
  page,
  signedInAs,
  marketplace,
  app,
}) => {
  await signedInAs('tutor');
  const { row, showTab } = await loadedInbox(page);
  const agree = marketplace.hold('MARK_ENQUIRY_FAVOURITE');
  await row(5001).getByRole('button', { name: 'Star' }).dblclick();
  await expect(row(5001).getByRole('button', { name: 'Remove star' })).toBeVisible();
  agree();
  await expect(page.getByText('Enquiry is added to Starred list')).toBeVisible();
  expect(await marketplace.requests('MARK_ENQUIRY_FAVOURITE')).toHaveLength(1);

  await row(5007).getByRole('button', { name: 'Star' }).click();
  await expect(page.getByText('Unable to mark this enquiry as favourite')).toBeVisible();
  await expect(row(5007).getByRole('button', { name: 'Star', exact: true })).toBeVisible();

  await showTab('Starred');
  await row(5001, 'STARRED').getByRole('button', { name: 'Remove star' }).click();
  await expect(row(5001, 'STARRED')).toBeHidden();
  await expect(row(5001, 'NEW').getByLabel('Star', { exact: true })).toBeAttached();
  await expect.poll(() => offsetsOf(marketplace, 'STARRED')).toEqual([0, 0, 0]);
  expect(await offsetsOf(marketplace, 'NEW')).toEqual([0]);
  expect(await app.stack()).toHaveLength(1);

  // The server has starred it, so the next press must take the star away again.
  await showTab('All');
  for (const [id, answer] of [
    [5002, {}],
    [5003, { status: 504 }],
  ] as const) {
    await marketplace.next('MARK_ENQUIRY_FAVOURITE', { drop: 'reply', ...answer });
    await row(id).getByRole('button', { name: 'Star' }).click();
    await expect(page.getByText(/^Unable to reach Brivolo|^Oops!/)).toBeVisible();
    await expect(row(id).getByRole('button', { name: 'Remove star' })).toBeVisible();
  }
});

test('only a real number can be called from its row', async ({ page, signedInAs, phone }) => {
  await signedInAs('tutor');
  const { list, row } = inboxOf(page);
  await row(5003).getByRole('button', { name: 'Call' }).click();
  expect(await phone.log()).toContainEqual(
    expect.objectContaining({ action: 'dialled', subject: '9845200003' }),
  );
  for (const id of [5010, 5014, 5016]) {
    await scrollUntil(list(), row(id));
    await expect(row(id).getByRole('button', { name: 'Call' })).toHaveCount(0);
  }
});

test('coming back from an enquiry far down finds the list where it was', async ({
  page,
  signedInAs,
  marketplace,
  phone,
}) => {
  await marketplace.world('busy');
  await signedInAs('tutor');
  const { list, row } = await loadedInbox(page);
  await scrollUntil(list(), row(5046));
  await row(5046).evaluate((element) => element.scrollIntoView({ block: 'center' }));
  const [place, offsets] = [await row(5046).boundingBox(), await offsetsOf(marketplace)];
  await row(5046).click();
  await expect(page.getByTestId('screen-EnquiryDetailPage')).toBeVisible();
  await expect(list()).toBeHidden();
  await phone.back();

  await expect(row(5046)).toBeVisible();
  expect(await row(5046).boundingBox()).toEqual(place);
  expect(await offsetsOf(marketplace)).toEqual(offsets);

  // A star on the enquiry's page reloads the list behind it.
  await row(5046).click();
  await page.getByTestId('screen-EnquiryDetailPage').getByRole('button', { name: 'Star' }).click();
  await expect(row(5046).getByLabel('Remove star')).toBeAttached();
  await phone.back();
  await expect(row(5046)).toBeVisible();
  expect(await row(5046).boundingBox()).toEqual(place);
});

test('a star hundreds of rows down keeps the place, whatever has come in above', async ({
  page,
  signedInAs,
  marketplace,
}) => {
  await marketplace.world('busy');
  await signedInAs('tutor');
  const { list, row, showTab } = await loadedInbox(page);
  await showTab('New');
  await expect(async () => {
    await list('NEW').evaluate((element) => element.scrollBy(0, 1500));
    expect(await offsetsOf(marketplace, 'NEW')).toContain(280);
  }).toPass({ intervals: [20] });
  const rows = await marketplace.door<{ enqId: number }[]>('GET /dev/enquiries?account=tutor&list=NEW');
  const enqId = rows[305]?.enqId ?? 0;
  const far = row(enqId, 'NEW');
  await scrollUntil(list('NEW'), far);
  await far.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  const place = await far.boundingBox();

  const news: number[] = [];
  while (news.length < 25) {
    const { enqId } = await marketplace.door<{ enqId: number }>('POST /dev/enquiries', { account: 'tutor' });
    news.push(enqId);
  }
  await marketplace.door(`PATCH /dev/enquiries/${enqId}`, { tag: 'Called you' });
  await far.getByRole('button', { name: 'Star' }).click();
  await expect(far).toContainText('Called you');
  expect(Math.abs(((await far.boundingBox())?.y ?? 0) - (place?.y ?? 0))).toBeLessThan(2);

  await list('NEW').evaluate((element) => {
    element.scrollTop = 0;
  });
  await expect(row(news.at(-1) ?? 0, 'NEW')).toBeInViewport();
});

test('back from the transaction page, the row that was opened is read and no other', async ({
  page,
  signedInAs,
  phone,
}) => {
  await signedInAs('partner');
  const { list, row, tabs } = inboxOf(page);
  await expect(tabs.first()).toHaveText(/\d/);
  const unread = Number((await tabs.first().textContent())?.replace('All', ''));
  await row(5059).getByText('NEW', { exact: true }).click();
  await expect(
    page.getByTestId('screen-TransactionEnquiryPage').getByRole('button', { name: 'Star' }).first(),
  ).toBeVisible();
  await phone.back();

  await expect(row(5059)).toBeVisible();
  await expect(row(5059)).not.toContainText('NEW');
  await expect(list().getByRole('link', { name: 'Priya Sharma' })).toContainText('NEW');
  await expect(tabs.first()).toHaveText(`All${unread - 1}`);
});

test('a filter narrows lists and badges, survives a restart, and stays cleared', async ({
  page,
  signedInAs,
  marketplace,
}) => {
  await signedInAs('tutor');
  const { list, row, tabs, choose, openMenu } = await loadedInbox(page);
  const filter = page.getByRole('dialog', { name: 'Filter' });
  await choose('Filter');
  await filter.getByRole('tab', { name: 'Enquiry Type' }).click();
  await filter.getByRole('checkbox', { name: 'Calls' }).click();
  await filter.getByRole('button', { name: 'Apply Filters' }).click();
  await expect(filter).toBeHidden();
  await expect(row(5001)).toBeHidden();
  await expect(tabs).toHaveText(['All1', 'New1', 'Contacted', 'Starred']);

  await marketplace.clearRequests();
  await page.reload();
  await expect(row(5006)).toBeVisible();
  await expect(tabs).toHaveText(['All1', 'New1', 'Contacted', 'Starred']);
  expect(await listRequests(marketplace)).toEqual([
    expect.objectContaining({ enquiriesFilterList: ['CALL'], classLocation: [] }),
  ]);
  await expect
    .poll(async () => (await listRequests(marketplace, 'STARRED')).at(-1))
    .toMatchObject({ filterObject: { enquiriesFilterList: ['CALL'] } });

  await openMenu();
  await page.getByRole('link', { name: 'Clear' }).click();
  await expect(row(5001)).toBeVisible();
  await expect(page.getByRole('menu')).toBeHidden();
  await pullDown(list());
  await choose('Filter');
  await expect(filter.getByRole('tab', { name: 'Enquiry Type', exact: true })).toBeVisible();
  await page.reload();
  await expect(row(5001)).toBeVisible();
});

test('a late reply never puts unfiltered rows under a filter', async ({ page, signedInAs, marketplace }) => {
  await signedInAs('tutor');
  const { list, row, choose } = await loadedInbox(page);
  const answerLate = marketplace.hold(LIST);
  await pullDown(list());
  await choose('Filter');
  await page.getByRole('checkbox', { name: "Student's Home" }).click();
  await page.getByRole('tab', { name: 'Enquiry Type' }).click();
  await page.getByRole('checkbox', { name: 'Messages' }).click();
  await page.getByRole('button', { name: 'Apply Filters' }).click();
  await expect(list().getByText('No Enquiries.')).toBeVisible();

  const late = page.waitForResponse(
    (reply) => reply.request().postData() === '{"OFFSET":0,"MAX":20,"type":"ALL"}',
  );
  answerLate();
  await (await late).finished();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(list().getByText('No Enquiries.')).toBeVisible();
  await list().getByRole('link', { name: 'Clear Filter' }).click();
  await expect(row(5001)).toBeVisible();
});

test('closed enquiries are archived only when the server agrees', async ({
  page,
  signedInAs,
  marketplace,
  phone,
}) => {
  await signedInAs('free');
  const { list, choose } = inboxOf(page);
  await marketplace.next('ARCHIVE_ALL_CLOSED', { body: { success: false, message: 'Please try later' } });
  await choose('Archive All Closed');
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Please try later')).toBeVisible();
  const toasts = async () => (await phone.log()).filter(({ action }) => action === 'toasted');
  expect(await toasts()).toEqual([]);

  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(list().getByText('Closed Enquiries (0)')).toBeAttached();
  expect(await toasts()).toMatchObject([{ subject: 'All Closed Enquiries are Archived' }]);
});

test('the reminder of the identity check closes, and returns with the next reply', async ({
  page,
  signedInAs,
  marketplace,
}) => {
  await marketplace.patchAccount('tutor', { idCheckFlag: null, numberOfDaysLeftForIdCheck: 3 });
  await signedInAs('tutor');
  const reminder = page.getByText('3 days left to verify ID.');
  await expect(reminder).toBeVisible();
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  await expect(reminder).toBeHidden();
  await pullDown(inboxOf(page).list());
  await expect(reminder).toBeVisible();
});

test('rows and counts that are nonsense are drawn as far as they go', async ({
  page,
  signedInAs,
  marketplace,
}) => {
  const odd = {
    enqId: 1,
    name: { first: 'A' },
    seekerImageUrl: 7,
    tag: [],
    demoTime: 'soon',
    categoryName: 'Chess',
  };
  await marketplace.next(LIST, { body: { dataList: [null, 'text', odd, odd, { enqId: 2, demoTime: {} }] } });
  await marketplace.next('GET_DASHBOARD_TAB_INFO', {
    body: { data: { ALL: {}, TOTALALL: null, assuredTopic: {} } },
  });
  await signedInAs('tutor');
  const { list } = inboxOf(page);
  await expect(list().getByRole('link', { name: 'Chess' })).toHaveCount(1);
  await expect(list()).not.toContainText(/undefined|null|NaN|Invalid date|object/);
});
