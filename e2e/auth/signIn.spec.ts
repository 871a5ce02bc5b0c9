import { MINUTE } from '../../marketplace/world/clock';
import { loginOf } from '../harness/login';
import { dragFinger } from '../harness/taps';
import { expect, PASSWORD, test } from '../walk';

const HOME = 'DashboardNavigationDrawer';
const EMAIL = 'tutor@brivolo.example';
const WRONG = 'The password or OTP is wrong or has expired.';

test('the welcome slides follow mouse, finger and dots, and do not wrap around', async ({ page }) => {
  await page.goto('/');
  const current = page.getByRole('tab', { selected: true });
  await expect(current).toHaveAccessibleName('Slide 1 of 3');
  async function dragMouse(from: number, to: number) {
    await page.mouse.move(from, 300);
    await page.mouse.down();
    await page.mouse.move(to, 300, { steps: 4 });
    await page.mouse.up();
  }
  await dragMouse(60, 330);
  await dragMouse(330, 60);
  await expect(page.getByText('Respond to enquiries delivered to you')).toBeInViewport({ ratio: 1 });

  await dragFinger(page, [330, 300], [250, 300], [60, 300]);
  await expect(current).toHaveAccessibleName('Slide 3 of 3');
  await dragMouse(330, 60);
  await expect(current).toHaveAccessibleName('Slide 3 of 3');

  await page.getByRole('tab', { name: 'Slide 1 of 3' }).click();
  await expect(page.getByText('Connect with new Students')).toBeInViewport({ ratio: 1 });
});

for (const os of ['android', 'ios'] as const) {
  test(`a password signs in on ${os}, and a restart lands there again`, async ({
    app,
    page,
    phone,
    marketplace,
  }) => {
    const login = loginOf(page);
    await phone.os(os);
    await login.open('Email', EMAIL);
    await login.submit('not mine');
    await expect(page.getByText(WRONG)).toBeVisible();
    await expect(login.password).toHaveValue('not mine');

    await login.submit(PASSWORD);
    await expect.poll(app.stack).toEqual([HOME]);
    const request = (await marketplace.requests('LOGIN_URL')).at(-1);
    expect(request?.body).toEqual({ j_username: EMAIL, j_password: PASSWORD });
    expect(request?.headers).toMatchObject({ visitor: 'true', iosapp: String(os === 'ios') });
    await expect.poll(() => marketplace.door('GET /dev/devices?account=tutor')).toHaveLength(1);

    await page.reload();
    await expect.poll(app.stack).toEqual([HOME]);
  });
}

test('an SMS code expires, is sent again after the countdown, and may be pasted with a blank', async ({
  app,
  page,
  marketplace,
}) => {
  const login = loginOf(page);
  await page.clock.install();
  await login.open('Phone', '+91 98765 00001');
  await login.link('Get OTP').click();
  await expect(page.getByText('OTP sent successfully')).toBeVisible();
  await expect(login.password).toHaveAccessibleName('Enter password or OTP sent to above phone');
  await page.clock.fastForward(6000);
  await expect(page.getByText('OTP sent successfully')).toBeHidden();
  await expect(page.getByText(/^Resend OTP in [12]\ds$/)).toBeVisible();

  await marketplace.clock({ advance: 11 * MINUTE });
  await login.submit((await marketplace.codes('tutor')).phone);
  await expect(page.getByText(WRONG)).toBeVisible();
  await page.clock.fastForward(25_000);
  await expect(page.getByText(WRONG)).toBeVisible();

  await login.link('Resend OTP').click();
  await expect(page.getByText('OTP sent successfully')).toBeVisible();
  const code = (await marketplace.codes('tutor')).phone ?? '';
  await login.submit(`${code.slice(0, 3)} ${code.slice(3)} `);
  await expect.poll(app.stack).toEqual([HOME]);
  expect((await marketplace.requests('VERIFY_PHONE')).map(({ body }) => body)).toEqual([
    { mobile: '9876500001' },
  ]);
});

