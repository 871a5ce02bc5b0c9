import type { Doors } from '../harness/doors';
import { confirmCrop, pickWith, sampleFile, samplePhoto } from '../harness/files';
import { loginOf } from '../harness/login';
import { stepsOf, storedProfile } from '../harness/steps';
import { expect, PASSWORD, test } from '../walk';

const EMAIL = 'asha+maths@example.com';
const MOBILE = '9123456780';
const SUMMARY = `C++ & C# tutor #1?\n${'I teach with care and patience. '.repeat(4)}`;
const NO_ANSWER = /^Unable to reach Brivolo/;

const codeOf = async (marketplace: Doors, channel: 'phone' | 'email', name = EMAIL) =>
  (await marketplace.codes(name))[channel] ?? '';

test.use({ viewport: { width: 320, height: 568 } });

test('a tutor signs up through refusals, lost requests and restarts, and gets enquiries', async ({
  page,
  app,
  phone,
  marketplace,
}) => {
  test.slow();
  const { button, link, field, box, group, heading, combo, text, select, suggest } = stepsOf(
    page,
    marketplace,
  );
  async function restartAt(route: string) {
    await page.getByTestId(`screen-${route}`).waitFor();
    await page.reload();
    await expect.poll(app.stack).toEqual([route]);
  }

  await page.goto('/');
  await button('SIGN UP').click();
  await field('Full Name').waitFor();
  await field('Full Name').fill('As');
  await combo('Category').fill('Falconry');
  await expect(text(/^Nothing found/)).toBeVisible();
  await combo('Category').fill('C++ Language');
  await button('Create Profile').click();
  await expect(page.getByRole('alert')).toHaveText([
    'Please enter your Full Name',
    'Please enter your email',
    'Please enter a valid phone number',
    'Please enter your category',
    'Please enter your locality',
  ]);
  await expect(field('Full Name')).toBeFocused();
  await field('Full Name').fill('Asha\u00a0D’Souza ');
  await expect(text('Please enter your Full Name'), 'an error goes when its field is edited').toBeHidden();
  await field('Email').fill('tutor@brivolo.example');
  await field('Mobile Number').fill('9876500001');
  await suggest('Category', 'C++', 'C++ Language');
  await suggest('Pincode', 'Powai', /Powai/);
  await button('Create Profile').click();
  await expect(text('This email address is already in use.')).toBeVisible();
  await expect(text('This number is already in use.')).toBeVisible();
  await button('OK').click();
  await field('Email').fill(`${EMAIL} `);
  await field('Mobile Number').fill('');
  await field('Mobile Number').pressSequentially(`91 ${MOBILE}`);
  await expect(field('Mobile Number'), 'no digit is lost in silence').toHaveValue(`91 ${MOBILE}`);
  await marketplace.next('REGISTER_USER', { drop: 'reply' });
  await button('Create Profile').click();
  await expect(text(NO_ANSWER)).toBeVisible();
  await button('Create Profile').click();

  await restartAt('VerifyPhone');
  await field('OTP').waitFor();
  await field('OTP').fill('00000');
  await button('Verify').click();
  await expect(text('Please enter valid OTP')).toBeVisible();
  await field('OTP').fill('000000');
  await button('Verify').click();
  await expect(text('Invalid OTP')).toBeVisible();
  await expect(button('Resend OTP')).toBeVisible();
  const code = await codeOf(marketplace, 'phone');
  await field('OTP').fill(`${code.slice(0, 3)} ${code.slice(3)} `);
  await button('Verify').click();

  await restartAt('VerifyEmailOtp');
  await field('OTP').waitFor();
  await field('OTP').fill(await codeOf(marketplace, 'email'));
  await button('Verify').click();
  await link('English').waitFor();
  expect(await marketplace.requests('RESEND_OTP')).toEqual([]);

  await marketplace.next('ENROLLMENT_TOPIC_DETAILS', { drop: true });
  await restartAt('MainEnrollmentPage');
  await expect(link('Logout')).toBeVisible();
  await button('Try again').click();
  await link('English').waitFor();
  await button('Save').click();
  await expect(text('Please enter the price you charge.')).toBeInViewport();
  await field('Enter Price').fill('450.50');
  await button('Save').click();
  await expect(text('Add languages that you speak*')).toBeInViewport();
  await link('English').click();
  await button('Proficient').waitFor();
  await button('Proficient').click();
  await suggest('Language 2', 'Mal', 'Malayalam');
  await button('Mother Tongue (Native)').click();
  await combo('Language 2').fill('Mala');
  await button('Save').click();
  await expect(
    group('Add languages that you speak'),
    'a language that was typed over is no longer chosen',
  ).toHaveAttribute('aria-invalid', 'true');
  await suggest('Language 2', 'Mal', 'Malayalam');
  await button('Mother Tongue (Native)').click();
  await select('Degree', 'Diploma');
  await field('Enter School/University Name').fill('Smith & Sons');
  await select('Completed or pursuing', 'Pursuing');
  await box('I can teach at My Home').click();
  await expect(text('Typically tutors charge ₹ 350 - ₹ 700 per hour for C++ Language')).toBeVisible();
  await select('Up to which level do you teach?', 'Advanced');
  await select('What is your total experience(in years)?', '4');
  await button('Save').click();
  await expect(group('What do you prepare learners for?')).toHaveAttribute('aria-invalid', 'true');
  await expect(text('What do you prepare learners for?*')).toBeInViewport();
  await box('Work & interviews').click();
  await marketplace.next('SAVE_ENROLL_DETAILS', { drop: 'reply' });
  await button('Save').click();
  await expect(text(NO_ANSWER)).toBeVisible();
  await button('Save').click();

  await restartAt('SummaryPage');
  expect((await marketplace.requests('SAVE_ENROLL_DETAILS')).at(-1)?.query.price).toBe('450');
  const summary = field('What is your background & experience?');
  await summary.waitFor();
  await summary.fill("don't ".repeat(12));
  await expect(text('24 of minimum 25 words')).toBeVisible();
  await expect(button('Continue')).toBeDisabled();
  await summary.fill(SUMMARY);
  await marketplace.next('SAVE_DESCRIPTION', { drop: true });
  await button('Continue').click();
  await expect(text(NO_ANSWER)).toBeVisible();
  await button('Continue').click();

  await restartAt('UploadPhotoEnrollPage');
  await phone.set({ cameraAllowed: false });
  await button('Add Profile Picture').waitFor();
  await button('Add Profile Picture').click();
  await button('Take Photo').waitFor();
  await button('Take Photo').click();
  await expect(text(/^Please open the phone.s settings and let Brivolo use your camera/)).toBeVisible();
  await button('Add Profile Picture').click();
  await pickWith(button('Select from Library'), samplePhoto());
  await confirmCrop(page);
  const refusePhoto = marketplace.hold('UPLOAD_PHOTO', { status: 500 });
  await button('Save').click();
  await button('Change').click();
  refusePhoto();
  await expect(text('Unable to set the Profile Photo')).toBeVisible();
  await expect(button('Take Photo'), 'what is shown stays what was sent').toBeHidden();
  await button('Save').click();
  const parts = async () => (await marketplace.requests('UPLOAD_PHOTO')).map(({ files }) => files[0]?.field);
  await expect.poll(parts).toEqual(['originalImage', 'originalImage', 'croppedImage']);

  await restartAt('IdentityUploadPage');
  await expect(heading('Identity Document')).toBeVisible();
  await expect(button('Continue')).toBeDisabled();
  await box(/^I allow Brivolo/).click();
  await button('Continue').click();
  await expect(text('Please select an identity type')).toBeInViewport();
  await button('Identity type').click();
  await button('Pan Card').click();
  await field('ID Number').fill('abcde1234');
  await button('Continue').click();
  await expect(text('Please enter a valid ID number')).toBeVisible();
  await field('ID Number').fill('abcde1234f');
  await pickWith(link('Browse'), sampleFile('notes.txt'));
  await button('Continue').click();
  await expect(text(/^Please upload a JPG/)).toBeVisible();
  await pickWith(link('Browse'), sampleFile('pan #1.pdf', 'application/pdf'));
  const loseDocument = marketplace.hold('UPLOAD_ID_DOCUMENT', { drop: true });
  await button('Continue').click();
  let choices = 0;
  page.on('filechooser', () => choices++);
  await link('Browse').click({ force: true });
  await field('ID Number').pressSequentially('9');
  await expect(field('ID Number')).toHaveValue('abcde1234f');
  loseDocument();
  await expect(text('Oops! Something went wrong. Please try again.')).toBeVisible();
  expect(choices, 'what is shown stays what was sent').toBe(0);
  await marketplace.patchAccount(EMAIL, { toShowNewDashboard2: true });
  await button('Continue').click();

  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
  await expect(page.getByRole('tab', { name: /^Follow-up/ })).toBeVisible();
  await expect(page.getByText('C++ Language').first()).toBeVisible();
  await marketplace.patchAccount(EMAIL, { nextStep: 'VERIFY_EMAIL', isEmailVerified: false });
  await page.reload();
  await expect(button('OTP Sent'), 'long after sign-up, the app asks for the code').toBeVisible();
  expect(storedProfile(marketplace, EMAIL)).toMatchObject({
    languages: [
      { name: 'English', proficiency: 'PROFICIENT' },
      { name: 'Malayalam', proficiency: 'MOTHER_TONGUE' },
    ],
    degree: { university: 'Smith & Sons', yearofComplete: null },
    categories: [{ answers: { goals: 'Work & interviews', distanceToTravel: '5', price: '450' } }],
    summary: SUMMARY,
    photo: { status: 'IN_REVIEW' },
    identity: { idType: 'PAN', idNumber: 'abcde1234f' },
  });
});

