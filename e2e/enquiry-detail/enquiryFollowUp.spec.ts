import { enquiriesOf } from '../../marketplace/tables';
import { enquiryPageOf } from '../harness/enquiryPage';
import { expect, test } from '../walk';

const ARCHIVED = 'Enquiry is successfully moved to Archived Enquiries';
const REFUSAL = { body: { success: false, message: 'Not just now.' } };

test.beforeEach(({ signedInAs }) => signedInAs('tutor'));

test('an enquiry leaves the lists only when it is really archived, and can return', async ({
  page,
  marketplace,
  app,
}) => {
  const { button, link, text, row, ...enquiry } = enquiryPageOf(page);
  await enquiry.open('NEW', 5001);
  await link('Archive this Enquiry').click();
  await marketplace.next('PROVIDER_NOT_INTERESTED', REFUSAL);
  await button('Yes').click();
  await expect(text('Not just now.')).toBeVisible();
  await expect(row('NEW', 5001)).toHaveCount(1);

  await button('Yes').click();
  await expect(text(ARCHIVED)).toBeVisible();
  await expect(row('NEW', 5001)).toHaveCount(0);
  expect(await app.stack()).toHaveLength(1);

  await app.navigate('EnquiryDetailPage', { enquiryId: 5001, isArchived: true });
  await expect(text('This enquiry has been closed.')).toBeVisible();
  await enquiry.choose('Unarchive');
  await expect.poll(app.stack).toHaveLength(1);
  await enquiry.showList('NEW');
  await expect(row('NEW', 5001)).toBeVisible();
});

test('a closed enquiry is archived from its footer', async ({ page, marketplace, app }) => {
  const { link, text } = enquiryPageOf(page);
  await app.navigate('EnquiryDetailPage', { enquiryId: 5046 });
  await link('here.').click();
  await expect(text('Enquiry is moved to archive list')).toBeVisible();
  expect(await app.stack()).toHaveLength(1);
  const [request] = await marketplace.requests('PROVIDER_NOT_INTERESTED');
  expect(request?.body).toEqual({ enquiryId: 5046, reason: 'NEED_CLOSED' });
});

test('a star reaches the Starred list', async ({ page }) => {
  const { button, row, ...enquiry } = enquiryPageOf(page);
  await enquiry.open('NEW', 5001);
  await button('Star').click();
  await expect(button('Remove star')).toBeVisible();
  await button('Back').click();
  await enquiry.showList('STARRED');
  await expect(row('STARRED', 5001)).toBeVisible();
});

test('a report keeps its description until the server has taken it', async ({
  page,
  marketplace,
  app,
  phone,
}) => {
  const { button, link, text, row, open } = enquiryPageOf(page);
  await open('NEW', 5001);
  await link('Report an Issue').click();
  await page.getByRole('radio', { name: /^Phone number is incorrect/ }).click();
  const advice = text('Try the following method to reach out to the student');
  await expect(advice).toBeVisible();
  const reporting = await app.stack();
  // The same for another student leads back to that one's report.
  await phone.pressNotification({ destination: 'ENQUIRY_DETAILS', id: 5002 });
  await link('Report an Issue').last().click();
  await page.getByRole('radio', { name: /^Phone number is incorrect/ }).click();
  await expect(advice).toBeVisible();
  await button('OK').click();
  await expect.poll(app.stack).toEqual([...reporting, 'TransactionEnquiryPage', 'ReportInaccuratePage']);
  await phone.back();
  await phone.back();
  await button('OK').click();

  await page.getByRole('radio', { name: 'Something else' }).click();
  await phone.back();
  await page.getByRole('radio', { name: 'Location is incorrect' }).click();
  await button('Submit').click();
  await expect(text('Please enter valid reason')).toBeVisible();
  await page.getByPlaceholder('Describe the problem').fill('She lives in Mysore.');
  await marketplace.next('REPORT_INACCURATE', REFUSAL);
  await button('Submit').click();
  await expect(text('Not just now.')).toBeVisible();

  await marketplace.next('REPORT_INACCURATE', { drop: 'reply' });
  await button('Submit').click();
  await button('Ok, got it').click();
  await expect(row('NEW', 5001)).toHaveCount(0);
  expect(await app.stack()).toHaveLength(1);
  const report = (await marketplace.requests('REPORT_INACCURATE')).at(-1);
  expect(report?.body).toEqual({ enquiryId: 5001, reason: 'WRONG_LOCATION', issue: 'She lives in Mysore.' });
});

