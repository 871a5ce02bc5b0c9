import { visits } from '../../marketplace/features/checkout/visits';
import { finishStep } from '../../marketplace/features/sign-up/steps';
import { orders, payOrder, startPlan, termsOf } from '../../marketplace/tables';
import { checkoutOf, planEndingIn } from '../harness/checkout';
import { seeded, transactionPageOf } from '../harness/transactionPage';
import { expect, test } from '../walk';

test('from too few coins to a paid pack and back to the enquiry', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, link, text, expectTotal, answerSheet, showList } = checkoutOf(page);
  await signedInAs('fewcoins');
  await expect(text(/about to run out of Coins/)).toBeVisible();
  await showList('NEW');
  await page
    .getByTestId('enquiries-NEW')
    .getByTestId(/^enquiry-\d+$/)
    .first()
    .click({ position: { x: 120, y: 20 } });
  await button('Buy Coins').first().click();
  await button('Select 600 coins').click();
  await expectTotal(1179);

  await link('Click here').click();
  const code = page.getByPlaceholder('Enter a Promo Code');
  await expect(code).toBeFocused();
  await link('APPLY').click();
  await expect(text('Please enter a promo code first!')).toBeVisible();
  await code.click();
  await code.fill('SUMMER');
  // A phone's keyboard stays open under a press on a button.
  await link('APPLY').dispatchEvent('click');
  await expect(text('This promo code has expired.')).toBeVisible();
  await expect(link('APPLY')).toBeHidden();
  await code.fill('WINTER');
  const answerCode = marketplace.hold('APPLY_PROMO_CODE');
  await link('APPLY').dispatchEvent('click');
  await code.fill('SAVE100');
  answerCode();
  await expect(link('APPLY')).toBeVisible();
  const answerPrice = marketplace.hold('ORDER_SUMMARY');
  await button('Pay Now').dispatchEvent('click');
  await page.keyboard.press('Enter');
  answerPrice();
  await answerSheet('1,179.00', 'Cancel');
  await expectTotal(1179);
  await marketplace.next('APPLY_PROMO_CODE', { status: 500, times: 2 });
  await link('APPLY').click();
  await button('Pay Now').click();
  await answerSheet('1,179.00', 'Cancel');
  await link('APPLY').click();
  await expectTotal(1061);

  await button('Pay Now').click();
  await answerSheet('1,061.00', 'Cancel');
  await expect(text(/^It seems like you have canceled the payment/)).toBeVisible();
  await button('Pay Now').click();
  await answerSheet('1,061.00', 'Wallet: paytm');
  await expect(text('No payment was made. Please pay in another way.')).toBeVisible();

  const release = marketplace.hold('DO_PAYMENT');
  await button('Pay Now').dblclick();
  release();
  await answerSheet('1,061.00', 'Pay');
  await expect(text('Your payment of ₹ 1061 has been received !')).toBeVisible();
  await expect(text('No payment was made. Please pay in another way.')).toBeHidden();
  expect(await marketplace.requests('DO_PAYMENT')).toHaveLength(5);
  expect(page.url()).not.toContain('fewcoins');

  await link('Download Invoice').click();
  await expect(text('Invoice is downloaded')).toBeVisible();
  await phone.back();
  await expect(button('Contact').first()).toBeVisible();
  expect(await app.stack()).toEqual(['DashboardNavigationDrawer', 'EnquiryDetailPage']);
  expect((await marketplace.account('fewcoins')).coins).toBe(605);
  await phone.back();
  await showList('ALL');
  await expect(text(/about to run out of Coins/)).toBeHidden();
});

