import type { Page } from '@playwright/test';
import { gatewaySignature } from '../../marketplace/web/gateway';
import { confirmCrop, pickWith, sampleFile, samplePhoto } from '../harness/files';
import { openGallery } from '../harness/gallery';
import { expect, test } from '../walk';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const reported = (page: Page, text: string) => page.getByText(`Reported: ${text}`);

/** Size of the picked photo, and the colours at its left and right edge. */
function shownPhoto(page: Page) {
  return page.locator('img[src^="blob:"]').evaluate((image: HTMLImageElement) => {
    const { naturalWidth: width, naturalHeight: height } = image;
    // The app may just be putting another picture in its place.
    if (!image.complete || width === 0) return 'loading';
    const pen = new OffscreenCanvas(width, height).getContext('2d');
    pen?.drawImage(image, 0, 0);
    const colour = (x: number) => ((pen?.getImageData(x, 0, 1, 1).data[0] ?? 0) > 128 ? 'red' : 'blue');
    return `${width}x${height} ${colour(10)} ${colour(width - 10)}`;
  });
}

test.beforeEach(({ page }) => page.goto('/'));

test('a photo is scaled, or cropped where the provider says; a refusal and a cancel pick nothing', async ({
  page,
  phone,
}) => {
  await openGallery(page, 'Picking and uploading');
  await pickWith(button(page, 'Take a photo'), samplePhoto('wide.png'));
  await expect(reported(page, 'wide.jpg')).toBeVisible();
  await expect.poll(() => shownPhoto(page)).toBe('640x320 red blue');

  await pickWith(button(page, 'Square photo'), samplePhoto());
  await page.getByRole('slider', { name: 'Across' }).fill('100');
  await confirmCrop(page);
  await expect.poll(() => shownPhoto(page)).toBe('640x640 blue blue');

  await pickWith(button(page, 'Documents'));
  await expect(reported(page, 'cancelled')).toBeVisible();
  await pickWith(button(page, 'Square photo'), sampleFile('broken.png', 'image/png'));
  await expect(reported(page, 'failed')).toBeVisible();
  await pickWith(button(page, 'Square photo'), samplePhoto());
  await expect(button(page, 'Crop')).toBeVisible();
  await phone.back();
  await expect(reported(page, 'cancelled')).toBeVisible();

  await page.getByText('Permissions and apps').click();
  await page.getByLabel('Camera allowed').uncheck();
  await button(page, 'Record a video').click();
  await expect(reported(page, 'refused')).toBeVisible();
});

test('picked files are uploaded with progress, and an upload can be stopped', async ({
  page,
  marketplace,
}) => {
  await openGallery(page, 'Picking and uploading');
  const notes = sampleFile('R&D #2.pdf', 'application/pdf', Buffer.alloc(300_000));
  await pickWith(button(page, 'Documents'), notes, sampleFile('a.txt'));
  await expect(reported(page, 'R&D #2.pdf, a.txt')).toBeVisible();

  const release = marketplace.hold('FILE_UPLOAD_API', { body: { success: true } });
  await button(page, 'Upload').click();
  await expect(reported(page, '100 %')).toBeVisible();
  await expect
    .poll(async () => (await marketplace.requests('FILE_UPLOAD_API'))[0]?.files)
    .toMatchObject([{ filename: notes.name, type: notes.mimeType, size: 300_000 }, { filename: 'a.txt' }]);
  await button(page, 'Stop').click();
  await expect(reported(page, 'The upload was cancelled')).toBeVisible();
  release();

  await marketplace.next('FILE_UPLOAD_API', { body: { success: true } });
  await button(page, 'Upload').click();
  await expect(reported(page, 'uploaded')).toBeVisible();
});

