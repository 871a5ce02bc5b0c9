/*
 * Drives the intro video screens in a real browser, from first upload to deletion, while the
 * simulated marketplace fails, drops or holds back chosen answers. A fault has to be armed with
 * `next` or `hold` before the press that sends the request, because it is spent on a request that
 * comes afterwards. Results are then read on two sides: what the page shows, and what the
 * marketplace has stored or logged. One sample film, read when the module loads, serves the tests
 * as upload, replacement and recording.
 */
import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { introVideos } from '../../marketplace/tables';
import { pickWith, sampleFile } from '../harness/files';
import { expect, test } from '../walk';

/**
 * The path is relative to the working directory, so the run has to start where `marketplace/`
 * lies. A wrong path throws while the module loads and stops all three tests.
 */
const film = sampleFile(
  'me.mp4',
  'video/mp4',
  readFileSync('marketplace/media/howBrivoloWorks/What is Brivolo Partnership new end.mp4'),
);

/**
 * `exact` keeps 'Upload' from also matching 'Upload Intro Video'. Playwright ignores it when the
 * name is a regular expression.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/**
 * With several videos in the list, `first()` opens the menu of the topmost match, so a caller who
 * means a certain video passes a narrower pattern.
 */
async function chooseFromMenu(page: Page, name: string, menu = /^Options of the video/) {
  await button(page, menu).first().click();
  await page.getByRole('menuitem', { name }).click();
}

test('a video is uploaded after a failure and a cancel, and ends while another is being deleted', async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  // The log becomes one string, so a message is found wherever in an entry it stands.
  const toasts = async () => JSON.stringify(await phone.log());
  const videos = () => introVideos.of(marketplace.state(), marketplace.state().accounts.named('tutor'));
  await signedInAs('tutor');
  await app.navigate('GalleryOverview');
  await button(page, /1 Intro Video/).click();
  await button(page, 'Upload Intro Video').click();
  await button(page, 'Select a Video').click();
  await expect.poll(toasts).toContain('Please select a category for Intro Video');
  await page.getByRole('checkbox').click();
  await pickWith(button(page, 'Select a Video'), film);

  // The 500 is spent on this one upload; the next press of Upload meets the hold below.
  await marketplace.next('UPLOAD_INTRO_VIDEO', { status: 500 });
  await button(page, 'Upload').click();
  await expect.poll(toasts).toContain('Some error occured');

  const progress = page.getByRole('progressbar', { name: 'Uploading' });
  // The release function is not kept, because this upload is meant to hang until it is cancelled.
  marketplace.hold('UPLOAD_INTRO_VIDEO', { drop: true });
  await button(page, 'Upload').click();
  // The failed upload was the first request. Waiting for the second makes sure that Cancel stops
  // an upload that has really been sent.
  await expect.poll(() => marketplace.requests('UPLOAD_INTRO_VIDEO')).toHaveLength(2);
  await page.getByRole('link', { name: 'Cancel' }).click();
  await expect(progress).toBeHidden();

  // The third try stays open while the user goes back and starts a deletion, and ends when
  // `finishUpload` is called.
  const finishUpload = marketplace.hold('UPLOAD_INTRO_VIDEO');
  await button(page, 'Upload').click();
  await expect(progress).toBeVisible();
  await phone.back();
  await expect(page.getByRole('checkbox')).toBeChecked();
  await expect(button(page, 'Select a Video')).toBeDisabled();
  await button(page, 'Back').click();
  // The list may show the new video already, above the old one.
  await chooseFromMenu(page, 'Delete', /^Options of the video for Class 10/);
  // The question has to be open before the upload ends, so that the list changes underneath a
  // deletion that is already aimed at the old video.
  await expect(button(page, 'Yes')).toBeVisible();
  finishUpload();
  await expect(page.getByText('We are processing this video.')).toBeAttached();
  await button(page, 'Yes').click();
  // A single entry with an uploaded file proves that Yes removed the old video, not the one that
  // arrived meanwhile.
  await expect.poll(() => videos().map(({ url }) => url)).toEqual([expect.stringContaining('/uploads/')]);

  await expect(button(page, 'Upload Intro Video')).toBeVisible();
  await chooseFromMenu(page, 'Change Category');
  await page.getByRole('checkbox').last().click();
  await button(page, 'Save').click();
  await button(page, /^Play the video for .+, .+/).click();
  // A change of category goes through the upload request too, with an empty file. The Play button
  // above carries the new label, so the request has been made by now.
  expect((await marketplace.requests('UPLOAD_INTRO_VIDEO')).at(-1)?.files).toMatchObject([
    { field: 'file', size: 0 },
  ]);
  // A position other than 0 shows that the film really plays.
  await expect(page.getByTestId('screen-FileViewer').locator('video')).not.toHaveJSProperty('currentTime', 0);
  await button(page, 'Back').click();

  // Taken before the replacement, so that the new film can be shown to inherit the categories.
  const [before] = videos();
  await chooseFromMenu(page, 'Change Video');
  await pickWith(button(page, 'Upload from Phone'), film);
  await button(page, 'Save').click();
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('IntroVideoList');
  expect(videos()).toMatchObject([
    { url: expect.stringContaining('/uploads/2'), categoryIds: before?.categoryIds.sort() },
  ]);
});