test('a lost verification is repeated, and the payment never', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, link, text, answerSheet } = checkoutOf(page);
  await signedInAs('tutor');
  await marketplace.next('ORDER_SUMMARY', { drop: true });
  await app.navigate('OrderSummaryForUpgrade', {
    pricingPlanId: 111,
    planType: 'UPGRADE',
    promoCode: 'SAVE100',
  });
  await marketplace.next('APPLY_PROMO_CODE', { drop: true });
  await button('Try again').click();
  await page.getByRole('link', { name: 'APPLY' }).click();
  await expect(text('- ₹100')).toBeVisible();

  await marketplace.next('DO_PAYMENT', { body: { transactionId: 1, razorPayOrderId: '' } });
  await button('Upgrade Now').click();
  await expect(text(/^There was an error while initiating this payment/)).toBeVisible();
  await button('Close').click();

  await marketplace.next('POST_PAYMENT_VERIFICATION', { drop: true, times: 2 });
  await button('Upgrade Now').click();
  await answerSheet('4,012.00', 'Pay');
  await button('Try again').click();
  await expect.poll(() => marketplace.requests('POST_PAYMENT_VERIFICATION')).toHaveLength(2);
  await expect(text('Sorry! we are not able to verify your payment.')).toBeVisible();

  await phone.back();
  await marketplace.next('POST_PAYMENT_VERIFICATION', { body: { success: false } });
  await button('Upgrade Now').click();
  await expect(text(/^Your payment of ₹4,012 .+ is not confirmed yet/)).toBeVisible();
  await button('Go back').click();
  await link('Try again').click();
  await expect(text('Premium Membership Ends on')).toBeVisible();
  expect(await marketplace.requests('DO_PAYMENT')).toHaveLength(2);
  expect((await phone.log()).filter(({ action }) => action === 'opened payment sheet')).toHaveLength(1);
  expect(await marketplace.account('tutor')).toMatchObject({ presentTier: 'PRO', coins: 420 + 1050 });
});

test('neither a restart nor a sign-out loses a payment that is not verified', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, text, answerSheet } = checkoutOf(page);
  const unverified = text('Sorry! we are not able to verify your payment.');
  async function order(coins: number) {
    await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
    await app.navigate('BuyMoreCoinsPage', { isCoinsPage: true });
    await button(`Select ${coins} coins`).click();
    await button('Pay Now').click();
  }
  await signedInAs('tutor');
  await order(250);
  await marketplace.next('POST_PAYMENT_VERIFICATION', { body: { success: false } });
  await answerSheet('590.00', 'Pay');
  await expect(unverified).toBeVisible();
  await marketplace.next('POST_PAYMENT_VERIFICATION', { drop: true, times: 4 });
  await button('Try again').click();
  await expect(unverified).toBeVisible();

  // The start asks again, and so does a pay button.
  await page.goto('/');
  await expect
    .poll(async () => (await marketplace.requests('POST_PAYMENT_VERIFICATION')).length)
    .toBeGreaterThan(2);
  await order(250);
  await expect(text(/^Your payment of ₹590 for 250 Brivolo Coins .+ is not confirmed yet/)).toBeVisible();

  await marketplace.endSessions('tutor');
  await page.goto('/');
  await expect.poll(app.stack).toEqual(['HomeScreen']);
  await signedInAs('institute');
  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
  await signedInAs('tutor');
  await expect(text('Your payment has been received!')).toBeVisible();
  expect(await marketplace.requests('DO_PAYMENT')).toHaveLength(1);
  expect((await marketplace.account('tutor')).coins).toBe(420 + 250);

  await order(600);
  await answerSheet('1,179.00', 'Cancel');
});

test("a payment is credited whose session ended under the gateway's sheet", async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, answerSheet } = checkoutOf(page);
  await signedInAs('tutor');
  await app.navigate('OrderSummaryPage', { pricingPlanId: 202 });
  await button('Pay Now').click();
  await expect(button('Pay')).toBeVisible();
  await marketplace.next('GET_ALL_USER_STORAGE', { status: 403 });
  await app.navigate('ManageStorage');
  await expect.poll(app.stack).toEqual(['HomeScreen']);
  await answerSheet('1,179.00', 'Pay');
  const stored = () => page.evaluate(() => localStorage.getItem('app:OPEN_ORDERS'));
  await expect.poll(stored).toContain('razorpay_signature');
  await signedInAs('tutor');
  await expect.poll(async () => (await marketplace.account('tutor')).coins).toBe(420 + 600);
});