test('after seven days it is too late to report', async ({ page, marketplace, app }) => {
  const { text, choose } = enquiryPageOf(page);
  await marketplace.door('PATCH /dev/enquiries/5003/terms', { contactedAt: 0 });
  await app.navigate('ContactedMessageBoxPage', { enquiryItem: { enqId: 5003 } });
  await choose('Report an Issue');
  await expect(text(/only within 7 days/)).toBeVisible();
});

test('a masked number is waited for, and only a real number is dialled', async ({
  page,
  marketplace,
  app,
  phone,
}) => {
  const { button, link, text } = enquiryPageOf(page);
  const dialled = async () =>
    (await phone.log()).filter(({ action }) => action === 'dialled').map(({ subject }) => subject);
  await app.navigate('ContactedMessageBoxPage', { enquiryId: 5014 });
  await button('Call').click();
  await button('Done').click();
  await button('WhatsApp').click();
  await expect(text(/does not want to receive WhatsApp message/)).toBeVisible();

  await app.navigate('ContactedMessageBoxPage', { enquiryId: 5010 });
  await expect(page.getByRole('heading', { name: 'Varun Chopra' })).toBeVisible();
  const release = marketplace.hold('EXOTEL_GET_NUMBER', REFUSAL);
  await button('Call').click();
  await expect(page.getByRole('dialog').getByRole('progressbar')).toBeVisible();
  await expect(text(/^Error displaying number/)).toBeHidden();
  release();
  await link('Try again').click();
  await button('Call this number').click();
  await expect.poll(dialled).toEqual([expect.stringMatching(/^080471\d{5}$/)]);
});

test('a course fee, less a discount, reaches the chat', async ({ page, marketplace, app, phone }) => {
  const { button, link, text } = enquiryPageOf(page);
  const discount = page.getByPlaceholder('Enter Discount');
  const open = async () => {
    await button('Request payment').click();
    await button('Course Fee').click();
    await discount.pressSequentially('-2000');
  };
  await app.navigate('ContactedMessageBoxPage', { enquiryId: 5012 });
  await open();
  await button('Send Course Fee Link').click();
  await expect(text('please reduce the discount')).toBeVisible();
  await page.getByRole('radio', { name: /^24 Classes/ }).click();
  await expect(text('₹8,800')).toBeVisible();

  await marketplace.next('SEND_PROPOSAL', { body: { status: false, message: 'Not just now.' } });
  await button('Send Course Fee Link').click();
  await expect(text('Not just now.')).toBeVisible();
  await marketplace.next('SEND_PROPOSAL', { drop: 'reply', status: 504 });
  await button('Send Course Fee Link').click();
  await expect(text(/^Oops!/)).toBeVisible();
  await phone.back();
  await open();
  await page.getByRole('radio', { name: /^24 Classes/ }).click();
  await button('Send Course Fee Link').click();
  await marketplace.next('SEND_PROPOSAL', { drop: true });
  await button('YES').click();
  await expect(text(/^Unable to reach Brivolo/)).toBeVisible();
  await button('Send Course Fee Link').click();
  await button('YES').click();
  await expect(text('Proposal sent.')).toBeVisible();
  const requests = await marketplace.requests('SEND_PROPOSAL');
  expect(requests.map(({ query }) => query)).toMatchObject([
    {},
    {},
    {},
    { discount: '2000', rate: '10800', pricingId: '33' },
  ]);

  await link('Reply').click();
  // Also the one whose answer was lost: whoever answers YES wants a second.
  await expect(page.getByTestId('message').filter({ hasText: /8,?800/ })).toHaveCount(2);
});

