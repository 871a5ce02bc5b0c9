import { chatOf, EVERY_KIND } from '../harness/chat';
import { enlargeLetters } from '../harness/largeLetters';
import { loginOf } from '../harness/login';
import { overlappingControls } from '../harness/touchAreas';
import { seeded } from '../harness/transactionPage';
import { expect, PASSWORD, test } from '../walk';

test.use({ viewport: { width: 320, height: 568 } });

test('the snackbar lies over "Login", lets a press through, and stays to be read', async ({
  page,
  marketplace,
}) => {
  const login = loginOf(page);
  const bar = page.getByRole('alert').filter({ hasText: 'Unable to reach' });
  await login.open('Email', 'tutor@brivolo.example');
  await marketplace.next('LOGIN_URL', { drop: true });
  // The bar does not leave by itself.
  await page.clock.pauseAt(Date.now() + 5000);
  await login.submit(PASSWORD);
  await expect(bar).toBeVisible();
  const release = marketplace.hold('LOGIN_URL');
  await login.button('Login').click();
  await expect.poll(() => marketplace.requests('LOGIN_URL')).toHaveLength(2);
  await expect(bar).toBeVisible();
  release();
});

test('a long dialog scrolls under its cross', async ({ page, marketplace, signedInAs }) => {
  await signedInAs('partner');
  const chat = await chatOf(page, marketplace, EVERY_KIND, 'partner');
  await chat.open();
  await page.getByRole('button', { name: /^Call/ }).first().click();
  const dialog = page.getByRole('dialog', { name: 'Call the student' });
  await dialog.getByRole('link').last().scrollIntoViewIfNeeded();
  await expect(dialog.getByRole('link').last()).toBeInViewport();
  await expect(dialog.getByRole('button', { name: 'Close' })).toBeInViewport({ ratio: 1 });
});

test('no touch area of the profile card lies over another', async ({ page, signedInAs }) => {
  await signedInAs('autoapply');
  await page.getByRole('tab', { name: 'Account' }).click();
  await expect(page.getByRole('link', { name: 'See Benefits' })).toBeVisible();
  expect(await overlappingControls(page)).toEqual([]);
});

test('no touch area of an enquiry lies over another', async ({ page, app, marketplace, signedInAs }) => {
  await signedInAs('partner');
  await app.navigate('TransactionEnquiryPage', { enquiryId: seeded(marketplace, 'partner', 'plain').enqId });
  await expect(page.getByRole('button', { name: /Transaction Fee/ })).toBeVisible();
  expect(await overlappingControls(page)).toEqual([]);
});

test('letters of twice the size push nothing off the inbox or the plans', async ({
  page,
  app,
  signedInAs,
}) => {
  await signedInAs('partner');
  const level = page.getByRole('link', { name: 'Top Tutor Eligibility' });
  await expect(level).toBeVisible();
  await enlargeLetters(page, 2);
  await expect(level.getByText('2/5')).toBeInViewport({ ratio: 1 });

  await app.navigate('PremiumMembership');
  const price = page.getByRole('radio', { name: '12 months' }).getByText('₹9,600');
  await expect(price).toBeVisible();
  await enlargeLetters(page, 2);
  await price.scrollIntoViewIfNeeded();
  await expect(price).toBeInViewport({ ratio: 1 });
});
