import { plansOf } from '../harness/checkout';
import { expect, test } from '../walk';

const HOME = 'DashboardNavigationDrawer';

test('a plan is chosen, paid, and then stands on the membership page', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, link, text, radio, turnTo, pay } = plansOf(page);
  await signedInAs('partner');
  await app.navigate('MyMembershipPage');
  await marketplace.next('MEMBERSHIP_PLANS', { drop: true });
  await link('Renew').click();
  await button('Try again').click();
  await radio(/^6 months/).click();
  await turnTo('Pro');
  await button('Benefits of Pro').click();
  await expect(text('As a Pro Member, you get 20GB of storage for your Class Recordings.')).toBeVisible();
  await phone.back();
  await button('Promo Code').click();
  await page.getByRole('button', { name: /SAVE100/ }).click();
  await expect(text('Promo Code copied')).toBeVisible();
  await phone.back();

  await expect(radio(/^6 months.*6,299/)).toBeChecked();
  await button('Next').click();
  await pay('Pay Now', '7,433.00');
  await phone.back();
  await expect(text('PRO Plan')).toBeVisible();
  await expect(text(String(860 + 2100))).toBeVisible();
  await expect(text(/out of 20 GB/)).toBeVisible();
  expect(await app.stack()).toEqual([HOME, 'MyMembershipPage']);
});

test('a withdrawn Starter plan is renewed as a higher tier', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, turnTo, pay } = plansOf(page);
  await marketplace.patchAccount('partner', { memberDisableStarterPlan: true });
  const { planEndsAt } = await marketplace.account('partner');
  await signedInAs('partner');
  await app.navigate('UpgradePlanPage', {
    planType: 'RENEW',
    fromRecording: true,
    fromZoomLandingPage: true,
  });
  await expect(button('Upgrade to Pro')).toBeEnabled();
  expect((await marketplace.requests('MEMBERSHIP_PLANS')).map(({ query }) => query)).toMatchObject([
    { planType: 'RENEW', _p: 'UpgradeMonthlyLimit' },
    { planType: 'UPGRADE_TO_HIGHER_PLAN' },
  ]);
  await turnTo('Business');
  await button('Upgrade to Business').click();
  await pay('Pay Now', '3,569.00');
  expect(await marketplace.account('partner')).toMatchObject({ presentTier: 'BUSINESS', planEndsAt });
});

test('the newer page orders the ticked tier with the last offer', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, text, radio, pay } = plansOf(page);
  const tick = (name: string) => page.getByRole('checkbox', { name }).click();
  await marketplace.patchAccount('newhome', { memberDisableStarterPlan: true });
  await signedInAs('newhome');
  await app.navigate('UpgradePlanPage');
  await tick('Pro');
  await radio('12 Months').click();
  await tick('Starter');
  await expect(button('Next')).toBeDisabled();
  expect(await app.stack()).toEqual([HOME, 'NewUpgradePageRedesign']);

  await tick('Business');
  await button('Offers Available').click();
  await button('Apply SAVE100').click();
  await button('Offer Applied').click();
  await button('Apply YEAR1000').click();
  await expect(button('Offer Applied')).toBeVisible();
  await button('Next').click();
  await expect(text('- ₹1000')).toBeVisible();
  await pay('Upgrade Now', '19,588.00');
  expect(await marketplace.account('newhome')).toMatchObject({
    presentTier: 'BUSINESS',
    coins: 640 + 7200,
    adCreditsBalance: 120 + 3000,
  });
});

