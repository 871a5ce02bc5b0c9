import { ownEnquiry } from '../../marketplace/tables';
import { enquiryPageOf } from '../harness/enquiryPage';
import { expect, test } from '../walk';

const MOVE = 'MOVE_CALL_MESSAGE_AND_AUTO_APPLIED_TO_CONTACTED';
const SENT = 'Your message has been sent, and enquiry has been moved to Contacted tab.';

test.beforeEach(({ signedInAs }) => signedInAs('tutor'));

test('a quote and a message move the row, the coins and the chat', async ({ page, marketplace, phone }) => {
  const { button, link, text, row, ...enquiry } = enquiryPageOf(page);
  await enquiry.open('NEW', 5001);
  await expect(text('20 coins required')).toBeVisible();
  await button('Contact').click();

  const chargeType = page.getByRole('combobox', { name: 'Charge type' });
  await chargeType.selectOption({ label: 'Select a Charge type...' });
  await button('Next').click();
  await expect(text('Please enter valid charge Type')).toBeVisible();
  await chargeType.selectOption({ label: 'Per month' });

  const amount = page.getByPlaceholder('Please Enter the Quote');
  await button('Next').click();
  await expect(text(/^Please enter (valid quote|the number of classes)$/)).toHaveCount(2);
  await amount.fill('1,500');
  await page.getByPlaceholder('Number of classes per month').fill('8');
  await button('Next').click();
  await expect(text('Rs. 1500 per month')).toBeVisible();

  await button('Send Message').click();
  await expect(text('Please enter valid message')).toBeVisible();
  await enquiry.message.fill('Hello');
  await link('Insert student name').click();
  await page.getByRole('checkbox', { name: /^Save above message/ }).click();
  await link('Edit').click();
  await button('Next').click();
  await button('Send Message').dblclick();

  await expect(text(SENT)).toBeVisible();
  expect((await marketplace.requests('NEED_APPLY')).map(({ body }) => body)).toEqual([
    {
      enquiryId: 5001,
      chargeType: 'PER_MONTH',
      rate: '1500',
      disclaimer: 'This quote may change based on understanding of the requirement.',
      messageText: 'Hello Priya Sharma',
      savePreviouseMessage: true,
      sharePhoneNumbers: true,
    },
  ]);
  await button('9845200001').click();
  await expect
    .poll(phone.log)
    .toContainEqual(expect.objectContaining({ action: 'dialled', subject: '9845200001' }));
  await button('Close').click();

  await link('Reply').click();
  await expect(page.getByTestId('message').filter({ hasText: 'Hello Priya Sharma' })).toBeVisible();
  await phone.back();
  await expect(text('You: Hello Priya Sharma')).toBeVisible();
  await expect(text(SENT)).toBeHidden();
  await phone.back();

  await expect(enquiry.coins(400)).toBeVisible();
  await expect(row('NEW', 5001)).toHaveCount(0);
  await enquiry.showList('CONTACTED');
  await expect(row('CONTACTED', 5001)).toBeVisible();

  await enquiry.open('NEW', 5002);
  await button('Contact').click();
  await amount.fill('600');
  await button('Next').click();
  await expect(enquiry.message).toHaveValue('Hello Aditya Nair');
});

test('a refusal or a failure keeps the message and frees the button', async ({
  page,
  marketplace,
  app,
  phone,
}) => {
  const { button, text, ...enquiry } = enquiryPageOf(page);
  await enquiry.open('NEW', 5001);
  await enquiry.write('I can start on Monday.');

  await marketplace.patchAccount('tutor', { coins: 3 });
  await button('Send Message').click();
  await expect(text('You do not have enough coins to contact this Student.')).toBeVisible();

  await button('Buy Coins').click();
  await marketplace.patchAccount('tutor', { coins: 420 });
  await phone.back();
  await marketplace.next('NEED_APPLY', { drop: true });
  await button('Send Message').click();
  await expect(text(/^Unable to reach Brivolo/)).toBeVisible();
  await expect(enquiry.message).toHaveValue('I can start on Monday.');
  expect((await app.stack()).at(-1)).toBe('EnquiryDetailPage');

  await button('Send Message').click();
  await expect(text(SENT)).toBeVisible();
});

test('a refusal that comes after Back is told, and the form starts afresh', async ({
  page,
  marketplace,
  phone,
}) => {
  const { button, text, ...enquiry } = enquiryPageOf(page);
  const amount = page.getByPlaceholder('Please Enter the Quote');
  await enquiry.open('NEW', 5002);
  await button('Contact').click();
  await amount.fill('600');
  await button('Next').click();
  await enquiry.message.fill('I can start on Monday.');
  const release = marketplace.hold('NEED_APPLY', { body: { success: false, message: 'Not today.' } });
  await button('Send Message').click();
  await phone.back();
  release();
  await expect(text('Not today.')).toBeVisible();
  await button('OK').click();

  await enquiry.open('NEW', 5002);
  await button('Contact').click();
  await expect(amount).toHaveValue('');
});