test('a video whose upload or deletion got no answer is found, and not sent again', async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('partner');
  await app.navigate('IntroVideoList');
  await button(page, 'Upload Intro Video').click();
  await page.getByRole('checkbox').first().click();
  await pickWith(button(page, 'Select a Video'), film);
  // The upload is carried out but its answer is lost. The list request is dropped as well, so the
  // app cannot find out that the video arrived and has to report an error.
  await marketplace.next('UPLOAD_INTRO_VIDEO', { drop: 'reply' });
  await marketplace.next('GET_INTRO_VIDEOS', { drop: true });
  await button(page, 'Upload').click();
  await expect.poll(async () => JSON.stringify(await phone.log())).toContain('Some error occured');
  // Now the list can be read, and the video is found there. The count of one request below proves
  // that the film was not sent twice.
  await button(page, 'Upload').click();
  await expect(page.getByText('We are processing this video.')).toBeVisible();
  expect(await marketplace.requests('UPLOAD_INTRO_VIDEO')).toHaveLength(1);

  // A handle stays with this very element, whereas a locator would look again and find the button
  // of the new row.
  const oldMenu = await button(page, /^Options of the video/).elementHandle();
  await chooseFromMenu(page, 'Change Video');
  await pickWith(button(page, 'Upload from Phone'), film);
  // This time the list is not dropped, so a single press of Save is enough despite the lost
  // answer.
  await marketplace.next('UPLOAD_INTRO_VIDEO', { drop: 'reply' });
  await button(page, 'Save').click();
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('IntroVideoList');
  // The new video comes in a new row, which would close a menu of the old one.
  await oldMenu?.waitForElementState('hidden');
  expect(await marketplace.requests('UPLOAD_INTRO_VIDEO')).toHaveLength(2);

  await chooseFromMenu(page, 'Delete');
  await marketplace.next('DELETE_INTRO_VIDEO', { drop: 'reply' });
  await button(page, 'Yes').click();
  await expect(page.getByText('Record with your smartphone and upload now.')).toBeVisible();
});

test('the wizard keeps a script through Back, shows it for the recording, and uploads that', async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('partner');
  async function beginScript() {
    await app.navigate('ScriptForIntroVideo');
    await page.getByRole('checkbox').first().click();
    await button(page, 'Continue').click();
    await button(page, 'Create a script').click();
  }
  await beginScript();
  const part = (number: number) => page.getByRole('textbox', { name: `Part ${number}` });
  await part(1).fill('First wording');
  // Reloading wipes whatever lives in memory alone, so the wording can come back only from a
  // stored draft.
  await page.reload();
  await beginScript();
  await expect(part(1)).toHaveValue('First wording');
  await button(page, 'Continue').click();
  await part(1).fill('I am Rohan');
  await button(page, 'Back').click();
  await button(page, 'Create a script').click();
  await expect(part(1)).toHaveValue('I am Rohan');
  for (const number of [2, 3, 4, 5]) await part(number).fill(`Point ${number}`);
  await button(page, 'Continue').click();
  await button(page, "Let's Begin").click();
  await expect(page.getByText(/I am Rohan\s+Point 2/)).toBeVisible();
  await pickWith(button(page, 'Record'), film);
  // There is no other copy.
  await phone.pressNotification({ destination: 'RankingsPage' });
  await expect.poll(async () => (await app.stack()).at(-1)).toBe('RankingsPage');
  // Going home leads back to the unsent recording, where Upload is pressed. The stack shrinks to
  // one screen once nothing is left to send.
  await app.navigate('Dashboard');
  await button(page, 'Upload').click();
  await expect.poll(app.stack).toHaveLength(1);
  expect(introVideos.of(marketplace.state(), marketplace.state().accounts.named('partner'))).toHaveLength(1);
});
