import type { Locator, Page } from '@playwright/test';
import type { EndpointName } from '@/services/network/endpointPaths';
import { groups } from '../../marketplace/tables';
import type { AccountName } from '../../marketplace/world/namedAccounts';
import { chatOf, EVERY_KIND } from '../harness/chat';
import type { Doors } from '../harness/doors';
import { enquiryPageOf } from '../harness/enquiryPage';
import type { App } from '../harness/remote';
import { doubleTap } from '../harness/taps';
import { seeded, transactionPageOf } from '../harness/transactionPage';
import { expect, test } from '../walk';

type Bench = { page: Page; app: App; marketplace: Doors; at: ReturnType<typeof transactionPageOf> };
type Case = {
  account: AccountName;
  find(bench: Bench): Promise<Locator>;
  /** Of the screens above home, once the first tap has done its work. */
  screens: string[];
  /** What the second tap would send. */
  endpoint?: EndpointName;
};

const CASES: Record<string, Case> = {
  '"Next" of a quote does not send the message': {
    account: 'tutor',
    async find({ page, at }) {
      const enquiry = enquiryPageOf(page);
      await enquiry.open('NEW', 5001);
      await enquiry.write('Too soon');
      await at.link('Edit').click();
      return at.button('Next');
    },
    screens: ['EnquiryDetailPage'],
    endpoint: 'NEED_APPLY',
  },
  'a dialog that closes over "Pay Now" spends no balance': {
    account: 'free',
    async find({ app, marketplace, at }) {
      await marketplace.patchAccount('free', { accountBalance: 10_000 });
      await app.navigate('OrderSummaryPage', { pricingPlanId: 112 });
      await at.button('About the add-on').click();
      return at.button('Ok, Got it!');
    },
    screens: ['OrderSummaryPage'],
    endpoint: 'DO_PAYMENT',
  },
  'Back leaves one page, not the one below too': {
    account: 'tutor',
    async find({ app, at }) {
      await app.navigate('MyTaskList');
      await app.navigate('Awards');
      return at.button('Back');
    },
    screens: ['MyTaskList'],
  },
};

for (const [title, { account, find, screens, endpoint }] of Object.entries(CASES)) {
  test(`a double tap: ${title}`, async ({ page, app, marketplace, signedInAs }) => {
    await signedInAs(account);
    await expect.poll(app.stack).toHaveLength(1);
    await doubleTap(await find({ page, app, marketplace, at: transactionPageOf(page) }));
    await expect.poll(async () => (await app.stack()).slice(1)).toEqual(screens);
    if (endpoint) expect(await marketplace.requests(endpoint)).toEqual([]);
  });
}

test('a quick next tap meets what it was aimed at, or nothing', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const middleOf = async (control: Locator) => {
    const { x = 0, y = 0, width = 0, height = 0 } = (await control.boundingBox()) ?? {};
    return [x + width / 2, y + height / 2] as const;
  };
  /** Taps one, and where the other was as soon as `change` is to be seen. No time passes between. */
  async function tapBoth(one: Locator, other: Locator, change: () => Promise<void>) {
    await one.click({ trial: true });
    const places = [await middleOf(one), await middleOf(other)] as const;
    await page.clock.pauseAt(await page.evaluate(() => Date.now() + 10_000));
    await page.touchscreen.tap(...places[0]);
    await change();
    await page.touchscreen.tap(...places[1]);
    await page.clock.resume();
  }
  await page.clock.install();
  await signedInAs('tutor');

  await app.navigate('MarkAttendanceView');
  const cards = page.getByRole('group', { name: / with / });
  const answer = (card: number, name: string) => cards.nth(card).getByRole('button', { name });
  await tapBoth(answer(0, 'Yes'), answer(2, 'No'), () => expect(cards.getByRole('checkbox')).toBeVisible());
  await answer(2, 'No').click();
  await expect(cards).toHaveCount(2);
  expect(await marketplace.requests('MARK_CLASS_ATTENDANCE')).toHaveLength(1);

  await app.navigate('AddMoreCategoryPage');
  const rows = page.getByRole('checkbox');
  const first = rows.filter({ hasText: 'Mathematics in Class 10 Tuition' });
  await tapBoth(first, rows.filter({ hasText: /^Class 12/ }), () => expect(first).toHaveCount(0));
  const chosen = page.getByRole('button', { name: /^Remove / });
  await expect(chosen).toHaveCount(2);
  await expect(chosen.last()).toHaveAccessibleName('Remove Class 12 Tuition');

  const ticked = page.getByRole('checkbox', { checked: true });
  const group = groups.of(marketplace.state(), marketplace.state().accounts.named('tutor'))[0];
  await app.navigate('GroupAddStudent', { group: { groupId: group?.id, courseId: group?.courseId } });
  await tapBoth(rows.first(), rows.nth(2), () => expect(chosen).toBeVisible());
  await expect(ticked).toHaveCount(1);

  await app.navigate('ShareContentScreen', { files: [{ text: 'Homework' }] });
  await tapBoth(rows.first(), rows.nth(12), () => expect(page.getByTestId('chosen')).toBeVisible());
  await expect(ticked, 'the second lies under the bar that has come up').toHaveCount(2);

  await ticked.first().click();
  await ticked.click();
  // The list's last row comes with its second page.
  await rows.last().scrollIntoViewIfNeeded();
  await rows.nth(20).waitFor();
  await rows.last().click();
  await rows.last().scrollIntoViewIfNeeded();
  await tapBoth(rows.last(), rows.nth(15), () => expect(page.getByTestId('chosen')).toHaveCount(0));
  await expect(ticked, 'the list has moved into the place of the bar').toHaveCount(0);
});

