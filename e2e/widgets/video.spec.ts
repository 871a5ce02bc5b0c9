import type { Locator, Page } from '@playwright/test';
import { openGallery } from '../harness/gallery';
import { expect, test } from '../walk';

const TUTORIAL = '/sample-media/howBrivoloWorks/What is Brivolo Partnership new end.mp4';

const timeOf = (video: Locator) => video.evaluate(({ currentTime }: HTMLVideoElement) => currentTime);
const isFullScreen = (page: Page) => page.evaluate(() => document.fullscreenElement !== null);

test.beforeEach(({ signedInAs }) => signedInAs('tutor'));

test('an inline video seeks, mutes, plays to its end and goes full screen', async ({ page }) => {
  const gallery = await openGallery(page, 'Video');
  const video = gallery.locator('video').first();
  const play = gallery.getByRole('button', { name: 'Play' });
  await expect(gallery.getByText('0:00/0:12')).toBeVisible();

  const bar = gallery.getByRole('slider', { name: 'Position in the video' });
  const width = (await bar.boundingBox())?.width ?? 0;
  await bar.click({ position: { x: width * 0.8, y: 24 } });
  await expect(gallery.getByText('0:09/0:12')).toBeVisible();
  expect(await timeOf(video)).toBeCloseTo(9.6, 0);
  await gallery.getByRole('button', { name: 'Mute' }).click();
  await expect(video).toHaveJSProperty('muted', true);

  await play.first().click();
  await expect(gallery.getByText('Reported: ended')).toBeVisible();
  await expect(play).toHaveCount(2);
  expect(await timeOf(video)).toBe(0);

  await gallery.getByRole('button', { name: 'Full screen' }).click();
  await expect.poll(() => isFullScreen(page)).toBe(true);
  await page.evaluate(() => document.exitFullscreen());
  await expect(gallery.getByText('Reported: left the full screen')).toBeVisible();
});

test('the full-screen page plays an encoded address; a double tap closes it alone', async ({
  page,
  app,
  marketplace,
}) => {
  await app.navigate('ManageStorage');
  await app.navigate('FullScreenVideoView', { url: marketplace.url + encodeURI(TUTORIAL) });
  await expect.poll(() => timeOf(page.locator('video'))).toBeGreaterThan(0.2);

  await page.getByRole('button', { name: 'Close' }).evaluate((cross: HTMLElement) => {
    cross.click();
    cross.click();
  });
  await expect(page.locator('video')).toHaveCount(0);
  expect((await app.stack()).at(-1)).toBe('ManageStorage');
});

test('the player page goes with the full-screen player, or after an error', async ({
  page,
  app,
  marketplace,
}) => {
  const screen = page.getByTestId('screen-VideoPlayer');
  await app.navigate('VideoPlayer', { url: marketplace.url + TUTORIAL, headerTitle: 'Partnership' });
  await expect.poll(() => isFullScreen(page)).toBe(true);
  await page.evaluate(() => document.exitFullscreen());
  await expect(screen).toHaveCount(0);

  await app.navigate('VideoPlayer', {
    url: `${marketplace.url}/sample-media/missing.mp4`,
    headerTitle: 'Gone',
  });
  const alert = page.getByRole('alertdialog', { name: 'Sorry, this video is unavailable.' });
  await alert.getByRole('button', { name: 'Ok', exact: true }).click();
  await expect(screen).toHaveCount(0);
});
