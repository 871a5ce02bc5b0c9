import { expect, test } from '../walk';

const NEWER = { latest: 106, appVersion: '2.0.0' };
const REQUIRED = { ...NEWER, oldestAllowed: 106 };

test('an iPhone with an unsupported build shows nothing but the way to the store', async ({
  page,
  phone,
  marketplace,
}) => {
  await phone.os('ios');
  await marketplace.door('POST /dev/version', REQUIRED);
  await page.reload();

  await expect(page.getByText('To continue, please update to the latest version: 2.0.0')).toBeVisible();
  await expect(page.getByRole('button')).toHaveText(['Update']);
  expect((await marketplace.requests('GET_UPGRADE_DETAIL')).at(-1)?.query).toEqual({
    appType: 'PROVIDER',
    osType: 'IOS',
    vCode: '105',
  });

  const store = page.context().waitForEvent('page');
  await page.getByRole('button', { name: 'Update' }).click();
  await expect(await store).toHaveURL(/\/store\/ios$/);
});

test('an offered update on an iPhone can be put off', async ({ page, phone, marketplace }) => {
  await phone.os('ios');
  await marketplace.door('POST /dev/version', NEWER);
  await page.reload();

  const offer = page.getByText('A new version of Brivolo app is available. Would you like to update?');
  await expect(offer).toBeVisible();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(offer).toBeHidden();
});

test('Android installs a downloaded update on Reload, or else at the next start', async ({
  page,
  phone,
  marketplace,
}) => {
  const installed = async () =>
    (await phone.log()).filter(({ action }) => action === 'installed update').length;
  const download = async () => {
    await page.getByRole('alertdialog').getByRole('button', { name: 'Update' }).click();
    await expect(page.getByText('Brivolo just downloaded an update')).toBeVisible();
  };
  await marketplace.door('POST /dev/version', NEWER);
  await page.goto('/');
  await page.getByRole('button', { name: 'No thanks' }).click();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await page.reload();
  await download();
  await page.getByRole('button', { name: 'Reload' }).click();
  await expect.poll(installed).toBe(1);

  await page.reload();
  await download();
  expect(await installed()).toBe(0);
  await page.reload();
  await expect.poll(installed).toBe(1);
});

test('Android offers a required update again when it is turned down', async ({
  page,
  phone,
  marketplace,
}) => {
  await marketplace.door('POST /dev/version', REQUIRED);
  await page.goto('/');
  await page.getByRole('button', { name: 'No thanks' }).click();

  await expect(page.getByText('To use this app, download the latest version.')).toBeVisible();
  const started = (await phone.log()).filter(({ action }) => action === 'started update');
  expect(started.map(({ subject }) => subject)).toEqual(['immediate', 'immediate']);
});