test('one spinner stands for both records while they load', async ({ page, marketplace, app }) => {
  marketplace.hold('ENQUIRY_HEADER_DETAILS');
  marketplace.hold('GET_ENQUIRY_DETAILS_NEW');
  await app.navigate('EnquiryDetailPage', { enquiryId: 5001 });
  await expect.poll(() => marketplace.requests('GET_ENQUIRY_DETAILS_NEW')).toHaveLength(1);
  await expect(page.getByTestId('screen-EnquiryDetailPage').getByRole('progressbar')).toHaveCount(1);
});

for (const [fate, reply] of [
  ['comes', {}],
  ['is lost', { drop: 'reply' }],
] as const) {
  test(`a reply that ${fate} after Back updates the inbox and opens nothing`, async ({
    page,
    marketplace,
    app,
    phone,
  }) => {
    const { button, row, ...enquiry } = enquiryPageOf(page);
    await enquiry.open('NEW', 5001);
    await enquiry.write('Hello');
    const release = marketplace.hold('NEED_APPLY', reply);
    await button('Send Message').click();
    await phone.back();
    await enquiry.open('NEW', 5002);
    release();

    await expect(row('NEW', 5001)).toHaveCount(0);
    expect((await app.stack()).slice(1)).toEqual(['EnquiryDetailPage']);
    await expect(page.getByRole('heading', { name: 'Aditya Nair' })).toBeVisible();
    await button('Back').click();
    await expect(enquiry.coins(400)).toBeVisible();
  });
}

test('a response whose reply is lost cannot be sent a second time', async ({ page, marketplace }) => {
  const { button, text, open, write } = enquiryPageOf(page);
  await open('NEW', 5001);
  await write('Hello');
  await marketplace.next('NEED_APPLY', { drop: 'reply' });
  await button('Send Message').click();
  await expect(text('You: Hello')).toBeVisible();
  await expect(button('Send Message')).toBeHidden();
});

test('words stay though a second phone has contacted the student, who is not paid for again', async ({
  page,
  marketplace,
  phone,
}) => {
  const { button, text, open, write, message } = enquiryPageOf(page);
  await open('NEW', 5001);
  await write('Half a sentence');
  await marketplace.door('PATCH /dev/enquiries/5001', { status: 'CONTACTED' });
  await phone.push({ title: 'News' });
  await expect(button('WhatsApp')).toBeVisible();
  await message.press('!');
  await expect(message).toHaveValue('Half a sentence!');
  await button('Send Message').click();
  await expect(text(/^You have already contacted this student/)).toBeVisible();
  await expect(message).toHaveValue('Half a sentence!');
  expect(await marketplace.requests('NEED_APPLY')).toEqual([]);
});

test('a plain contact goes on only once the server has agreed', async ({ page, marketplace, app }) => {
  const { button, text, ...enquiry } = enquiryPageOf(page);
  await enquiry.open('NEW', 5006);
  await marketplace.patchAccount('tutor', { isAccountDeactivated: true });
  await button('Contact').click();
  await expect(text(/^Your account has been deactivated/)).toBeVisible();
  expect((await app.stack()).at(-1)).toBe('EnquiryDetailPage');

  await button('OK').click();
  await marketplace.patchAccount('tutor', { isAccountDeactivated: false });
  await button('Contact').click();
  await expect(text('No Message yet')).toBeVisible();
  await expect(text(/^Your account has been deactivated/)).toBeHidden();
  await expect(text(SENT)).toBeHidden();
  expect(await marketplace.requests(MOVE)).toHaveLength(2);
  await button('Back').click();
  await expect(enquiry.coins(390)).toBeVisible();
});

test('a bid costs nothing yet, and the page shows it', async ({ page, marketplace, app }) => {
  const { button, text, write } = enquiryPageOf(page);
  await app.navigate('EnquiryDetailPage', { enquiryId: 5011 });
  await write('Hello', 'Contact Later');
  await page.getByRole('slider').fill('9');
  await page.getByRole('checkbox', { name: /^Share my phone number/ }).click();
  await button('Send Message (If available later)').click();
  await expect(text('9 coins will be deducted only if the message is sent.')).toBeVisible();
  await button('Ok,got it!').click();

  await expect(text('Your Price: 9 Coins')).toBeVisible();
  const [request] = await marketplace.requests('NEED_APPLY');
  expect(request?.body).toMatchObject({
    isContactLater: true,
    bidCoins: '9',
    sharePhoneNumbers: false,
    chargeType: 'NOT_ENOUGH_INFO',
    rate: '',
  });
  expect((await marketplace.account('tutor')).coins).toBe(420);
});