test('a payment whose confirmation comes after its page was left is told, and no longer for sale', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, text, answerSheet } = checkoutOf(page);
  await signedInAs('tutor');
  await app.navigate('OrderSummaryPage', { pricingPlanId: 201 });
  await button('Pay Now').click();
  const confirm = marketplace.hold('POST_PAYMENT_VERIFICATION');
  await answerSheet('590.00', 'Pay');
  await expect(text('Please wait... verifying your payment')).toBeVisible();
  await phone.back();
  await phone.back();
  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
  confirm();
  await expect(text('Your payment has been received!')).toBeVisible();
  await expect(page.getByRole('button', { name: /^670 coins/ })).toBeVisible();
  await expect.poll(() => marketplace.requests('PAYMENT_SUCCESSFUL')).toHaveLength(1);

  await app.navigate('OrderSummaryPage', { pricingPlanId: 202 });
  await button('Pay Now').click();
  const confirmAgain = marketplace.hold('POST_PAYMENT_VERIFICATION');
  await answerSheet('1,179.00', 'Pay');
  await phone.pressNotification({ destination: 'RankingsPage' });
  await expect.poll(app.stack).toContain('RankingsPage');
  confirmAgain();
  await expect(text('Your payment has been received!')).toBeVisible();
  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer', 'RankingsPage']);
});

test('a removed add-on and an applied code follow another duration', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, link, text, expectTotal, answerSheet } = checkoutOf(page);
  await marketplace.patchAccount('institute', planEndingIn(10, marketplace));
  await signedInAs('institute');
  await app.navigate('OrderSummaryPage', { tierName: 'PRO', showPackages: true });
  await expect(page.getByRole('radio', { name: /^6 months/ })).toBeChecked();
  await expect(page.getByRole('timer')).toHaveText(/^(30|29) min, \d\d sec$/);
  // 5 percent of 6299 + 99 - 300.
  await expect(text('- ₹ 305')).toBeVisible();
  await expectTotal(6837);
  await button('Remove').click();
  await button('Yes, Remove').click();
  await link('Click here').click();
  await page.getByPlaceholder('Enter a Promo Code').fill('SAVE100');
  await link('APPLY').click();
  await expectTotal(6613);

  await page.getByRole('radio', { name: /^3 months/ }).click();
  await expectTotal(3476);
  await expect(link('Add')).toBeVisible();
  await button('GST Details').click();
  await expect(text('IGST @ 18%')).toBeVisible();
  await button('Close').click();
  await button('Pay Now').click();
  await answerSheet('3,476.00', 'Fail');
  await expect(text('oops something went wrong... please try again')).toBeVisible();
});