test('a number is verified in the picked country, and its code may come by messenger', async ({
  app,
  page,
  marketplace,
}) => {
  const login = loginOf(page);
  const pickCountry = (id: number) => ({ label: countries.find(({ value }) => value === id)?.label });
  const list = await page.request.get(`${marketplace.url}/locality/getCountryCodeListJSON`);
  const countries: { label: string; value: number }[] = (await list.json()).countryList;
  await login.open('Phone', '9876500002');
  await page.getByRole('combobox', { name: 'Country code' }).selectOption(pickCountry(224));
  await login.link('Get OTP').click();
  await expect(page.getByText('Sorry, this phone number is not verified')).toBeVisible();
  expect(await marketplace.requests('GENERATE_OTP')).toEqual([]);

  await marketplace.patchAccount('partner', { countryId: 222, mobileNumber: '501234567' });
  await page.getByRole('combobox', { name: 'Country code' }).selectOption(pickCountry(222));
  await login.id.fill('050 123 4567');
  await login.link('Get OTP').click();
  await expect(page.getByText('OTP sent successfully to your whatsapp')).toBeVisible();
  await expect(login.password).toHaveAccessibleName('Enter password or OTP sent on Whatsapp');
  await login.submit((await marketplace.codes('partner')).phone);
  await expect.poll(app.stack).toEqual([HOME]);
  expect((await marketplace.requests('LOGIN_URL'))[0]?.body).toMatchObject({
    countryId: 222,
    j_username: '501234567',
  });
});

test('an address loses the blank of its suggestion, a password none, and a code is typed in its place', async ({
  app,
  page,
  marketplace,
}) => {
  const login = loginOf(page);
  await login.open('Email', `${EMAIL} `);
  await login.submit('not mine ');
  await expect(page.getByText(WRONG)).toBeVisible();
  expect((await marketplace.requests('LOGIN_URL'))[0]?.body).toEqual({
    j_username: EMAIL,
    j_password: 'not mine ',
  });
  await login.link('Get OTP').click();
  await expect(login.password).toHaveAccessibleName('Enter password or OTP sent to above email');
  await expect(login.password).toHaveValue('');
  await login.submit((await marketplace.codes('tutor')).email);
  await expect.poll(app.stack).toEqual([HOME]);
});

test('a corrected address gets the next code by e-mail', async ({ app, page, marketplace }) => {
  const login = loginOf(page);
  await marketplace.patchAccount('free', { email: 'kavya+maths@brivolo.example' });
  await page.clock.install();
  await login.open('Email', EMAIL);
  await login.link('Get OTP').click();
  await expect(page.getByText(/Resend OTP in/)).toBeVisible();
  await login.id.fill('kavya+maths@brivolo.example');
  await page.clock.fastForward(31_000);
  await login.link('Resend OTP').click();
  await expect(page.getByText(/Resend OTP in/)).toBeVisible();
  await login.submit((await marketplace.codes('free')).email);
  await expect.poll(app.stack).toEqual([HOME]);
});

test('after too many codes the form points to support, and the password still works', async ({
  app,
  page,
  marketplace,
}) => {
  const login = loginOf(page);
  const { codes, accounts } = marketplace.state();
  for (let count = 0; count < 3; count++) codes.send(accounts.named('tutor'), 'email');
  await login.open('Email', EMAIL);
  await login.link('Get OTP').click();
  await expect(login.link('support team')).toBeVisible();
  await expect(login.link('Get OTP')).toBeHidden();
  await login.submit(PASSWORD);
  await expect.poll(app.stack).toEqual([HOME]);
});

test('what fails its check is named and not sent', async ({ page, marketplace }) => {
  const login = loginOf(page);
  await login.open('Phone');
  await login.button('Login').click();
  await expect(page.getByRole('alert')).toHaveText([
    'Please enter a valid Phone Number',
    'Password cant be empty.',
  ]);
  for (const number of ['0987650000', '98765-0000', '+971501234567', '9'.repeat(20)]) {
    await login.id.fill(number);
    await login.submit(PASSWORD);
    await expect(login.id).toHaveAttribute('aria-invalid', 'true');
  }

  await login.button('Back').click();
  await login.button('Login with Email').click();
  await login.button('Login').click();
  await expect(page.getByText('Please enter a valid Phone Number')).toBeVisible();
  await login.id.fill('');
  await login.button('Login').click();
  await expect(page.getByRole('alert')).toHaveText(['Please enter a valid email id.']);
  await login.id.fill('tutor@brivolo');
  await login.link('Get OTP').click();
  await expect(page.getByRole('alert')).toHaveText(['Please enter a valid email id']);
  await login.id.fill(EMAIL);
  await login.submit('  ');
  await expect(page.getByRole('alert')).toHaveText(['Password cant be empty.']);

  const sent = (await marketplace.requests()).map(({ endpoint }) => endpoint);
  expect(sent.filter((endpoint) => /LOGIN_URL|VERIFY_PHONE|OTP/.test(endpoint))).toEqual([]);
});

