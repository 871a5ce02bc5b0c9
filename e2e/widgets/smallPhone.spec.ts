import type { Locator } from '@playwright/test';
import { chatOf, EVERY_KIND } from '../harness/chat';
import { enlargeLetters } from '../harness/largeLetters';
import { loginOf } from '../harness/login';
import { overlappingControls } from '../harness/touchAreas';
import { seeded } from '../harness/transactionPage';
import { expect, PASSWORD, test } from '../walk';

test.use({ viewport: { width: 320, height: 568 } });

async function expectApart(one: Locator, other: Locator) {
  await expect
    .poll(async () => {
      // The browser toolkit measures on a timer.
      await one.page().clock.runFor(20);
      const [first, second] = [await one.boundingBox(), await other.boundingBox()];
      return (
        first && second && Math.max(first.y - second.y - second.height, second.y - first.y - first.height)
      );
    })
    .toBeGreaterThanOrEqual(0);
}

test('the snackbar keeps clear of "Login"', async ({ page, marketplace }) => {
  const login = loginOf(page);
  await login.open('Email', 'tutor@brivolo.example');
  await marketplace.next('LOGIN_URL', { drop: true });
  // The bar stays until the walk has measured it.
  await page.clock.pauseAt(Date.now() + 5000);
  await login.submit(PASSWORD);
  await expectApart(page.getByRole('alert').filter({ hasText: 'Unable to reach' }), login.button('Login'));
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