test('only the latest word on a code counts on the monthly plans', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, link, text, expectTotal, answerSheet } = checkoutOf(page);
  await marketplace.patchAccount('free', { monthlyAutoPayAbTest: true });
  await signedInAs('free');
  await app.navigate('NewClassScheduleModal');
  await page.getByLabel('Start time').fill('18:05');
  await link('Premium Subscription').click();
  await expectTotal(5664);
  await button('Apply YEAR1000').click();
  await expectTotal(4484);
  await button('Remove Code').click();
  await button('Apply YEAR1000').click();
  await expect(button('Applied YEAR1000')).toBeVisible();
  await page.getByRole('radio', { name: '1 month' }).click();
  await expect(text('This code is valid for 12-month plans only.')).toBeVisible();
  await expect(button('Apply YEAR1000')).toBeVisible();
  await expectTotal(590);

  await link('Click here').click();
  await marketplace.clearRequests();
  const releaseRefusal = marketplace.hold('APPLY_PROMO_CODE');
  await page.getByPlaceholder('Enter Promo Code').fill('SAVE10');
  await expect.poll(() => marketplace.requests('APPLY_PROMO_CODE')).toHaveLength(1);
  await page.getByPlaceholder('Enter Promo Code').fill('SAVE100');
  await expectTotal(472);
  releaseRefusal();

  // Only what is bought and its price are compared, and the choice stays.
  const dearer = { pricingPlanId: 311, actualAmount: '600', amountWithGst: '708', maxCoinsAvailable: 500 };
  await marketplace.next('BUY_MORE_COINS', {
    body: { subscriptionPlan: true, isUserPartofNewMonthlyPlans: true, buyCoinsDetail: [dearer] },
  });
  await button('Pay Now').click();
  await expect(text(/^The price, the offer or your balance has changed/)).toBeVisible();
  await expectTotal(590);
  await button('Pay Now').click();
  await expectTotal(472);
  await expect(page.getByRole('radio', { name: '1 month' })).toBeChecked();
  await marketplace.patchAccount('free', { showConversionGuaranteeInfo: true });
  // The gateway knows what a subscription costs.
  await marketplace.next('DO_PAYMENT', { body: { transactionId: 1, subscriptionId: 'sub_1' } });
  await button('Pay Now').click();
  await button('Fail').click();
  await button('Pay Now').click();
  await expect(text(/^Did you pay on \d\d /)).toBeVisible();
  await button('I have not paid').click();
  await answerSheet('472.00', 'Pay');
  await button('Continue to Dashboard').click();
  await expect(page.getByLabel('Start time')).toHaveValue('18:05');
  await expect(page.getByRole('switch', { name: 'Allow any student to join' })).toBeEnabled();
  expect(await marketplace.account('free')).toMatchObject({ tutorType: 'ASPIRING_TUTOR', coins: 500 });
});

test('sign-up ends with a paid plan', async ({ page, app, marketplace, signedInAs }) => {
  const { button, answerSheet } = checkoutOf(page);
  await signedInAs('applicant');
  await button('Pay Now').click();
  await expect(button('Pay')).toBeVisible();
  await page.goto('/');
  await button('Pay Now').click();
  await button('I have not paid').click();
  await marketplace.next('PAYMENT_SUCCESSFUL', { drop: true });
  await answerSheet('1,770.00', 'Pay');
  await button('Try again').click();
  await expect(button('CONTINUE')).toBeVisible();
  expect(await app.stack()).toEqual(['PaymentCompletedPageForAuth']);
  await button('CONTINUE').click();
  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
});

for (const [name, price] of [
  ['applicant', '1,770.00'],
  // Long after sign-up.
  ['free', '5,664.00'],
] as const) {
  test(`a plan paid at its step, and whose confirmation was lost, is not for sale again after a restart: ${name}`, async ({
    page,
    app,
    marketplace,
    signedInAs,
  }) => {
    const { button, text, answerSheet } = checkoutOf(page);
    await marketplace.patchAccount(name, { nextStep: 'BUY_COINS' });
    await signedInAs(name);
    await button('Pay Now').click();
    await marketplace.next('POST_PAYMENT_VERIFICATION', { drop: true });
    await answerSheet(price, 'Pay');
    await expect(text(/write to .+ and mention payment pay_/)).toBeVisible();
    await page.goto('/');
    await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
    expect(await marketplace.requests('DO_PAYMENT')).toHaveLength(1);
  });
}

test('a plan paid in sign-up is not for sale again, whatever is open when its confirmation comes', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, text, answerSheet } = checkoutOf(page);
  await signedInAs('subscriber');
  await button('Next').click();
  // A survey that falls due meanwhile does not end the payment's step.
  await marketplace.patchAccount('subscriber', { showNPSForm: true });
  await button('Pay Now').click();
  const confirm = marketplace.hold('POST_PAYMENT_VERIFICATION');
  await answerSheet('2,477.00', 'Pay');
  await expect(text('Please wait... verifying your payment')).toBeVisible();
  await phone.back();
  await phone.back();
  await button('Benefits of Starter').click();
  confirm();
  await expect(button('CONTINUE')).toBeVisible();
  expect(await app.stack()).toEqual(['PaymentCompletedPageForAuth']);
});