test('a server that fails or hangs gives the button back and keeps what was typed', async ({
  app,
  page,
  marketplace,
}) => {
  const login = loginOf(page);
  await page.clock.install();
  await marketplace.next('GET_COUNTRY_CODE_LIST', { body: { countryList: [null] } });
  await login.open('Phone', '9876500001');
  await login.password.fill(PASSWORD);
  for (const [reply, text] of [
    [{ status: 503 }, 'We are performing an Upgrade'],
    [{ body: { success: true } }, 'Oops! Something went wrong.'],
    [{ drop: true }, 'Unable to reach Brivolo.'],
    [{ status: 403 }, 'Oops! Something went wrong.'],
  ] as const) {
    await marketplace.next('LOGIN_URL', reply);
    await login.button('Login').click();
    await expect(page.getByText(text)).toBeVisible();
  }

  await marketplace.clearRequests();
  const release = marketplace.hold('LOGIN_URL');
  await login.password.press('Enter');
  await login.password.press('Enter');
  await expect(login.button('Login')).toBeHidden();
  await expect.poll(() => marketplace.requests('LOGIN_URL')).toHaveLength(1);
  await page.clock.fastForward(30_000);
  await expect(page.getByText('Unable to reach Brivolo.')).toBeVisible();
  release();

  await login.button('Login').click();
  await expect.poll(app.stack).toEqual([HOME]);
});

test('only the newest error is on screen', async ({ page, marketplace }) => {
  const login = loginOf(page);
  const errors = page.getByText(new RegExp(`^(${WRONG}|Unable to (reach|send))`)).filter({ visible: true });
  await login.open('Email', EMAIL);
  await login.submit('not mine');
  await expect(errors).toContainText([WRONG]);

  await marketplace.next('LOGIN_URL', { drop: true });
  await login.submit(PASSWORD);
  await expect(errors).toHaveText([/^Unable to reach/]);

  await marketplace.next('GENERATE_OTP_FOR_EMAIL', { body: { success: false } });
  await login.link('Get OTP').click();
  await expect(page.getByText('Unable to send otp')).toBeVisible();
  await expect(errors, "the app's bar leaves by itself").toHaveCount(1);
});

test('the arrow returns to the options, Back leaves, and a reply after that signs nobody in', async ({
  app,
  page,
  phone,
  marketplace,
}) => {
  const login = loginOf(page);
  await login.open('Email', EMAIL);
  await login.link('Get OTP').click();
  await expect(page.getByText(/Resend OTP in/)).toBeVisible();
  await login.button('Back').click();
  await login.button('Login with Email').click();
  await expect(login.id).toHaveValue(EMAIL);
  await expect(page.getByText(/Resend OTP in/)).toBeVisible();

  await login.button('Back').click();
  await login.button('Login with Phone').click();
  await login.id.fill('9876500001');
  await login.link('Get OTP').click();
  await expect(login.password).toHaveAccessibleName('Enter password or OTP sent to above phone');

  const release = marketplace.hold('LOGIN_URL');
  await login.submit(PASSWORD);
  await expect.poll(() => marketplace.requests('LOGIN_URL')).toHaveLength(1);
  await phone.back();
  await expect.poll(app.stack).toEqual(['HomeScreen']);
  const answered = page.waitForEvent('requestfinished', (request) =>
    request.url().includes('authenticateApp'),
  );
  release();
  await answered;
  await phone.back();
  await expect(page.getByText('Do you really want to close the app ?')).toBeVisible();
  await page.reload();
  await expect.poll(app.stack).toEqual(['HomeScreen']);
});

test('someone without a provider account is led to sign-up', async ({ app, page, marketplace }) => {
  await marketplace.patchAccount('tutor', { newUser: true });
  await loginOf(page).as('tutor');
  await expect.poll(app.stack).toEqual(['HomeScreen', 'Login', 'SignUp']);
});
