import type { Page } from '@playwright/test';
import { plannedSteps } from '../../marketplace/features/sign-up/steps';
import { orders } from '../../marketplace/tables';
import { DAY } from '../../marketplace/world/clock';
import { plansOf } from '../harness/checkout';
import type { Doors } from '../harness/doors';
import { enquiryPageOf } from '../harness/enquiryPage';
import { newcomerOf } from '../harness/newcomer';
import { transactionPageOf } from '../harness/transactionPage';
import { expect, test } from '../walk';

// From the first page to the first answered enquiry, by presses alone, and each by another order of steps.

const EMAIL = 'asha@example.com';
const CODES = ['VERIFY_PHONE', 'VERIFY_EMAIL'];
const PROFILE = ['MAIN_ENROLLMENT_PAGE', 'SUMMARY_ENROLL', 'UPLOAD_PHOTO_ENROLL', 'IDENTITY_VERIFICATION'];
const ANSWER = 'I can start today.';

test.slow();

const lead = (marketplace: Doors, ...steps: string[]) => plannedSteps(marketplace.state()).push(...steps);

/** Every order that was placed, in rupees, and the coins that are left. */
async function expectMoney(marketplace: Doors, amounts: number[], coins: number) {
  const world = marketplace.state();
  const account = world.accounts.named(EMAIL);
  const paid = orders.of(world, account).map(({ amount, paidAt }) => paidAt && amount);
  expect([paid, account.coins]).toEqual([amounts, coins]);
}

async function answerFirstEnquiry(page: Page) {
  const { button, text, write } = enquiryPageOf(page);
  await page
    .getByTestId(/^enquiry-\d+$/)
    .first()
    .click();
  await write(ANSWER);
  await button('Send Message').click();
  await expect(text(/^Your message has been sent/)).toBeVisible();
}

test('a tutor buys a plan', async ({ page, phone, marketplace }) => {
  const { button, ...newcomer } = newcomerOf(page, marketplace, EMAIL);
  const { radio, answerSheet } = plansOf(page);
  lead(marketplace, ...CODES, 'PAYMENT_ENROLL', ...PROFILE);
  await newcomer.signUpAsTutor('Yoga');

  await radio(/^6 months/).click();
  await phone.back();
  await button('NO').click();
  await button('Next').click();
  await button('Pay Now').click();
  await answerSheet('4,313.00', 'Pay');

  await newcomer.tellOfTeaching();
  await newcomer.writeSummary();
  await newcomer.addPhoto();
  await newcomer.addIdentity();
  await answerFirstEnquiry(page);
  await expectMoney(marketplace, [4313], 1000);
});

test('a tutor abroad buys the partnership', async ({ page, marketplace }) => {
  const { button, field, heading, text, select, suggest, ...newcomer } = newcomerOf(page, marketplace, EMAIL);
  const { answerSheet } = plansOf(page);
  const enquiry = transactionPageOf(page);
  lead(marketplace, ...CODES, ...PROFILE, 'BUY_COINS', 'V2_APPLICATION');
  await newcomer.openForm('Spoken English');
  await field('Full Name').fill('Asha Menon');
  await select('Country code', 'United Kingdom(+44)');
  await field('Mobile Number').fill('07700 900123');
  await suggest('Enter your street or location name', 'Baker', /Baker Street/);
  await text('Selected Location').waitFor();
  await newcomer.sendForm();
  await newcomer.tellOfTeaching();
  await newcomer.writeSummary();
  await newcomer.addPhoto();
  await newcomer.addIdentity();

  await text('£ 17.70').waitFor();
  await button('Pay Now').click();
  await answerSheet('1,770.00', 'Pay');
  await text('Pan Card abcde1234f').waitFor();
  await button('Continue').click();
  await newcomer.joinPartnership();
  await expect(enquiry.coins(1000)).toBeVisible();

  await marketplace.clock({ advance: 2 * DAY });
  await page.reload();
  await heading('10 Coins Credited').waitFor();
  await button('Okay, got it!').click();
  await page
    .getByTestId(/^enquiry-\d+$/)
    .first()
    .click();
  await button('Contact').click();
  await enquiry.message.fill(ANSWER);
  await button('Send Message').click();
  await expect(enquiry.screen).toContainText(`You: ${ANSWER}`);
  await expectMoney(marketplace, [1770], 990);
});

test('an institute buys a plan', async ({ page, marketplace }) => {
  const { button, field, box, select, suggest, ...newcomer } = newcomerOf(page, marketplace, EMAIL);
  const { answerSheet } = plansOf(page);
  lead(
    marketplace,
    ...CODES,
    'MAIN_ENROLLMENT_PAGE',
    'ADD_CATEGORIES_ENROLL',
    'PAYMENT_ENROLL',
    'SUMMARY_ENROLL',
    'GST_INFO',
  );
  await newcomer.openForm('Yoga');
  await page.getByRole('radio', { name: 'I run an Institute' }).click();
  await field('Institute Name').fill('Lotus Academy');
  await field('Contact Person').fill('Asha Menon');
  await field('Mobile Number').fill('9123456780');
  await suggest('Pincode', 'Powai', /Powai/);
  await newcomer.sendForm();

  await field('Address Line 1').fill('#12, 3rd Cross');
  await box('I can teach Live Online using Zoom.').click();
  await select('Up to which level do you teach?', 'Beginner');
  await button('Save').click();
  await button('Continue').click();
  await button('Next').click();
  await button('Pay Now').click();
  await answerSheet('2,477.00', 'Pay');
  const opened = page.waitForEvent('popup');
  await newcomer.writeSummary();
  const site = await opened;
  await site.getByRole('button', { name: 'Finish this step' }).click();
  await site.getByRole('status').waitFor();
  await site.close();
  await answerFirstEnquiry(page);
  await expectMoney(marketplace, [2477], 490);
});

test('a tutor with an iPhone buys a plan on the web site, which opens again only when asked', async ({
  page,
  phone,
  marketplace,
}) => {
  const { button, pageOpenedBy, ...newcomer } = newcomerOf(page, marketplace, EMAIL);
  lead(marketplace, ...CODES, ...PROFILE, 'PAYMENT_ENROLL');
  await phone.set({ os: 'ios' });
  await newcomer.signUpAsTutor('Yoga');
  await newcomer.tellOfTeaching();
  await newcomer.writeSummary();
  await newcomer.addPhoto();

  const opened = page.waitForEvent('popup');
  await newcomer.addIdentity();
  const first = await opened;
  await expect(first).toHaveURL(/\/provider\/upgradeToPremiumPlan/);
  await first.close();
  await expect(button('Continue with Payment')).toBeEnabled();
  expect(await marketplace.requests('GET_AUTO_LOG_IN_TOKEN')).toHaveLength(1);

  const site = await pageOpenedBy(button('Continue with Payment'));
  await site.getByRole('button', { name: 'Buy a plan' }).click();
  await site.getByText(/You have the Pro Membership/).waitFor();
  await site.close();
  await answerFirstEnquiry(page);
  await expectMoney(marketplace, [4720], 480);
});
