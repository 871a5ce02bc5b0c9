import { openGallery } from '../harness/gallery';
import { expect, test } from '../walk';

test('the header shows the balance again after a plan was bought on the web', async ({
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await marketplace.patchAccount('tutor', { paymentPlanType: 'CORPORATE', coins: 120, buttonText: 'RENEW' });
  await signedInAs('tutor');
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: '120 coins, Renew' }).dblclick();
  await (await opened).getByRole('button', { name: 'Buy a plan' }).click();
  await expect.poll(async () => (await marketplace.account('tutor')).coins).toBe(620);
  await phone.back();

  await expect(page.getByRole('button', { name: '620 coins, My plan' })).toBeVisible();
  expect(await marketplace.requests('GET_AUTO_LOG_IN_TOKEN')).toHaveLength(1);
});

test('a countdown is right after a stay in the background', async ({ page, phone, signedInAs }) => {
  await signedInAs('tutor');
  const gallery = await openGallery(page, 'Countdown');
  await expect(gallery.getByRole('timer', { name: /^1 Hours [12] Minutes/ })).toBeVisible();

  const stay = phone.background(500);
  await expect(page.getByText('The app is in the background')).toBeVisible();
  await page.clock.setSystemTime(Date.now() + 30.5 * 60_000);
  await stay;
  await expect(gallery.getByRole('timer', { name: /^0 Hours 31 Minutes/ })).toBeVisible();
  await expect(gallery.getByText('Reported: finished')).toBeVisible();
});

test('feedback on the app survives a notification and a lost request, and a double tap sends it once', async ({
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await marketplace.patchAccount('tutor', { toShowAppReviewPopUp: true });
  await signedInAs('tutor');
  const card = page.getByRole('dialog', { name: 'Rate the app' });
  await card.getByRole('button', { name: 'Ok', exact: true }).getByText('Ok').dblclick({ delay: 30 });
  await card.getByRole('textbox').fill('C++ & R#D enquiries load slowly');
  await phone.pressNotification({ destination: 'RankingsPage' });
  await expect(page.getByRole('heading', { name: 'Your Ranking' })).toBeVisible();
  await expect(card).toBeHidden();
  await phone.back();
  await marketplace.next('SEND_PRODUCT_FEEDBACK', { body: { success: false } });
  await card.getByRole('button', { name: 'Submit' }).click();
  await expect(card.getByText('Oops! Something went wrong.')).toBeVisible();
  await marketplace.next('SEND_PRODUCT_FEEDBACK', { status: 500 });
  await card.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText('Oops! Something went wrong.')).toBeVisible();

  await marketplace.clearRequests();
  await card.getByRole('button', { name: 'Submit' }).evaluate((submit: HTMLElement) => {
    submit.click();
    submit.click();
  });
  await expect(card.getByText('Thanks for your feedback!')).toBeVisible();
  expect(await marketplace.requests('SEND_PRODUCT_FEEDBACK')).toHaveLength(1);
  expect((await marketplace.account('tutor')).appRatings).toMatchObject([
    { reaction: 'ok', message: 'C++ & R#D enquiries load slowly' },
  ]);
});