test('a fee is not paid twice, though its page was left open while another phone paid it', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, text } = checkoutOf(page);
  await signedInAs('free');
  await app.navigate('BuyMoreCoinsPage');
  await expect(button('Pay Now')).toBeVisible();
  await marketplace.patchAccount('free', { tutorType: 'ASPIRING_TUTOR' });
  await button('Pay Now').click();
  await expect(text(/^The price, the offer or your balance has changed/)).toBeVisible();
  await expect(button('Pay Now')).toBeHidden();
  expect(await marketplace.requests('DO_PAYMENT')).toEqual([]);
});

test('a plan is not renewed or moved up twice unasked, though another phone has done it', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, text, answerSheet } = checkoutOf(page);
  await marketplace.patchAccount('newhome', planEndingIn(60, marketplace));
  await signedInAs('newhome');
  const world = marketplace.state();
  for (const [order, tier, months, price] of [
    [{ pricingPlanId: 112 }, 'PRO', 6, '7,433.00'],
    [{ pricingPlanId: 142, planType: 'UPGRADE_TO_HIGHER_PLAN' }, 'BUSINESS', 0, '3,569.00'],
  ] as const) {
    await app.navigate('OrderSummaryPage', order);
    await expect(button('Pay Now')).toBeVisible();
    startPlan(world, world.accounts.named('newhome'), tier, months);
    await marketplace.clearRequests();
    await button('Pay Now').click();
    await expect(text(/^Your plan has been paid for meanwhile/)).toBeVisible();
    expect(await marketplace.requests('DO_PAYMENT')).toEqual([]);
    await button('Pay Now').click();
    await answerSheet(price, 'Cancel');
  }
});

for (const [name, step, next, due] of [
  ['subscriber', 'PAYMENT_ENROLL', 'Next', undefined],
  ['subscriber', 'PAYMENT_ENROLL', 'Next', 'BUY_COINS'],
  ['applicant', 'BUY_COINS', undefined, undefined],
  ['tutor', 'PAYMENT_ENROLL', 'Next', undefined],
] as const) {
  test(`where a step asks for a payment that was made elsewhere, its button leads on: ${name} from ${step} to ${due ?? 'home'}`, async ({
    page,
    app,
    marketplace,
    signedInAs,
  }) => {
    const { button } = checkoutOf(page);
    await marketplace.patchAccount(name, { nextStep: step });
    await signedInAs(name);
    if (next) await button(next).click();
    await expect(button('Pay Now')).toBeVisible();
    const world = marketplace.state();
    if (due) await marketplace.patchAccount(name, { nextStep: due });
    else finishStep(world, world.accounts.named(name), step);
    await button('Pay Now').click();
    await expect.poll(app.stack).toEqual([due ? 'BuyCoinsPageForAuth' : 'DashboardNavigationDrawer']);
    expect(await marketplace.requests('DO_PAYMENT')).toEqual([]);
  });
}

test('a payment step to which only an enquiry has led can be left, and paid', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, link, text, answerSheet } = checkoutOf(page);
  const enquiry = seeded(marketplace, 'partner', 'plain');
  termsOf(marketplace.state(), enquiry).obstacle = 'PENDING_APPROVAL';
  await marketplace.patchAccount('partner', { isNewAssuredFlowTest: true });
  await marketplace.next('GET_USER_NEXT_STEP', { body: { nextStep: 'BUY_COINS' } });
  await marketplace.next('GET_USER_NEXT_STEP', { body: { nextStep: 'PAYMENT_ENROLL' }, times: 3 });
  await signedInAs('partner');
  const open = async () => {
    await transactionPageOf(page).openWatched(enquiry);
    await button('Create your Profile').click();
  };
  // The server names no next step to whom it has asked for no payment.
  await open();
  await link('Skip & Pay Later').click();
  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);

  await open();
  await link('Skip').click();
  await link("I Don't Need Premium Account").click();
  await page.getByRole('radio', { name: 'Not enough information' }).click();
  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);

  await open();
  await button('Next').click();
  await button('Pay Now').click();
  await answerSheet('2,360.00', 'Pay');
  await expect(text(/has been received/)).toBeVisible();
});

