import { ownEnquiry } from '../../marketplace/tables';
import { inboxOf } from '../harness/inbox';
import { expect, test } from '../walk';

test('badges and lists follow what a message tells of, and what was read', async ({
  page,
  marketplace,
  phone,
  signedInAs,
}) => {
  const { list, row, tabs } = inboxOf(page);
  const scrollTo = (top: number) =>
    list().evaluate((element, top) => {
      element.scrollTop = top;
    }, top);
  await signedInAs('tutor');
  await expect(tabs.first()).toHaveText('All6');
  await expect(row(5001)).toBeVisible();
  await scrollTo(150);
  const place = await row(5002).boundingBox();

  const { enqId } = await marketplace.door<{ enqId: number }>('POST /dev/enquiries', { account: 'tutor' });
  await phone.push({ title: 'New enquiry', destination: 'ENQUIRY_DETAILS', id: String(enqId) });
  await expect(tabs.first()).toHaveText('All7');
  await expect(row(enqId)).toBeAttached();
  expect(await row(5002).boundingBox()).toEqual(place);

  await scrollTo(0);
  await row(enqId).getByText('NEW', { exact: true }).click();
  await expect(page.getByTestId('screen-EnquiryDetailPage')).toContainText('Spoken English');
  await phone.back();
  await expect(tabs.first()).toHaveText('All6');
  await expect(row(enqId)).not.toContainText('NEW');
});

test('the list shows what is counted, though no message told of what has come or was read elsewhere', async ({
  page,
  marketplace,
  phone,
  signedInAs,
}) => {
  const { row, tabs } = inboxOf(page);
  const receive = () => marketplace.door<{ enqId: number }>('POST /dev/enquiries', { account: 'tutor' });
  const show = (tab: string) => page.getByRole('tab', { name: new RegExp(`^${tab}`) }).click();
  await signedInAs('tutor');
  await expect(tabs.first()).toHaveText('All6');
  await show('Messages');
  const { enqId } = await receive();
  await show('Enquiries');
  await expect(tabs.first()).toHaveText('All7');
  await expect(row(enqId)).toContainText('NEW', { timeout: 5000 });

  await show('Messages');
  const world = marketplace.state();
  ownEnquiry(world, world.accounts.named('tutor'), enqId).isUnread = false;
  await show('Enquiries');
  await expect(tabs.first()).toHaveText('All6');
  await expect(row(enqId)).not.toContainText('NEW', { timeout: 5000 });

  const later = await receive();
  await row(5001).getByText('NEW', { exact: true }).click();
  await expect(page.getByTestId('screen-EnquiryDetailPage')).toContainText('Priya Sharma');
  await phone.back();
  await expect(row(later.enqId)).toBeVisible({ timeout: 5000 });
});

for (const account of ['tutor', 'newhome'] as const) {
  test(`news costs ${account} no more requests than it changes on the screen`, async ({
    page,
    marketplace,
    phone,
    signedInAs,
  }) => {
    /** Waits until the app has asked nothing more for a while. */
    async function untilQuiet() {
      let count = -1;
      await expect(async () => {
        const before = count;
        count = (await marketplace.requests()).length;
        expect(count).toBe(before);
      }).toPass({ intervals: [2000] });
    }
    async function requestsAfter(act: () => Promise<unknown>) {
      await untilQuiet();
      await marketplace.clearRequests();
      await act();
      await untilQuiet();
      return (await marketplace.requests()).map(({ endpoint }) => endpoint).sort();
    }
    async function receiveMessage() {
      await marketplace.door('POST /dev/chats/write', { account });
      await phone.push({ title: 'New message' });
    }
    const show = (tab: string) => () => page.getByRole('tab', { name: new RegExp(`^${tab}`) }).click();

    await signedInAs(account);
    // Home's other tabs load after the first, on a busy machine seconds later.
    await expect.poll(() => marketplace.requests('GET_ENQUIRY_MESSAGES')).toHaveLength(1);
    const counts = 'GET_DASHBOARD_TAB_INFO';
    const classBar = 'GET_LIVE_CLASS_DETAILS_FOR_USER';
    expect(await requestsAfter(receiveMessage)).toEqual([counts, 'GET_ENQUIRY_DETAILS_LIST', classBar]);
    expect(await requestsAfter(show('Messages'))).toEqual(['GET_ENQUIRY_MESSAGES']);
    expect(await requestsAfter(receiveMessage)).toEqual([counts, 'GET_ENQUIRY_MESSAGES', classBar]);
    expect(await requestsAfter(show('Enquiries'))).toContain(counts);
    expect(await requestsAfter(show('Messages'))).toEqual([]);
    expect(await requestsAfter(show('Enquiries'))).toEqual([counts]);
    if (account === 'newhome') return;
    await show('Account')();
    await show('Enquiries')();
    expect(await requestsAfter(show('Account'))).toEqual([]);
  });
}

test('after a start without a connection "Try again" brings the counts too', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  const { list, tabs } = inboxOf(page);
  await marketplace.next('GET_DASHBOARD_TAB_INFO', { drop: true });
  await marketplace.next('GET_ENQUIRY_DETAILS_LIST', { drop: true });
  await signedInAs('newhome');
  await list('NEW_ENQUIRY').getByRole('button', { name: 'Try again' }).click();
  await expect(tabs).toHaveText(['New', /^Inbound\d/, /^Reduced Coins\d/, /^Free\d/, 'Ignored']);
});
