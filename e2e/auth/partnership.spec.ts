import { pickWith, sampleFile } from '../harness/files';
import { stepsOf, storedProfile } from '../harness/steps';
import { expect, test } from '../walk';

const HOME = 'DashboardNavigationDrawer';
const CONSENT = 'Become A Brivolo Partner';
const ON_THE_BOX = { position: { x: 12, y: 12 } };

test('a new tutor becomes a partner through lost requests and double presses', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  test.slow();
  const { button, link, field, box, text, sendThroughTrouble, pageOpenedBy } = stepsOf(page, marketplace);
  storedProfile(marketplace, 'aspirant').photo = { url: '', status: 'REJECTED' };
  await signedInAs('aspirant');
  await button('Play testimonial 1').click();
  await expect.poll(app.stack).toEqual(['HowBrivoloPartnership', 'FullScreenVideoView']);
  await phone.back();
  await expect.poll(app.stack).toEqual(['HowBrivoloPartnership']);
  await marketplace.next('GET_ALL_SIGN_UP_INFO', { body: {} });
  await sendThroughTrouble(button('Continue'), 'START_ASSURED_SIGNUP');
  await expect(link('Logout')).toBeVisible();
  await button('Try again').click();
  await expect(button('Continue')).toBeDisabled();

  const site = await pageOpenedBy(button(/^Email Verification/));
  await site.getByRole('button', { name: 'Verify my email address' }).click();
  await site.getByRole('status').waitFor();
  await site.close();
  await expect(text('aspirant@brivolo.example')).toBeVisible();
  await button(/^Profile Photo\s*Rejected/).click();
  await page.getByTestId('screen-UploadPhotoEnrollPage').waitFor();
  await phone.back();
  await button(/^Identity Document/).click();
  await button('Identity type').click();
  await button('Pan Card').click();
  await field('ID Number').fill('abcde1234f');
  await pickWith(link('Browse'), sampleFile('pan.pdf', 'application/pdf'));
  await page.getByRole('checkbox').click(ON_THE_BOX);
  await button('Continue').click();
  await expect(text('Pan Card abcde1234f')).toBeVisible();

  await marketplace.next('FETCH_TUTOR_PARTNERSHIP_PERC', { body: {} });
  await sendThroughTrouble(button('Continue'), 'CONFIRM_TUTOR_PARTNERSHIP');
  await button('Try again').click();
  await expect(text('We have received your payment')).toBeVisible();
  await expect(text(/charges a 24% Transaction Fee/)).toBeVisible();
  await (await pageOpenedBy(link('Terms of Use'))).close();
  await expect(button(CONSENT), 'reading the terms is no consent').toBeDisabled();
  await box(/^I understand and agree/).click(ON_THE_BOX);
  await sendThroughTrouble(button(CONSENT), 'MIGRATE_TUTOR_PARTNERSHIP');
  await text('Welcome to Brivolo Partnership!').waitFor();
  await sendThroughTrouble(button('Continue'), 'JOIN_ASSURED_PARTNERSHIP');

  await button('Save Changes').click();
  await expect(text('Please select days')).toBeVisible();
  await button(/^Days/).click();
  await box('Monday').click();
  await button(/^Days/).click();
  await field(/^Maximum number/).fill('6');
  await button('Save Changes').click();
  await field(/^Maximum number/).fill('3');
  await expect(page.getByTestId('max-demos')).toHaveText('3');
  await marketplace.next('GET_USER_DETAILS', { drop: true });
  await sendThroughTrouble(button('Save Changes'), 'SAVE_AVAILABILITY');
  expect((await marketplace.requests('SAVE_AVAILABILITY')).map(({ body }) => body?.numberOfStudents)).toEqual(
    [3, 3],
  );

  await button('Book a Live Training Session').click();
  const booking = page.frameLocator('iframe[title="Book a training session"]');
  const slot = booking.getByRole('button', { name: 'Book tomorrow at 11 am' });
  await slot.waitFor();
  await link('Go back').click();
  await button('Book a Live Training Session').click();
  await slot.waitFor();
  await phone.back();
  await phone.back();
  await button('Book a Live Training Session').click();
  const elsewhere = 'https://elsewhere.example/register/providerDashboard';
  await slot.evaluate((element, href) => {
    element
      .closest('main')
      ?.appendChild(Object.assign(document.createElement('a'), { href }))
      .click();
  }, elsewhere);
  await expect.poll(phone.log).toContainEqual(expect.objectContaining({ subject: elsewhere }));
  await slot.click();

  await expect.poll(app.stack).toEqual([HOME]);
  expect(await marketplace.account('aspirant')).toMatchObject({
    tutorType: 'STANDARD',
    isTransactionTutor: true,
    profileStatus: 'ACTIVE',
    nextStep: 'DASHBOARD',
    demoSlots: [{ days: ['Monday'] }],
  });
});