test('sign-up ends with a chosen plan, never by the newer page', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, radio, turnTo, pay } = plansOf(page);
  await marketplace.patchAccount('subscriber', { isNewUiUpgradePageForApp: true });
  await signedInAs('subscriber');
  await turnTo('Pro');
  await radio(/₹ 933 per month/).click();
  await button('Next').click();
  await expect.poll(app.stack).toEqual(['UpgradePlanPageForAuth', 'OrderSummaryPageForAuth']);
  await pay('Pay Now', '13,333.00');
  await marketplace.patchAccount('subscriber', { toShowNewDashboard2: true });
  await button('CONTINUE').click();
  await expect(page.getByRole('tab', { name: /^Follow-up/ })).toBeVisible();
  expect(await app.stack()).toEqual([HOME]);
  expect(await marketplace.account('subscriber')).toMatchObject({ presentTier: 'PRO', coins: 4200 });
});

test('a payment step that comes to a member can be looked at, and left', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, link, radio } = plansOf(page);
  await marketplace.patchAccount('tutor', { nextStep: 'PAYMENT_ENROLL', isNewUiUpgradePageForApp: true });
  await signedInAs('tutor');
  await button('Next').click();
  await button('Pay Now').click();
  await button('Cancel').click();
  await button('Pay Now').waitFor();
  await phone.back();
  await link('Skip').click();
  await link("I Don't Need Premium Account").click();
  await radio('Not enough information').click();
  await expect.poll(app.stack).toEqual([HOME]);

  await marketplace.patchAccount('tutor', { nextStep: 'BUY_COINS' });
  await page.goto('/');
  await link('Skip & Pay Later').click();
  await expect.poll(app.stack).toEqual([HOME]);

  // At home, where a plan that has ended is renewed, the reason leads to no step.
  await marketplace.patchAccount('tutor', { isNewUiUpgradePageForApp: false, showSkipReasonPopup: true });
  await marketplace.next('MY_MEMBERSHIP_PAGE', { body: { lastActiveTieredSubscription: 'GOLD' }, times: 9 });
  await app.navigate('MyMembershipPage');
  await button('UPGRADE NOW').click();
  await button('Next').waitFor();
  await phone.back();
  await link("I Don't Need Premium Account").click();
  await radio('Not enough information').click();
  await expect(radio('Not enough information')).toBeHidden();
  await phone.back();
  await expect.poll(app.stack).toEqual([HOME, 'MyMembershipPage']);

  await app.navigate('BuyMoreCoinsPage', { isCoinsPage: true });
  await button('Select 250 coins').waitFor();
  await phone.back();
  await link("I don't need Brivolo Coins").click();
  await radio('I am not interested anymore').click();
  await marketplace.next('SKIP_PAYMENT_REASON', { drop: true });
  await button('Submit').click();
  await expect(page.getByRole('alert')).toContainText('Unable to reach Brivolo');
  await button('Close').click();
  await phone.back();
  await expect.poll(app.stack).toEqual([HOME, 'MyMembershipPage']);
});

test('sign-up is skipped with a reason, which a failure does not cost', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, link, text, radio } = plansOf(page);
  async function describe() {
    await link("I Don't Need Premium Account").click();
    await radio('My reason is not listed').click();
  }
  await signedInAs('subscriber');
  await link('Skip').click();
  await describe();
  await button('SUBMIT').click();
  await expect(text('Please describe your reason in brief')).toBeVisible();
  await page.getByPlaceholder('Describe the problem').fill('Later & cheaper');
  await marketplace.next('SKIP_PAYMENT_REASON', { drop: true });
  await button('SUBMIT').click();
  await describe();
  await marketplace.patchAccount('subscriber', { toShowNewDashboard2: true });
  await button('SUBMIT').click();
  await expect(page.getByRole('tab', { name: /^Follow-up/ })).toBeVisible();
  expect(await app.stack()).toEqual([HOME]);
  expect((await marketplace.account('subscriber')).skipReasons).toEqual([
    { skipReason: 'NOT_LISTED', reasonText: 'Later & cheaper', pageType: 'UPGRADE_PAGE' },
  ]);
});

