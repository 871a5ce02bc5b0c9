import { chatOf } from '../harness/chat';
import { expect, test } from '../walk';

test('a launch registers the phone as a visitor, and binds its push token to the provider', async ({
  page,
  signedInAs,
  marketplace,
  phone,
}) => {
  await signedInAs('tutor');
  const bound = () =>
    marketplace.door<{ boundTo: { pushToken: string } }[]>('GET /dev/devices?account=tutor');
  await expect.poll(bound).toMatchObject([{ registration: { platform: 'Android', resolution: '390X844' } }]);

  await marketplace.clearRequests();
  await page.reload();
  await expect.poll(() => marketplace.requests('REFRESH_FCM_TOKEN')).toHaveLength(1);
  await expect
    .poll(() => marketplace.requests('REGISTER_DEVICE'))
    .toMatchObject([{ headers: { visitor: 'true' } }]);

  const [before] = await bound();
  await phone.refreshPushToken();
  await expect.poll(async () => (await bound())[0]?.boundTo.pushToken).not.toBe(before?.boundTo.pushToken);
  expect(await bound()).toHaveLength(1);
});

test('the session outlives the tab, yet its token cannot be read from local storage', async ({
  page,
  context,
  signedInAs,
  marketplace,
}) => {
  const { accessToken } = await signedInAs('tutor');
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain(accessToken);
  await page.close();
  await marketplace.clearRequests();

  await (await context.newPage()).goto('/');
  await expect
    .poll(async () => (await marketplace.requests('GET_USER_DETAILS')).at(-1)?.headers['x-auth-token'])
    .toBe(accessToken);
});

test('a second tab says that the first one keeps the unsent messages, and sends its own', async ({
  page,
  context,
  marketplace,
  signedInAs,
}) => {
  const opened = page.waitForEvent('console', (message) => message.text() === 'Database OPENED');
  await signedInAs('tutor');
  await (await chatOf(page, marketplace)).open();
  await opened;

  const second = await context.newPage();
  await second.goto('/');
  const chat = await chatOf(second, marketplace);
  await chat.open();
  await expect(second.getByText('Brivolo is open in another tab.')).toBeVisible();
  await chat.send('From the second tab');
  await expect.poll(() => chat.stored('From the second tab')).toBe(1);
});

test.describe('on a wide window', () => {
  test.use({ viewport: { width: 1280, height: 800 }, isMobile: false, hasTouch: false });

  test("Back, the panel's or the browser's, asks inside the frame and can close the app", async ({
    page,
    app,
  }) => {
    await expect.poll(() => app.stack()).toEqual(['HomeScreen']);
    await expect(page.getByRole('complementary')).toContainText('sign in as tutor@brivolo.example');
    const question = page.getByRole('dialog');
    await page.getByRole('button', { name: 'Phone back' }).click();
    await expect(question).toContainText('Do you really want to close the app ?');
    expect(await question.boundingBox()).toEqual(await page.locator('body').boundingBox());

    await page.evaluate(() => history.back());
    await expect(question).toBeHidden();

    await page.getByRole('button', { name: 'Phone back' }).click();
    await page.getByRole('button', { name: 'YES' }).click();
    await page.getByRole('button', { name: 'Open Brivolo' }).click();
    await expect(page.getByText('The app is closed')).toBeHidden();
  });

  test('the panel turns the phone into an iPhone, and is gone on a small window', async ({
    page,
    marketplace,
  }) => {
    await page.goto('/');
    await page.getByRole('button', { name: 'iPhone' }).click();
    await expect
      .poll(async () => (await marketplace.requests('REGISTER_DEVICE')).at(-1)?.body)
      .toMatchObject({ platform: 'iOS', resolution: '390X696' });

    const panel = page.getByRole('complementary', { name: 'Phone panel' });
    await expect(panel).toBeVisible();
    await page.setViewportSize({ width: 390, height: 844 });
    await expect(panel).toBeHidden();
  });
});