test("another member's file runs no script, as a file or disguised as a PDF", async ({
  page,
  marketplace,
}) => {
  const keep = (filename: string, type: string, text: string) =>
    marketplace.state().uploads.keep({ filename, type, content: Buffer.from(text) });
  const markup = '<p>calm</p><script>document.body.textContent = "ran"</script>';
  await openGallery(page, 'PDF and web view');
  const address = page.getByLabel('Address');

  await address.fill(keep('x.html', 'text/html', markup));
  await button(page, 'Show as a file').click();
  await expect(page.frameLocator('iframe').getByText('calm')).toBeVisible();
  await address.fill('javascript:alert(1)');
  await expect(page.locator('iframe')).toHaveCount(0);

  await address.fill(keep('x.pdf', 'text/html', markup));
  await button(page, 'Show as a PDF').click();
  await expect(reported(page, 'no PDF')).toBeVisible();
  await address.fill(keep('notes.pdf', 'application/pdf', '%PDF-1.4'));
  await expect(page.getByTitle('PDF').or(page.getByRole('document', { name: 'PDF' }))).toBeVisible();

  const [saved] = await Promise.all([page.waitForEvent('download'), button(page, 'Download').click()]);
  expect(saved.suggestedFilename()).toBe('R_D__2.pdf');
});

test('a page learns who shows it, tells where it is, and follows only the links that are allowed', async ({
  page,
}) => {
  await openGallery(page, 'PDF and web view');
  const [asked] = await Promise.all([
    page.waitForRequest(/\/contact/),
    button(page, 'Show as a page').click(),
  ]);
  expect(await asked.headerValue('referer')).toBe(`${new URL(page.url()).origin}/`);
  await expect(reported(page, '/contact')).toBeVisible();

  const frame = page.frameLocator('iframe');
  await frame.locator('main').evaluate((main) => {
    main.innerHTML = '<a href="https://elsewhere.example/">Away</a> <a href="/help/coins">Coins</a>';
  });
  await frame.getByRole('link', { name: 'Away' }).click();
  await expect(reported(page, 'refused https://elsewhere.example/')).toBeVisible();
  await frame.getByRole('link', { name: 'Coins' }).click();
  await expect(reported(page, '/help/coins')).toBeVisible();
});

test("the payment sheet ends in each of the gateway's ways, and only a payment is signed", async ({
  page,
}) => {
  await openGallery(page, 'Payment, meeting and calendar');
  for (const [answer, result] of [
    ['Cancel', '"code":0'],
    ['Lose the network', '"code":2'],
    ['Fail', '"code":100'],
    ['Wallet: paytm', '"wallet":"paytm"'],
    ['Pay', '"paid"'],
  ] as const) {
    await button(page, 'Buy coins').click();
    await expect(page.getByText('₹590.00')).toBeVisible();
    await button(page, answer).click();
    await expect(reported(page, '{')).toContainText(result);
  }
  const { payment } = JSON.parse((await reported(page, '{').innerText()).replace('Reported: ', ''));
  expect(payment.razorpay_signature).toBe(
    gatewaySignature(payment.razorpay_payment_id, { orderId: 'order_sample' }),
  );
});

test('a meeting is set up, joined, left and lost, and its token is not logged', async ({ page, phone }) => {
  await openGallery(page, 'Payment, meeting and calendar');
  const launch = button(page, 'Launch the class');
  await phone.set({ meetingSetUp: 'NETWORK_ERROR' });
  await launch.click();
  await expect(reported(page, 'SDK_FAILED NETWORK_ERROR')).toBeVisible();
  await phone.set({ meetingSetUp: 'due' });
  await launch.click();
  await expect(reported(page, 'SDK_LOADED')).toBeVisible();

  await launch.click();
  await button(page, 'Fail to join').click();
  await expect(reported(page, 'The meeting could not be joined')).toBeVisible();
  for (const [end, event] of [
    ['Leave', /meetingEnded$/],
    ['Lose the connection', /meetingEnded The connection was lost/],
  ] as const) {
    await launch.click();
    await button(page, 'Join').click();
    await expect(reported(page, 'CLASS_STARTED')).toBeVisible();
    await button(page, end).click();
    await expect(page.getByText(event)).toBeVisible();
  }
  expect(JSON.stringify(await phone.log())).not.toContain('sample-token');
});

test("the phone's calendar keeps an event across a restart, until it is deleted there", async ({
  page,
  phone,
}) => {
  await openGallery(page, 'Payment, meeting and calendar');
  await button(page, 'Copy a class').click();
  await expect(reported(page, 'authorized')).toBeVisible();
  await phone.set({ calendarAllowed: false });
  await button(page, 'Copy a class').click();
  await expect(reported(page, 'denied')).toBeVisible();

  await page.reload();
  await page.getByText('Phone calendar').click();
  await button(page, 'Delete event Guitar').click();
  expect(await phone.calendarEvents()).toEqual([]);
});