test('an institute abroad signs up by missed call and answers for each further category', async ({
  page,
  app,
  phone,
  marketplace,
}) => {
  test.slow();
  const { button, link, field, box, heading, combo, text, select, suggest } = stepsOf(page, marketplace);
  const street = 'Enter your street or location name';
  await app.navigate('SignUp');
  await page.getByRole('radio', { name: 'I run an Institute' }).click();
  await field('Institute Name').fill('Lotus Academy');
  await field('Contact Person').fill('Asha Menon');
  await field('Email').fill(EMAIL);
  await select('Country code', 'United Kingdom(+44)');
  await field('Mobile Number').fill('07700 900123');
  await suggest('Category', 'Class 10', /^Class 10 Tuition/);
  await combo('Category').fill('Chess');
  await button('Create Profile').click();
  await expect(combo('Category')).toBeFocused();
  await suggest('Category', 'Class 10', /^Class 10 Tuition/);
  await button('Create Profile').click();
  await expect(text('Please enter your street or location name.')).toBeVisible();
  await suggest(street, 'Baker', /Baker Street/);
  await expect(text('Selected Location')).toBeVisible();
  // The field comes back without the pick, which must not count in silence.
  await select('Country code', 'India(+91)');
  await select('Country code', 'United Kingdom(+44)');
  await button('Create Profile').click();
  await expect(text('Please enter your street or location name.')).toBeVisible();
  await suggest(street, 'Baker', /Baker Street/);
  await expect(text('Selected Location')).toBeVisible();
  await combo(street).press('End');
  await combo(street).pressSequentially(', Flat 5');
  await button('Create Profile').click();

  await expect(page.getByRole('timer')).toBeVisible();
  await marketplace.door('POST /dev/missed-calls', { from: '7700900123' });
  await expect(heading('Verify Your Email Address to Continue')).toBeVisible();
  await field('OTP').fill(await codeOf(marketplace, 'email'));
  const sendCountry = marketplace.hold('GET_INTERNATIONAL_TUTOR');
  await button('Verify').click();

  await button('Save').click();
  await expect(field('Address Line 1')).toBeFocused();
  await expect(field('Address Line 1')).toBeInViewport({ ratio: 1 });
  await box('I can teach Live Online using Zoom.').click();
  await link('View all options').click();
  await box('GCSE (United Kingdom)').click();
  await button('Save').click();
  await expect(field('Address Line 1')).toBeFocused();
  await field('Address Line 1').fill('#12, 3rd Cross');
  await button('Save').click();
  sendCountry();
  await button("I'll do it later").click();
  expect((await marketplace.requests('SAVE_ENROLL_DETAILS')).map(({ query }) => query.countryId)).toEqual([
    '223',
  ]);

  const summary = field('What is your background & experience?');
  await summary.fill(SUMMARY);
  await button('Step 1, add your photo').click();
  await button('Add Profile Picture').waitFor();
  await phone.back();
  await expect(summary).toHaveValue(SUMMARY);
  await button('Continue').click();

  const search = field('Enter a category or select from the list below');
  await box('Science in Class 10 Tuition').click();
  await expect(box('Science in Class 10 Tuition')).toBeHidden();
  const sendOlderList = marketplace.hold('SEARCH_TOPIC_TO_ADD');
  await search.fill('Yo');
  await expect.poll(() => marketplace.requests('SEARCH_TOPIC_TO_ADD')).toHaveLength(1);
  await search.fill('C++');
  await box('C++ Language').click();
  await Promise.all([page.waitForResponse(/q=Yo&/), sendOlderList()]);
  await button('Remove Science in Class 10 Tuition').click();
  await expect(box('C++ Language')).toBeChecked();
  await search.fill('Guitar');
  await box('Guitar').click();
  expect(storedProfile(marketplace, EMAIL)).toMatchObject({ photo: null });
  await button('Step 1, add your photo').click();
  await button('Add Profile Picture').click();
  await pickWith(button('Select from Library'), samplePhoto());
  await confirmCrop(page);
  await button('Save').click();
  await expect(page.getByRole('img', { name: 'Step 1, done' })).toBeVisible();
  await button('Continue').click();

  await expect(heading('Complete Category details for C++ Language')).toBeVisible();
  await box('I can teach Live Online using Zoom.').click();
  await select('Up to which level do you teach?', 'Beginner');
  await marketplace.next('SAVE_TOPIC_DETAIL_ON_EACH_STEP', { body: { success: false, message: 'Not now.' } });
  await button('Save').click();
  await expect(text('Not now.')).toBeVisible();
  await button('Save').click();
  await expect(heading('Complete Category details for Guitar')).toBeVisible();
  await page.reload();
  await expect(heading('Complete Category details for Guitar')).toBeVisible();
  await box("I can teach at the Student's Home").click();
  await combo('Up to which level do you teach?').selectOption('Intermediate');
  await button('Save').click();

  await expect.poll(app.stack).toEqual(['Dashboard']);
  expect(storedProfile(marketplace, EMAIL)).toMatchObject({
    address: { address1: '#12, 3rd Cross' },
    photo: { status: 'IN_REVIEW' },
    categories: [
      { topicName: 'Class 10 Tuition', answers: { boards: 'GCSE' } },
      { topicName: 'C++ Language', answers: { level: 'Beginner' } },
      { topicName: 'Guitar', answers: { level: 'Intermediate', homeTutions: 'true' } },
    ],
  });
});