test('an order whose sheet gave no word comes before the next one', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, text, answerSheet } = checkoutOf(page);
  const world = marketplace.state();
  const tutor = world.accounts.named('tutor');
  /** The marketplace hears of the money from the gateway. */
  const creditLastOrder = () =>
    orders
      .of(world, tutor)
      .slice(-1)
      .map((last) => payOrder(world, tutor, last));
  const order = async (coins: number) => {
    await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
    await app.navigate('BuyMoreCoinsPage', { isCoinsPage: true });
    await button(`Select ${coins} coins`).click();
    await button('Pay Now').click();
  };
  const endAppUnderSheet = async () => {
    await expect(button('Pay')).toBeVisible();
    await page.goto('/');
  };
  await page.clock.install();
  await signedInAs('tutor');
  await order(250);
  await endAppUnderSheet();

  await order(600);
  await expect(text(/^Did you pay ₹590 for 250 Brivolo Coins on \d\d \w+, .+\?$/)).toBeVisible();
  await button('Yes, I paid').click();
  await expect(text(/do not pay again.+mention order \d+/)).toBeVisible();
  await button('Pay Now').click();
  expect(await marketplace.requests('DO_PAYMENT')).toHaveLength(1);
  await button('I have not paid').click();
  await expect(button('Pay')).toBeVisible();
  await page.clock.fastForward(11_000);
  await answerSheet('1,179.00', 'Cancel');

  await button('Pay Now').click();
  await expect(button('I have not paid')).toBeVisible();
  await expect(text(/please try/)).toBeHidden();
  await button('Yes, I paid').click();
  creditLastOrder();
  await button('Pay Now').click();
  await expect(text('Your payment of ₹ 1179 has been received !')).toBeVisible();
  await phone.back();

  await order(250);
  await endAppUnderSheet();
  creditLastOrder();
  await page.goto('/');
  await expect(text('Your payment has been received!')).toBeVisible();
  await order(250);
  await answerSheet('590.00', 'Cancel');
  expect((await marketplace.account('tutor')).coins).toBe(420 + 600 + 250);
});

