import type { Locator, Page } from '@playwright/test';
import type { EndpointName } from '@/services/network/endpointPaths';
import type { AccountName } from '../../marketplace/world/namedAccounts';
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
  /** What the second tap would send. The first sends it as often as `sent` says. */
  endpoint?: EndpointName;
  sent?: number;
};

const ONE_CLICK = { userActivatedOneClick: true, savedMessage: 'Hello {student}' };

const CASES: Record<string, Case> = {
  '"Continue" at the contact gate ignores no enquiry': {
    account: 'gated',
    async find({ app, marketplace, at }) {
      const enquiry = seeded(marketplace, 'gated', 'plain');
      await at.openRow(enquiry, 'NEW_ENQUIRY');
      const v2RetentionData = {
        isPhotoUploaded: true,
        idVerified: true,
        coinsVideoWatched: true,
        learnHowTogetPayingStudents: true,
      };
      await marketplace.next('GET_ENQUIRY_DETAILS_NEW', {
        body: { data: { emailVerified: true, v2RetentionData } },
      });
      await app.navigate('CompleteSteps', { enquiryId: enquiry.enqId });
      return at.button('Continue');
    },
    screens: ['TransactionEnquiryPage'],
    endpoint: 'NEW_ENQUIRY_IQNORE',
  },
  '"Next Enquiry" does not pay for the next one': {
    account: 'newhome',
    async find({ marketplace, at }) {
      await marketplace.patchAccount('newhome', ONE_CLICK);
      await at.openRow(seeded(marketplace, 'newhome', 'reviewHour'), 'NEW_ENQUIRY');
      return at.button('Next Enquiry');
    },
    screens: ['TransactionEnquiryPage'],
    endpoint: 'NEED_APPLY',
  },
  '"Contact" does not send the saved message': {
    account: 'newhome',
    async find({ marketplace, at }) {
      await marketplace.patchAccount('newhome', { savedMessage: 'Hello {student}' });
      await at.openRow(seeded(marketplace, 'newhome', 'plain'), 'NEW_ENQUIRY');
      return at.button('Contact');
    },
    screens: ['TransactionEnquiryPage'],
    endpoint: 'NEED_APPLY',
  },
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
      await at.button('Remove').click();
      return at.button('Yes, Remove');
    },
    screens: ['OrderSummaryPage'],
    endpoint: 'DO_PAYMENT',
  },
  '"No" marks one class, not the next one too': {
    account: 'tutor',
    async find({ app, at }) {
      await app.navigate('MarkAttendanceView');
      return at.button('No').first();
    },
    screens: ['MarkAttendanceView'],
    endpoint: 'MARK_CLASS_ATTENDANCE',
    sent: 1,
  },
  '"Edit" of a pending fee request does not send it again': {
    account: 'partner',
    async find({ app, marketplace, at }) {
      const { enqId } = seeded(marketplace, 'partner', 'paymentRequested');
      await app.navigate('SendRequestPaymentPage', { enquiryId: enqId });
      return at.button('Edit');
    },
    screens: ['SendRequestPaymentPage'],
    endpoint: 'SEND_PROPOSAL',
  },
  'an entry of a menu opens its page, and none that lies under it': {
    account: 'tutor',
    async find({ page, at }) {
      await at.button('Inbox options').click();
      return page.getByRole('menuitem', { name: 'Archived Enquiries' });
    },
    screens: ['ArchivedEnquiryPage'],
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

for (const [title, { account, find, screens, endpoint, sent = 0 }] of Object.entries(CASES)) {
  test(`a double tap: ${title}`, async ({ page, app, marketplace, signedInAs }) => {
    await signedInAs(account);
    await expect.poll(app.stack).toHaveLength(1);
    await doubleTap(await find({ page, app, marketplace, at: transactionPageOf(page) }));
    await expect.poll(async () => (await app.stack()).slice(1)).toEqual(screens);
    if (endpoint) expect(await marketplace.requests(endpoint)).toHaveLength(sent);
  });
}