test('a converted enquiry becomes a student with the agreed fee', async ({
  page,
  marketplace,
  app,
  phone,
}) => {
  const { button, text, row, ...enquiry } = enquiryPageOf(page);
  await enquiry.open('CONTACTED', 5010);
  await enquiry.choose('Convert to Student');
  await button('Convert').click();
  await expect(text('Please add number of classes')).toBeVisible();
  await page.getByRole('combobox', { name: 'How are you charging?' }).selectOption({ label: 'Course' });
  await page.getByRole('textbox', { name: 'Total Hours' }).fill('20');
  await page.getByRole('textbox', { name: 'Course Fee' }).fill('12,500');
  await marketplace.next('MARK_HIRED_WITH_PAYMENT', REFUSAL);
  await button('Convert').click();
  await expect(text('Unable to mark student hired')).toBeVisible();
  await button('Convert').click();

  await expect.poll(async () => (await app.stack()).slice(1)).toEqual(['LiveStudentView']);
  const conversion = (await marketplace.requests('MARK_HIRED_WITH_PAYMENT')).at(-1);
  expect(conversion?.body).toEqual({
    enquiryId: 5010,
    amount: 12_500,
    pricingType: 'Course',
    duration: 20,
    location: 'STUDENT_HOME',
  });
  await phone.back();
  await expect(row('CONTACTED', 5010)).toHaveCount(0);
});

test('a job whose conversion got no answer is converted once, though its page was covered by then', async ({
  page,
  marketplace,
  app,
  phone,
}) => {
  const { button, text } = enquiryPageOf(page);
  const world = marketplace.state();
  const job = enquiriesOf(world, world.accounts.named('tutor')).find(({ isJob }) => isJob);
  await marketplace.door(`PATCH /dev/enquiries/${job?.enqId}`, { status: 'CONTACTED' });
  await app.navigate('EnquiryConvertedOrNotPage', { enquiryItem: { enqId: job?.enqId, enquiryType: 'JOB' } });
  const release = marketplace.hold('CONTACTED_YES', { drop: 'reply' });
  await button('Convert').click();
  await expect.poll(() => marketplace.requests('CONTACTED_YES')).toHaveLength(1);
  await phone.pressNotification({ destination: 'RankingsPage' });
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('RankingsPage');
  release();
  await expect(text('This enquiry has been moved to hired list')).toBeVisible();
  expect((await app.stack()).slice(1)).toEqual(['RankingsPage']);
  expect(await marketplace.requests('CONTACTED_YES')).toHaveLength(1);
});

test('"not converted" archives with a reason, unless the provider is still following up', async ({
  page,
  marketplace,
  app,
}) => {
  const { button, text, row } = enquiryPageOf(page);
  await expect(row('ALL', 5003)).toBeVisible();
  await app.navigate('EnquiryNotConvertedPage', { enquiryId: 5003 });
  await button('Archive').click();
  await expect(text('Please select your reason.')).toBeVisible();
  await page.getByRole('radio', { name: /still following up/ }).click();
  await button('Submit').click();
  await expect(row('ALL', 5003)).toBeVisible();
  expect(await marketplace.requests('PROVIDER_NOT_INTERESTED')).toEqual([]);

  await app.navigate('EnquiryNotConvertedPage', { enquiryId: 5003 });
  await page.getByRole('radio', { name: 'Student location is far' }).click();
  await marketplace.next('PROVIDER_NOT_INTERESTED', REFUSAL);
  await button('Archive').click();
  await expect(text('Not just now.')).toBeVisible();
  await button('Archive').click();
  await expect(text(ARCHIVED)).toBeVisible();
  await expect(row('ALL', 5001)).toBeVisible();
  await expect(row('ALL', 5003)).toHaveCount(0);
});
