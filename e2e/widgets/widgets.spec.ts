import type { Page } from '@playwright/test';
import { expect, test } from '../walk';

// The gallery opens from the phone panel, which needs a window with room for it.
test.use({ viewport: { width: 1100, height: 900 }, isMobile: false, hasTouch: false });

test.beforeEach(({ signedInAs }) => signedInAs('tutor'));

const button = (page: Page, name: string) =>
  page.locator('body').getByRole('button', { name, exact: true }).last();

async function openSection(page: Page, title: string) {
  await page.getByRole('button', { name: 'Widget gallery' }).click();
  await button(page, title).click();
}

test('suggestions belong to the newest text, whatever it holds and however late the answers come', async ({
  page,
  marketplace,
}) => {
  await openSection(page, 'Autocompletes');
  const category = page.getByRole('combobox', { name: 'Category' });
  const rows = page.getByRole('group', { name: 'Suggestions' }).getByRole('option');

  const release = marketplace.hold('CATEGORY_AUTOCOMPLETE');
  await category.fill('C');
  await expect.poll(() => marketplace.requests('CATEGORY_AUTOCOMPLETE')).toHaveLength(1);
  await category.fill('C++');
  await expect(rows).toHaveText(['C++ Language']);
  const lateAnswer = page.waitForEvent('requestfinished', (request) => request.url().endsWith('q=C'));
  release();
  await lateAnswer;
  await page.evaluate(
    () => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))),
  );
  await expect(rows).toHaveText(['C++ Language']);

  await category.fill('c#');
  await expect(rows).toHaveText(['C# Programming']);
  await category.fill('R&D');
  // A slow finger: the field must not lose the focus, and with it the list, before the press ends.
  await rows.filter({ hasText: 'R&D Management' }).click({ delay: 400 });
  await expect(category).toHaveValue('R&D Management');

  await page.getByRole('combobox', { name: 'Pincode or Locality' }).fill('gandhi');
  await expect(rows).toHaveCount(2);
  for (const key of ['ArrowDown', 'ArrowDown', 'Enter']) await page.keyboard.press(key);
  await expect(page.getByText('Reported: 110031, Gandhi Nagar, Delhi')).toBeVisible();

  const street = page.getByRole('combobox', { name: 'Street or location' });
  await street.fill('london');
  await rows.filter({ hasText: /^London/ }).click();
  await expect(page.getByText('Please enter your exact street or location name.')).toBeVisible();
  await street.fill('baker');
  await rows.filter({ hasText: 'Baker' }).click();
  await expect(page.getByText('Selected Location')).toBeVisible();
});

test('a number in use is refused above the form; a double tap on Save changes it once', async ({
  page,
  marketplace,
}) => {
  await openSection(page, 'Phone and e-mail');
  await page.getByRole('button', { name: 'Edit' }).first().click();
  const form = page.getByRole('dialog', { name: 'Edit Phone number' });
  await expect(form).toContainText('India +(91)');

  await form.getByRole('textbox').fill((await marketplace.account('partner')).mobileNumber);
  await button(page, 'Save').click();
  await expect(form.getByRole('alert')).toContainText('This number is already in use.');
  await button(page, 'OK').click();

  await marketplace.clearRequests();
  const release = marketplace.hold('UPDATE_PHONE_NUMBER');
  await form.getByRole('textbox').fill('9123456780');
  await button(page, 'Save').dblclick();
  release();
  await expect(page.getByRole('textbox', { name: 'Your number' })).toHaveValue('9123456780');
  expect(await marketplace.requests('UPDATE_PHONE_NUMBER')).toHaveLength(1);
  expect(await marketplace.account('tutor')).toMatchObject({
    mobileNumber: '9123456780',
    isPhoneVerified: false,
  });
});

test('a menu stands at its button in the frame and outlasts a double tap; Back closes only the front dialog', async ({
  page,
  phone,
}) => {
  await openSection(page, 'Dialogs and menus');
  const dots = await button(page, 'More options').boundingBox();
  await button(page, 'More options').dblclick({ delay: 50 });
  const menu = page.getByRole('dialog', { name: 'More options' }).getByRole('menu');
  await expect
    .poll(async () => {
      const box = await menu.boundingBox();
      return box && dots && Math.hypot(box.x + box.width - dots.x - dots.width, box.y - dots.y - dots.height);
    })
    .toBeLessThan(12);

  await page.getByRole('menuitem', { name: 'Archive' }).click();
  await expect(page.getByRole('dialog', { name: 'Archive this student?' })).toBeVisible();
  await phone.back();
  await expect(page.getByText('Archive this student?')).toBeHidden();

  await button(page, 'Question').click();
  await button(page, 'YES').dblclick();
  await expect(page.getByRole('dialog', { name: 'Widget gallery' })).toContainText('archived 1 time(s)');
});

test('choices and pickers work with the keyboard and with the controls of the browser', async ({ page }) => {
  await openSection(page, 'Choices');
  await page.getByRole('checkbox', { name: 'Gandhi Nagar' }).last().press('Space');
  await expect(page.getByText('Reported: 110031, fixed')).toBeVisible();
  await page.getByRole('switch', { name: 'Attendance' }).press('Enter');
  await expect(page.getByRole('switch', { name: 'Attendance' })).not.toBeChecked();

  await button(page, 'Back').click();
  await button(page, 'Drop-downs and pickers').click();
  await page.getByRole('combobox', { name: 'Timezone' }).selectOption({ label: '(GMT+00:00) London' });
  await expect(page.getByText('Reported: Europe/London')).toBeVisible();

  const day = page.getByLabel('Day', { exact: true });
  await day.fill('2099-01-31');
  await day.fill('2001-01-01');
  await page.getByLabel('Time of day').fill('16:30');
  await expect(page.getByText('31 Jan 2099, 04:30 PM')).toBeVisible();

  await page.getByRole('slider', { name: 'Coins' }).press('ArrowRight');
  await expect(page.getByText('15', { exact: true })).toBeVisible();
});

test('Escape closes an open list and not the dialog around it; arrows go through lists and groups', async ({
  page,
}) => {
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  await openSection(page, 'Autocompletes');
  const locality = page.getByRole('combobox', { name: 'Pincode or Locality' });
  await locality.fill('gandhi');
  await expect(locality).toHaveAttribute('aria-expanded', 'true');
  await press('Escape');
  await expect(locality).toHaveAttribute('aria-expanded', 'false');
  await press('ArrowDown', 'Enter');
  await expect(locality).toHaveValue(/Gandhi Nagar/);
  await expect(locality).toBeFocused();

  await button(page, 'Back').click();
  await button(page, 'Choices').click();
  await page.getByRole('radio', { name: 'Yes' }).focus();
  await press('ArrowRight', 'Space');
  await expect(page.getByRole('radio', { name: 'No', exact: true })).toBeChecked();
});