test('an iPhone buys plans on the web', async ({ page, app, phone, marketplace, signedInAs }) => {
  const { button, text } = plansOf(page);
  await phone.set({ os: 'ios' });
  await signedInAs('gold');
  await app.navigate('MyMembershipPage');
  await expect(text('Membership Type: Gold Membership')).toBeVisible();
  await expect(page.getByRole('button', { name: /^(EXTEND GOLD|UPGRADE TO HIGHER)/ })).toHaveCount(0);

  const opened = page.waitForEvent('popup');
  await app.navigate('UpgradePlanPage', { planType: 'UPGRADE_TO_HIGHER_PLAN' });
  const site = await opened;
  await expect(site).toHaveURL(/\/provider\/switchTierPlan/);
  expect(await app.stack()).toEqual([HOME, 'MyMembershipPage']);
  await expect(site.getByText(/^Gold Membership, /)).toBeVisible();
  await site.getByRole('button', { name: 'Buy a plan' }).click();
  await expect(site.getByText(/You have the Pro Membership/)).toBeVisible();
  await site.close();
  await expect(text('Coins Balance: 920')).toBeVisible();
  await expect(button('Next')).toHaveCount(0);
  expect(await marketplace.requests('MEMBERSHIP_PLANS')).toEqual([]);
});

for (const name of ['subscriber', 'applicant', 'tutor'] as const) {
  test(`a payment step on an iPhone can be gone on with unpaid: ${name}`, async ({
    page,
    app,
    phone,
    marketplace,
    signedInAs,
  }) => {
    const { button, link } = plansOf(page);
    await phone.set({ os: 'ios' });
    await marketplace.patchAccount('tutor', { nextStep: 'PAYMENT_ENROLL' });
    // The page of coins may lead to the plans.
    await marketplace.next('BUY_MORE_COINS', { body: { loadCoinsPage: false }, times: 9 });
    const site = page.waitForEvent('popup');
    await signedInAs(name);
    await (await site).close();
    await expect(button('Continue with Payment')).toBeEnabled();
    await link('Skip').click();
    await link("I Don't Need Premium Account").click();
    await page.getByRole('radio', { name: 'Not enough information' }).click();
    await expect.poll(app.stack).toEqual([HOME]);
  });
}

test('auto-pay is cancelled, and storage is set from the settings that were loaded', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, link, text } = plansOf(page);
  const regular = page.getByRole('switch', { name: 'Auto-delete Regular Class Recordings' });
  await signedInAs('autopay');
  await app.navigate('MyMembershipPage');
  await marketplace.next('CANCEL_AUTOPAY_SUBSCRIPTION', {
    body: { success: false, message: 'A debit is under way.' },
  });
  await link('Cancel').click();
  await button('Yes, cancel').click();
  await expect(text('A debit is under way.')).toBeVisible();
  await marketplace.next('CANCEL_AUTOPAY_SUBSCRIPTION', { drop: 'reply' });
  await link('Cancel').click();
  await button('Yes, cancel').click();
  await expect(text(/^Cancels on \d\d \w+, \d{4}$/)).toBeVisible();

  await marketplace.next('GET_USER_RECORDINGS_SETTING', { drop: true });
  await button('Details of Storage').click();
  await link('Manage Storage').click();
  await expect(text('0 B out of 10 GB used')).toBeVisible();
  await expect(text(/are kept (for|forever)/)).toHaveCount(0);
  await link('Change how long Recordings are kept').click();
  await expect(regular).toBeChecked();
  await page.getByRole('switch', { name: 'Auto-delete Demo Class Recordings' }).click();
  await page.getByRole('combobox', { name: /Demo/ }).selectOption({ label: '0.5' });
  await button('Save').click();
  await expect(button('Save')).toBeHidden();
  // A colleague keeps recordings longer by now.
  Object.assign(marketplace.state().accounts.named('autopay'), { deleteRegularRecordingsDuration: 9 });
  await link('Change how long Recordings are kept').click();
  await regular.click();
  await button('Close').click();
  await expect(
    text(/Demo Recordings are kept for 0\.5 months\sRegular Class Recordings are kept for 9 months/),
  ).toBeVisible();
});