test('taps that go on for one student send nothing half typed to the other, who comes back under them', async ({
  page,
  marketplace,
  signedInAs,
  phone,
}) => {
  await marketplace.patchAccount('partner', { policyScreen: false });
  await signedInAs('partner');
  const at = transactionPageOf(page);
  async function write(kind: 'plain' | 'prime', words: string) {
    const enquiry = seeded(marketplace, 'partner', kind);
    await phone.pressNotification({ destination: 'ENQUIRY_DETAILS', id: enquiry.enqId });
    await at.shows(enquiry);
    await at.button('Contact').click();
    await at.message.fill(words);
  }
  await write('plain', 'Half a sentence');
  await write('prime', 'Hello');
  const { x = 0, y = 0, width = 0, height = 0 } = (await at.button('Send Message').boundingBox()) ?? {};
  const tap = () => page.touchscreen.tap(x + width / 3, y + height / 2);
  const release = marketplace.hold('NEED_APPLY');
  await tap();
  await expect.poll(() => marketplace.requests('NEED_APPLY')).toHaveLength(1);
  // Longer than a double tap.
  await page.waitForTimeout(600);
  release();
  await expect(at.message).toHaveValue('Half a sentence');
  await tap();
  await page.waitForTimeout(700);
  await tap();
  expect(await marketplace.requests('NEED_APPLY')).toHaveLength(1);
  await at.button('Send Message').click();
  await expect.poll(() => marketplace.requests('NEED_APPLY')).toHaveLength(2);
});

test('a hurried finger pays for no student whom nobody has seen', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await marketplace.patchAccount('newhome', { userActivatedOneClick: true, savedMessage: 'Hello' });
  await signedInAs('newhome');
  const at = transactionPageOf(page, 'NEW_ENQUIRY');
  await at.button('Close success story').click();
  await at.openRow(seeded(marketplace, 'newhome', 'prime'));
  // Until then "Next Enquiry" leads back to the list.
  await expect.poll(() => marketplace.requests('NEW_ENQUIRY_SCREEN')).toHaveLength(1);
  const contact = at.button(/^One-Click Contact/);
  const { x = 0, y = 0, width = 0, height = 0 } = (await contact.boundingBox()) ?? {};
  async function tapOn() {
    // A little longer than a double tap.
    await page.waitForTimeout(550);
    await page.touchscreen.tap(x + width / 2, y + height / 2);
  }
  const release = marketplace.hold('NEED_APPLY');
  await tapOn();
  await tapOn();
  release();
  await at.button('Next Enquiry').waitFor();
  await tapOn();
  await contact.waitFor();
  await tapOn();
  await page.waitForTimeout(1500);
  expect(await marketplace.requests('NEED_APPLY')).toHaveLength(1);
  await contact.click();
  await expect.poll(() => marketplace.requests('NEED_APPLY')).toHaveLength(2);
});

for (const [name, endpoint] of [
  ['Contact', undefined],
  ['I Have Called', 'MOVE_CALL_MESSAGE_AND_AUTO_APPLIED_TO_CONTACTED'],
  ['Send on Whatsapp', 'SEND_WHATAPP_MESSAGE'],
] as const) {
  const fate = endpoint ? 'spends no coins' : 'is heard, as it spends none';
  test(`a press on "${name}" at once, where the row was tapped, ${fate}`, async ({
    page,
    marketplace,
    signedInAs,
    phone,
  }) => {
    const isAutoApplied = name === 'I Have Called';
    await marketplace.door('PATCH /dev/enquiries/5002/terms', { isAutoApplied });
    await signedInAs('tutor');
    if (name === 'Send on Whatsapp') await (await chatOf(page, marketplace, EVERY_KIND)).open();
    else await enquiryPageOf(page).open('NEW', 5002);
    const button = page.getByRole('button', { name, exact: true });
    await button.click({ trial: true });
    const { x = 0, y = 0, width = 0 } = (await button.boundingBox()) ?? {};
    // So high on the button lies the row that leads to it.
    const tap = () => page.touchscreen.tap(x + width / 2, y + 5);
    await phone.back();
    await button.waitFor({ state: 'hidden' });

    await tap();
    await button.click({ trial: true });
    // A little longer than a double tap.
    await page.waitForTimeout(550);
    await tap();
    if (!endpoint) return expect(page.getByRole('combobox', { name: 'Charge type' })).toBeVisible();
    await page.waitForTimeout(1500);
    expect(await marketplace.requests(endpoint)).toEqual([]);
    await button.click();
    await expect.poll(() => marketplace.requests(endpoint)).toHaveLength(1);
  });
}
