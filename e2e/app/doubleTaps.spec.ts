import type { Locator, Page } from '@playwright/test';
import type { EndpointName } from '@/services/network/endpointPaths';
import type { AccountName } from '../../marketplace/world/namedAccounts';
import type { Doors } from '../harness/doors';
import { enquiryPageOf } from '../harness/enquiryPage';
import type { App } from '../harness/remote';
import { doubleTap } from '../harness/taps';
import { transactionPageOf } from '../harness/transactionPage';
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