test('an added number gets one code, outlasts the missed-call window, and can be changed', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, link, field, text } = stepsOf(page, marketplace);
  await page.clock.install();
  await signedInAs('nophone');
  await field('Mobile Number').fill('0123456789');
  await button('Continue').click();
  await expect(field('Mobile Number')).toHaveAttribute('aria-invalid', 'true');
  await field('Mobile Number').fill('');
  await field('Mobile Number').pressSequentially(`${MOBILE.slice(0, 5)} ${MOBILE.slice(5)}`);
  await marketplace.next('RESEND_OTP', { body: { success: false, message: 'No SMS went out.' } });
  await button('Continue').click();

  await expect(text('No SMS went out.')).toBeVisible();
  await button('Resend OTP').click();
  await expect(button('OTP Sent')).toBeVisible();
  await page.clock.fastForward('00:31');
  await expect(button('Resend OTP')).toBeVisible();
  await page.clock.fastForward('04:29');
  await link('Please Try again »').scrollIntoViewIfNeeded();
  await link('Please Try again »').click();
  await expect(page.getByRole('timer')).toHaveText(/^0[45]:/);

  await marketplace.next('LOGOUT_USER', { drop: true });
  await link('Logout').click();
  await expect(text(NO_ANSWER)).toBeVisible();

  await button('Edit').click();
  await page.getByRole('dialog').getByRole('textbox').fill('9123456781');
  await button('Save').click();
  await button('Resend OTP').click();
  await expect(button('OTP Sent')).toBeVisible();
  await field('OTP').fill(await codeOf(marketplace, 'phone', 'nophone'));
  await button('Verify').click();
  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
  const [check] = await marketplace.requests('VERIFY_PHONE_WITH_OTP');
  expect(check?.query).toMatchObject({ mobileNo: '9123456781', fromSignup: 'false' });

  await marketplace.patchAccount('nophone', { nextStep: 'VERIFY_PHONE' });
  await page.reload();
  await field('OTP').fill('123456');
  await marketplace.next('VERIFY_PHONE_WITH_OTP', { body: { result: 'valid', nextStep: '' } });
  await button('Verify').click();
  await expect.poll(app.stack, 'without a next step, home is meant').toEqual(['DashboardNavigationDrawer']);
});