test('a migration can be given up for the enquiry it began at, or be carried through', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, link, box, text } = stepsOf(page, marketplace);
  const file = { filename: 'id', type: 'image/png', content: Buffer.alloc(1) };
  storedProfile(marketplace, 'tutor').identity = { idType: 'DL', idNumber: '7', file, status: 'REJECTED' };
  await signedInAs('tutor');
  await app.navigate('EnquiryDetailPage', { enquiryId: 5033 });
  await button('Migrate to Tutor Partnership').click();
  await button('Continue').click();
  await button(/^Identity Document\s*Rejected/).click();
  await link("I'll do it later").click();
  await expect.poll(app.stack).toEqual([HOME, 'EnquiryDetailPage', 'AllSignUpInfo']);
  await phone.back();

  await button('Migrate to Tutor Partnership').click();
  await button('Continue').click();
  await text('Phone Verification').waitFor();
  await expect(link('Logout')).toBeHidden();
  await button('Continue').click();
  await expect(text('Migrate your account to Brivolo Partnership')).toBeVisible();
  await box(/^I understand and agree/).click(ON_THE_BOX);
  await expect(button(CONSENT)).toBeDisabled();
  await box(/^I understand that once/).click();
  const answer = marketplace.hold('MIGRATE_TUTOR_PARTNERSHIP');
  await button(CONSENT).click();
  await phone.pressNotification({ destination: 'RankingsPage' });
  await text('Your Ranking').waitFor();
  answer();
  await expect(page.getByText(CONSENT, { exact: true }), 'the page stays, covered').toHaveCount(1);
  await phone.back();
  await button(CONSENT).click();
  await text('Welcome to Brivolo Partnership!').waitFor();
  await button('Continue').click();
  await page.getByRole('switch').click();
  await button('Save Changes').click();
  await link('I will do this later').click();
  await expect.poll(app.stack).toEqual([HOME]);
  expect(await marketplace.requests('SAVE_AVAILABILITY')).toMatchObject([
    { body: { enableDemoAvailable: false } },
  ]);
  expect(await marketplace.requests('SKIP_TRAINING')).toEqual([]);
  await page.getByRole('tab', { name: 'Account' }).click();
  await expect(text('Tutor Partner')).toBeVisible();
  await app.navigate('TransactionEnquiryPage', { enquiryId: 5033 });
  await expect(button('Book a Live Training Session')).toBeVisible();
});

test('figures and links are offered only once the server has named them', async ({
  page,
  app,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, link, text, sendThroughTrouble } = stepsOf(page, marketplace);
  await marketplace.patchAccount('migrated', { coins: 311 });
  const sendMembership = marketplace.hold('MY_MEMBERSHIP_PAGE');
  await signedInAs('migrated');
  await expect(text(/charges a 26% Transaction Fee/)).toBeVisible();
  await expect(text(/^Coins Balance/)).toBeHidden();
  sendMembership();
  await expect(text('Coins Balance : 311')).toBeVisible();

  const sendLinks = marketplace.hold('GET_FREE_TRIAL_INFO');
  await signedInAs('freetrial');
  await expect(button('Copy the review link')).toBeDisabled();
  sendLinks();
  await button('Copy the review link').click();
  await expect.poll(async () => JSON.stringify(await phone.log())).toContain('Copied');
  await marketplace.patchAccount('freetrial', { toShowNewDashboard2: true });
  await sendThroughTrouble(link('Continue'), 'CONTINUE_FREE_TRIAL');
  await expect(page.getByRole('tab', { name: /^Follow-up/ })).toBeVisible();
  expect(await app.stack()).toEqual([HOME]);
});

test('the survey keeps the last score and the reason as typed, and comes once', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, link, field, text, sendThroughTrouble } = stepsOf(page, marketplace);
  const reason = 'C++ & C# #1, 100%';
  await signedInAs('survey');
  const answerFirstScore = marketplace.hold('MAKE_FEEDBACK_REVIEW');
  await button('3').dblclick();
  await button('7').click();
  await expect(text('Thanks! Can you tell us why you chose 7?')).toBeVisible();
  answerFirstScore();
  await button('Submit').click();
  await expect(text('Please share your feedback')).toBeVisible();
  await field('Share your feedback here').fill(reason);
  await expect(text('Thanks! Can you tell us why you chose 7?')).toBeVisible();
  await sendThroughTrouble(button('Submit'), 'REGISTER_FEEDBACK_REVIEW');
  await link('View Dashboard').click();
  await expect.poll(app.stack).toEqual([HOME]);
  await page.reload();
  await expect.poll(app.stack).toEqual([HOME]);
  expect(await marketplace.requests('MAKE_FEEDBACK_REVIEW')).toHaveLength(2);
  expect(await marketplace.account('survey')).toMatchObject({ surveyScore: 7, surveyReason: reason });
});