test('where no message is needed, "Contact Now!" contacts at once and only "Contact Later" asks for one', async ({
  page,
  marketplace,
  app,
  phone,
}) => {
  const { button, text } = enquiryPageOf(page);
  const world = marketplace.state();
  ownEnquiry(world, world.accounts.named('tutor'), 5011).isInbound = true;
  await app.navigate('EnquiryDetailPage', { enquiryId: 5011 });
  await button('Contact Later').click();
  await expect(button('Send Message (If available later)')).toBeVisible();
  expect(await marketplace.requests(MOVE)).toEqual([]);

  await phone.back();
  await expect.poll(app.stack).not.toContain('EnquiryDetailPage');
  await app.navigate('EnquiryDetailPage', { enquiryId: 5011 });
  await button('Contact Now!').click();
  await expect(text('No Message yet')).toBeVisible();
  expect(await marketplace.requests(MOVE)).toHaveLength(1);
});

test('a job takes a message without a quote, from the bottom bar too', async ({ page, marketplace, app }) => {
  const { button, text, message } = enquiryPageOf(page);
  await page.setViewportSize({ width: 320, height: 560 });
  await app.navigate('EnquiryDetailPage', { enquiryId: 5020 });
  await button('View on Map').scrollIntoViewIfNeeded();
  await page.getByRole('toolbar', { name: 'Next step' }).getByRole('button', { name: 'Contact' }).click();
  await message.fill('I am interested.');
  await button('Send Message').click();
  await expect(text(SENT)).toBeVisible();
  expect((await marketplace.requests('NEED_APPLY'))[0]?.body).not.toHaveProperty('chargeType');
});

test('the next step follows what was done on a marketplace page', async ({ page, marketplace }) => {
  const { button, open } = enquiryPageOf(page);
  await marketplace.patchAccount('tutor', { isEmailVerified: false });
  await open('NEW', 5001);
  const opening = page.context().waitForEvent('page');
  await button('Verify Email').click();
  const web = await opening;
  await web.getByRole('button', { name: 'Verify my email address' }).click();
  await expect(web.getByRole('status')).toBeVisible();
  await web.close();
  await expect(button('Contact')).toBeVisible();
});

test('a failed load can be tried again, and nonsense draws nothing wrong', async ({
  page,
  marketplace,
  app,
}) => {
  const { button } = enquiryPageOf(page);
  // The app also tries again by itself, and would take the answer and the button before the press.
  await marketplace.next('ENQUIRY_HEADER_DETAILS', { drop: true });
  const answerHeader = marketplace.hold('ENQUIRY_HEADER_DETAILS', {
    body: { data: { name: {}, tag: 7, phoneNumber: [], classLocPref: 'ONLINE', incoming_message: null } },
    times: 99,
  });
  await marketplace.next('GET_ENQUIRY_DETAILS_NEW', { body: { data: null }, times: 99 });
  await app.navigate('EnquiryDetailPage', { enquiryId: 5001 });
  await expect(page.getByText(/^Unable to reach Brivolo/)).toBeVisible();
  await button('Try again').click();
  answerHeader();
  await expect(page.getByText(/^Oops! Something went wrong/)).toBeVisible();

  const data = {
    buttonType: 'REVIEW',
    enquiryCreated: 'soon',
    attributes: [null, { name: 'Board', value: 'CBSE' }, { value: [{}, 3] }],
    availability: {},
    budget: { budgetRangeMin: 100 },
    coins: true,
    coinsCount: 'many',
    showMapView: true,
    seekerLocation: { latitude: 'north' },
  };
  await marketplace.clearNext();
  const answerDetails = marketplace.hold('GET_ENQUIRY_DETAILS_NEW', { body: { data }, times: 99 });
  await button('Try again').click();
  answerDetails();
  const screen = page.getByTestId('screen-EnquiryDetailPage');
  await expect(screen).toContainText('Wait upto 60 mins');
  await expect(screen).not.toContainText(/undefined|NaN|null|object|Invalid/);
});

test('on a small phone the buttons stay in sight, and a refused field comes into view', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  const { button, text, ...enquiry } = enquiryPageOf(page);
  await enquiry.open('NEW', 5001);
  await enquiry.write('');
  await page.getByRole('heading').first().scrollIntoViewIfNeeded();
  await expect(button('Send Message')).toBeInViewport({ ratio: 1 });

  await button('Send Message').click();
  await expect(text('Please enter valid message')).toBeInViewport({ ratio: 1 });
  await expect(enquiry.message).toBeFocused();
});