test('a code that was read in another app counts, though the phone closed the app and an answer was lost', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, field, text } = stepsOf(page, marketplace);
  await marketplace.patchAccount('newcomer', { nextStep: 'VERIFY_EMAIL', isEmailVerified: false });
  marketplace.hold('RESEND_OTP_EMAIL');
  await signedInAs('newcomer');
  await expect.poll(() => marketplace.requests('RESEND_OTP_EMAIL')).toHaveLength(1);
  await page.reload();
  const code = await codeOf(marketplace, 'email', 'newcomer');
  await field('OTP').fill(code);
  expect(await marketplace.requests('RESEND_OTP_EMAIL')).toHaveLength(1);
  await marketplace.next('VERIFY_EMAIL_WITH_OTP', { drop: 'reply' });
  await button('Verify').click();
  await expect(text(NO_ANSWER)).toBeVisible();
  await field('OTP').fill('000000');
  await button('Verify').click();
  await expect(text('Invalid OTP')).toBeVisible();
  await field('OTP').fill(code);
  await button('Verify').click();
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('MainEnrollmentPage');
});

test('a sign-up whose answer comes late leaves the phone to whoever is logging in', async ({
  page,
  app,
  phone,
  marketplace,
}) => {
  const { button, field, combo, suggest } = stepsOf(page, marketplace);
  await page.goto('/');
  await button('SIGN UP').click();
  await field('Full Name').fill('Asha Menon');
  await field('Email').fill(EMAIL);
  await field('Mobile Number').fill(MOBILE);
  await suggest('Category', 'Guit', 'Guitar');
  await suggest('Pincode', 'Powai', /Powai/);
  await expect(combo('Pincode')).toHaveValue(/Powai/);
  const answer = marketplace.hold('REGISTER_USER');
  await button('Create Profile').click();
  await expect.poll(() => marketplace.requests('REGISTER_USER')).toHaveLength(1);
  await phone.back();

  const login = loginOf(page);
  await login.open('Email', 'tutor@brivolo.example');
  const answered = page.waitForResponse(/registerApi\/save/);
  answer();
  await (await answered).finished();
  await login.submit(PASSWORD);
  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
  expect((await marketplace.requests('GET_USER_DETAILS')).length).toBeGreaterThan(0);
});

test('a step that was opened again goes back, and the last one is not repeated for a lost answer behind it', async ({
  page,
  app,
  marketplace,
  signedInAs,
}) => {
  const { button, link, field, text } = stepsOf(page, marketplace);
  await marketplace.patchAccount('tutor', { profileStatus: 'ENROLLMENT', nextStep: 'SUMMARY_ENROLL' });
  await signedInAs('tutor');
  await app.navigate('IdentityUploadPage', { fromDetailScreen: true });
  await link("I'll do it later").click();
  await expect.poll(app.stack).toEqual(['SummaryPage']);

  await field('What is your background & experience?').fill(SUMMARY);
  await marketplace.patchAccount('tutor', { profileStatus: 'ACTIVE', nextStep: 'DASHBOARD' });
  await marketplace.next('GET_USER_DETAILS', { drop: true, times: 2 });
  await button('Continue').click();
  await expect(text(NO_ANSWER)).toBeVisible();
  await button('Try again').click();
  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
  expect(await marketplace.requests('SAVE_DESCRIPTION')).toHaveLength(1);
});