test('an order is paid at the price on its page, and once, though balances change and answers are lost', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, text, expectTotal, answerSheet } = checkoutOf(page);
  const changed = text(/your balance has changed/);
  const balanceSpent = text(/^Your account balance has paid for an order/);
  await marketplace.patchAccount('tutor', { accountBalance: 1700 });
  await signedInAs('tutor');
  const openOrder = () =>
    app.navigate('OrderSummaryPage', { pricingPlanId: 201, isComingFromBuyMoreCoinsPage: true });
  await openOrder();
  await expectTotal(0);
  const answerPrice = marketplace.hold('ORDER_SUMMARY');
  await button('Pay Now').click();
  await phone.back();
  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
  answerPrice();

  await openOrder();
  await expectTotal(0);
  await marketplace.next('DO_PAYMENT', { drop: 'reply' });
  await button('Pay Now').click();
  await expect(balanceSpent).toBeVisible();
  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
  expect(await marketplace.account('tutor')).toMatchObject({ coins: 420 + 250, accountBalance: 1200 });

  // The next press finds out what no answer told, also after a restart.
  for (const orders of [2, 3]) {
    await openOrder();
    await marketplace.next('DO_PAYMENT', { drop: 'reply', delay: 1000 });
    await button('Pay Now').click();
    await expect.poll(() => marketplace.requests('DO_PAYMENT')).toHaveLength(orders);
    await marketplace.next('ORDER_SUMMARY', { drop: true });
    await expect(text(/^Unable to reach Brivolo/)).toBeVisible();
    if (orders === 3) {
      await page.goto('/');
      await openOrder();
    }
    await button('Pay Now').click();
    await expect(balanceSpent).toBeVisible();
    await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
  }
  expect(await marketplace.account('tutor')).toMatchObject({ coins: 420 + 750, accountBalance: 200 });

  await openOrder();
  // The balance alone does not pay this one, so its later fall is no payment.
  await expectTotal(354);
  await marketplace.next('DO_PAYMENT', { drop: true });
  await button('Pay Now').click();
  await expect(text(/^Unable to reach Brivolo/)).toBeVisible();
  await marketplace.patchAccount('tutor', { accountBalance: 0 });
  await button('Pay Now').click();
  await expectTotal(590);
  await expect(changed).toBeVisible();
  // The server has ended the visit. The order names the new one.
  const world = marketplace.state();
  for (const visit of visits.of(world, world.accounts.named('tutor'))) visits.remove(world, visit);
  await button('Pay Now').click();
  await answerSheet('590.00', 'Cancel');

  // The add-on is sold only near the end of a plan.
  await marketplace.patchAccount('tutor', planEndingIn(10, marketplace));
  await app.navigate('OrderSummaryPage', { pricingPlanId: 111 });
  await expectTotal(4247);
  await marketplace.patchAccount('tutor', planEndingIn(200, marketplace));
  await button('Pay Now').click();
  await expectTotal(4130);
  await expect(text(/^Your plan has been paid for meanwhile/)).toBeVisible();

  // The balance pays either price, and hides a code that has ended.
  await marketplace.patchAccount('tutor', { accountBalance: 9000 });
  await page.getByRole('link', { name: 'Click here' }).click();
  await page.getByPlaceholder('Enter a Promo Code').fill('SAVE100');
  await marketplace.next('APPLY_PROMO_CODE', { drop: true });
  await page.getByRole('link', { name: 'APPLY' }).click();
  await expect(text(/^Unable to reach Brivolo/)).toBeVisible();
  await button('Pay Now').click();
  await expect(text('- ₹100')).toBeVisible();
  await marketplace.next('APPLY_PROMO_CODE', {
    body: { success: false, message: 'This promo code has expired.' },
  });
  await button('Pay Now').click();
  await expect(text('This promo code has expired.')).toBeVisible();
  await expect(button('Pay Now')).toBeEnabled();
  expect(await marketplace.requests('DO_PAYMENT')).toHaveLength(5);
});

test('abroad the gateway asks for the rupees that the price is worth', async ({ page, app, signedInAs }) => {
  const { button, text, answerSheet } = checkoutOf(page);
  await signedInAs('international');
  await app.navigate('BuyMoreCoinsPage', { isCoinsPage: true });
  await expect(text('$ 9.99')).toBeVisible();
  await button('Select 600 coins').click();
  await expect(page.getByTestId('order-total')).toHaveText('Total:$ 9.99');
  await button('Pay Now').click();
  await answerSheet('999.00', 'Pay');
  await expect(text('Your payment of $ 9.99 has been received !')).toBeVisible();
});

test('sign-up too asks abroad for the currency before it draws a price', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  const { button, text } = checkoutOf(page);
  for (const name of ['subscriber', 'applicant'] as const) {
    await marketplace.patchAccount(name, { isInternationalTutor: true, countryId: 224 });
    const answer = marketplace.hold('GET_INTERNATIONAL_TUTOR');
    await signedInAs(name);
    await expect.poll(() => marketplace.requests('GET_INTERNATIONAL_TUTOR')).toHaveLength(1);
    await expect(text(/₹ ?\d/)).toHaveCount(0);
    answer();
    await expect(text(/\$ ?\d/).first()).toBeVisible();
    await expect(text(/₹ ?\d/)).toHaveCount(0);
    await marketplace.clearRequests();
  }
  await expect(button('Pay Now')).toBeVisible();
});

test('sign-up soon shows its prices without the currency, and rightly once it is known', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  const { text } = checkoutOf(page);
  await marketplace.patchAccount('applicant', { isInternationalTutor: true, countryId: 224 });
  const answer = marketplace.hold('GET_INTERNATIONAL_TUTOR');
  await signedInAs('applicant');
  await expect(text(/₹ ?\d/).first()).toBeVisible();
  answer();
  await expect(text(/\$ ?\d/).first()).toBeVisible();
  await expect(text(/₹ ?\d/)).toHaveCount(0);
});

test('a payment that is given up, and one that is refused, are not forgotten', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, link, text, answerSheet } = checkoutOf(page);
  await signedInAs('tutor');
  await app.navigate('OrderSummaryPage', { pricingPlanId: 201, isComingFromBuyMoreCoinsPage: true });
  await marketplace.next('POST_PAYMENT_VERIFICATION', { drop: true });
  await button('Pay Now').click();
  await answerSheet('590.00', 'Pay');
  await link('Go back').click();
  await marketplace.next('POST_PAYMENT_VERIFICATION', { body: { success: false }, times: 2 });
  await button('Pay Now').click();
  await expect(text(/^Your payment of ₹590 for .+ is not confirmed yet/)).toBeVisible();
  await button('Place a new order').click();
  await answerSheet('590.00', 'Pay');
  await link('Go back').click();
  const notice = text(/is not confirmed yet. .+ do not pay again. .+ mention payment pay_/);
  await expect(notice).toHaveCount(2);
  await button('Close notice').first().click();
  await expect(notice).toHaveCount(1);

  await marketplace.clearRequests();
  await page.goto('/');
  // The app looks up each payment once it knows that it is confirmed. Later, a receipt would replace the coin packs.
  await expect.poll(() => marketplace.requests('PAYMENT_SUCCESSFUL')).toHaveLength(2);
  expect((await marketplace.account('tutor')).coins).toBe(420 + 500);
  await app.navigate('BuyMoreCoinsPage', { isCoinsPage: true });
  await expect(button('Select 250 coins')).toBeVisible();
  await expect(notice).toBeHidden();
});

test('the survey leads to the free plan only when that was chosen', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, link } = checkoutOf(page);
  const chooseFreePlan = async () => {
    await page.getByRole('checkbox', { name: /Bring your own Students/ }).click();
    await button('Continue').click();
    await link("I don't need Tutor Partnership").click();
  };
  await signedInAs('applicant');
  await chooseFreePlan();
  await expect(button('Submit')).toBeDisabled();
  await page.getByRole('radio', { name: 'My reason is not listed' }).click();
  await page.getByPlaceholder('Tell us the reason...').fill('Fees & time');
  await button('Close').click();

  await phone.back();
  await link("I don't need Tutor Partnership").click();
  await button('Submit').click();
  await expect(button('Submit')).toBeHidden();
  expect(await marketplace.requests('DO_PAYMENT')).toEqual([]);
  expect((await marketplace.account('applicant')).skipReasons).toEqual([
    { skipReason: 'NOT_LISTED', reasonText: 'Fees & time', pageType: 'PARTNERSHIP_PAGE' },
  ]);

  await page.reload();
  await chooseFreePlan();
  await page.getByRole('radio', { name: 'I want other Payment options' }).click();
  await button('Submit').click();
  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
  expect(await marketplace.account('applicant')).toMatchObject({ tutorType: 'FREE_TUTOR', coins: 0 });
});

test('coins are bought on the web on an iPhone, and need a running plan', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  await marketplace.patchAccount('tutor', planEndingIn(-1, marketplace));
  await signedInAs('tutor');
  await app.navigate('BuyMoreCoinsPage', { isCoinsPage: true });
  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer', 'UpgradePlanPage']);
  await app.navigate('DashboardNavigationDrawer');

  await phone.set({ os: 'ios' });
  const opened = page.waitForEvent('popup');
  await app.navigate('BuyMoreCoinsPage', { isCoinsPage: true });
  await expect(await opened).toHaveURL(/\/provider\/buyMoreCoins/);
  expect(await app.stack()).toEqual(['DashboardNavigationDrawer']);
  expect(await marketplace.requests('BUY_MORE_COINS')).toHaveLength(1);
});
