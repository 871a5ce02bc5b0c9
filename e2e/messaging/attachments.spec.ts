import type { Page } from '@playwright/test';
import { entry, openMenu } from '../harness/accountMenu';
import { chatOf, EVERY_KIND } from '../harness/chat';
import { pickWith, sampleFile, samplePhoto } from '../harness/files';
import { expect, test } from '../walk';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** Not the input row's "Send", which shows until the picker has answered. */
const sendPreview = (page: Page) => page.getByTestId('preview').getByRole('button', { name: 'Send' }).click();

async function source(page: Page, name: string) {
  await button(page, 'Attach').click();
  return page.getByRole('menuitem', { name });
}

for (const useTarvex of [true, false]) {
  test(`of ten files the second meets an error page, the third is refused, and eight arrive once (${useTarvex ? 'upload service' : 'plain upload'})`, async ({
    page,
    marketplace,
    signedInAs,
    phone,
  }) => {
    await marketplace.patchAccount('tutor', { useTarvex });
    // A message that arrives by the socket tells as much as the answer that is held back below.
    await marketplace.door('POST /dev/socket/cut', { stayDown: true });
    await signedInAs('tutor');
    const chat = await chatOf(page, marketplace);
    await chat.open();
    await chat.input.fill('Half a sentence');
    const names = ['R&D #2.pdf', 'b.txt', '<b>c.exe', ...[...'defghij'].map((letter) => `${letter}.txt`)];
    await pickWith(await source(page, 'Document'), ...[...names, 'slip.txt'].map((name) => sampleFile(name)));
    await button(page, 'slip.txt').click();
    await button(page, 'Remove slip.txt').click();
    await expect(page.getByTestId('preview').getByText('j.txt')).toBeVisible();
    await page.getByRole('checkbox', { name: 'Allow student to download this file' }).click();

    const endpoint = useTarvex ? 'STORE_FILE_API_RESPONSE' : 'SEND_MULTIPLE_ATTACHMENT_MESSAGE';
    const release = marketplace.hold(endpoint);
    await marketplace.next(endpoint, { body: '<h1>We are upgrading</h1>' });
    await sendPreview(page);
    await expect(page.getByRole('dialog', { name: 'Sending' })).toContainText(
      /Sending Attachment 1 of 10.*100 %/,
    );
    release();
    await expect(page.getByText(/Some error occured\s+Not sent: b\.txt, <b>c\.exe/)).toBeVisible();
    await expect
      .poll(async () => (await phone.log()).filter(({ action }) => action === 'alerted'))
      .toHaveLength(1);
    await expect(chat.input).toHaveValue('Half a sentence');
    expect(await chat.files()).toMatchObject(
      names
        .filter((name) => !['b.txt', '<b>c.exe'].includes(name))
        .map((contentName) => ({ contentName, canDownload: true })),
    );
  });
}

test('a file whose reply was lost is not called unsent, once the chat can be read', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  await chat.untilLive();
  await pickWith(
    await source(page, 'Document'),
    ...['a.txt', 'b.txt', 'c.txt'].map((name) => sampleFile(name)),
  );
  await marketplace.next('FILE_UPLOAD_API', { drop: true });
  await marketplace.next('STORE_FILE_API_RESPONSE', { drop: 'reply' });
  await marketplace.next('GET_TUTOR_MESSAGES', { drop: true });
  await sendPreview(page);
  await expect(page.getByText(/Not sent: a\.txt$/)).toBeVisible();
  expect(await chat.files()).toMatchObject([
    { contentName: 'b.txt', canDownload: false },
    { contentName: 'c.txt', canDownload: false },
  ]);
});

test('a file that arrived unseen is not sent again, and the one behind it goes out', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await marketplace.door('POST /dev/socket/cut', { stayDown: true });
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  const choose = async (...names: string[]) =>
    pickWith(await source(page, 'Document'), ...names.map((name) => sampleFile(name)));
  await choose('a.txt', 'b.txt');
  await marketplace.next('STORE_FILE_API_RESPONSE', { drop: 'reply' });
  await marketplace.next('GET_TUTOR_MESSAGES', { drop: true, times: 99 });
  await sendPreview(page);
  await expect(page.getByText(/Not sent: a\.txt$/)).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button').click();

  await choose('a.txt', 'c.txt');
  await marketplace.clearNext();
  await sendPreview(page);
  await expect(page.getByText(/Not sent/)).toBeHidden();
  await expect
    .poll(chat.files)
    .toMatchObject([{ contentName: 'a.txt' }, { contentName: 'b.txt' }, { contentName: 'c.txt' }]);
});

test('a file arrives though another phone of the provider sends one of the same name meanwhile', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  await chat.untilLive();
  const release = marketplace.hold('FILE_UPLOAD_API');
  await pickWith(await source(page, 'Document'), sampleFile('Fees.txt'));
  await sendPreview(page);
  await expect(page.getByRole('dialog', { name: 'Sending' })).toContainText('100 %');
  const attachmentDetails = JSON.stringify({ unitId: 1, contentType: 'text/plain', contentName: 'Fees.txt' });
  await chat.student('write', {
    itemType: 'OUT',
    type: 'ATTACHMENT',
    size: '8 B',
    attachmentDetails,
  });
  await expect(chat.bubble('Fees.txt')).toHaveCount(1);
  release();
  await expect(chat.bubble('Fees.txt')).toHaveCount(2);
  expect(await chat.files()).toHaveLength(2);
});

test('a second recording waits for the first, which is seen on its way', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await marketplace.door('POST /dev/socket/cut', { stayDown: true });
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  const release = marketplace.hold('SEND_CLASS_RECORDING');
  // The chat would find the first one when it comes back from the list of recordings.
  await marketplace.next('GET_TUTOR_MESSAGES', { drop: true, times: 99 });
  for (const place of [0, 1]) {
    await (await source(page, 'Class Recording')).click();
    await page.getByTestId('recording').nth(place).click();
    await sendPreview(page);
    await expect(page.getByText('Sending Attachment')).toBeVisible();
  }
  expect(await marketplace.requests('SEND_CLASS_RECORDING')).toHaveLength(1);
  await marketplace.clearNext();
  release();
  await expect(chat.bubble('Class Recording')).toHaveCount(2);
  await expect(page.getByText('Sending Attachment')).toBeHidden();
});

test('a file on its way when the phone closes the app, or at a logout, is called unsent', async ({
  app,
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  marketplace.hold('FILE_UPLOAD_API', { times: 2 });
  await chat.open();
  await pickWith(await source(page, 'Document'), sampleFile('a.txt'));
  await sendPreview(page);
  await expect(page.getByRole('dialog', { name: 'Sending' })).toContainText('100 %');
  await page.reload();
  await chat.open();
  await expect(page.getByText(/Not sent: a\.txt$/)).toBeVisible();

  await pickWith(await source(page, 'Document'), sampleFile('a.txt'));
  await sendPreview(page);
  await expect(page.getByRole('dialog', { name: 'Sending' })).toContainText('100 %');
  await app.navigate('DashboardNavigationDrawer');
  await openMenu(page, 'Account');
  await entry(page, 'Logout').click();
  await expect.poll(app.stack).toEqual(['HomeScreen']);
  await expect(page.getByText('Files that were still being sent may not have arrived.')).toBeVisible();
  await signedInAs('tutor');
  await chat.open();
  await expect(page.getByText(/Not sent: a\.txt$/)).toBeVisible();
});

test('Back closes the sending dialog and the files go on; whoever has left is told in one message what failed', async ({
  page,
  marketplace,
  signedInAs,
  phone,
}) => {
  await page.clock.install();
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  await pickWith(
    await source(page, 'Document'),
    ...['a.txt', 'b.txt', 'c.txt'].map((name) => sampleFile(name)),
  );
  const release = marketplace.hold('GET_FILE_UPLOAD_SIGNATURE', { drop: true });
  await marketplace.next('GET_FILE_UPLOAD_SIGNATURE', { drop: true });
  await sendPreview(page);
  const dialog = page.getByRole('dialog', { name: 'Sending' });
  await expect(dialog).toBeVisible();
  await phone.back();
  await expect(dialog).toBeHidden();
  await expect(page.getByText('Sending Attachment 1 of 3')).toBeVisible();
  await phone.back();
  await expect(chat.input).toBeHidden();
  release();
  await expect(page.getByText(`Unable to send a.txt, b.txt to ${chat.name}`)).toBeVisible();
  await expect.poll(chat.files).toMatchObject([{ contentName: 'c.txt' }]);
  await page.clock.runFor(1000);
  expect((await phone.log()).filter(({ action }) => action === 'alerted')).toEqual([]);
});

test('stored files, a recording and a photo are sent; a refusal and a missing permission are told', async ({
  app,
  page,
  marketplace,
  signedInAs,
  phone,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();

  await (await source(page, 'Brivolo Files')).click();
  const choosing = await app.stack();
  // What is chosen for another student on the way goes to that one.
  const { seekerMemberId, name } = await chatOf(page, marketplace, EVERY_KIND);
  const customData = JSON.stringify({ seekerMemberId, headerTitle: name });
  await phone.pressNotification({ destination: 'CONTACTED_CHAT_BOX', customData });
  await (await source(page, 'Brivolo Files')).click();
  await page.getByRole('checkbox', { name: /Revision guide/ }).click();
  await button(page, 'Next').click();
  await expect(page.getByTestId('preview')).toContainText('Revision guide');
  expect(await app.stack()).toEqual([...choosing, 'NewMessageScreen']);
  await phone.back();
  await phone.back();

  await page.getByRole('checkbox', { name: /Worksheet 1/ }).click();
  // The same chat once more on top of them has files of its own.
  const { seekerMemberId: sameStudent } = chat;
  await phone.pressNotification({
    destination: 'CONTACTED_CHAT_BOX',
    customData: JSON.stringify({ seekerMemberId: sameStudent }),
  });
  await (await source(page, 'Brivolo Files')).click();
  expect(await app.stack()).toEqual([...choosing, 'NewMessageScreen', 'BrivoloFileManager']);
  await phone.back();
  await phone.back();
  await button(page, 'Sort').click();
  await page.getByRole('radio', { name: 'Sort By Name' }).click();
  // The list reuses its rows, so their order in the page says nothing.
  const topOf = async (name: string) => (await page.getByText(name).boundingBox())?.y ?? Number.NaN;
  await expect
    .poll(
      async () => (await topOf('An introduction to the course,...s.mp4')) < (await topOf('Revision guide')),
    )
    .toBe(true);
  await page.getByRole('checkbox', { name: /Listening/ }).click();
  // Its second half must not press the preview's "Send".
  await button(page, 'Next').dblclick();
  await sendPreview(page);
  await expect.poll(chat.files).toMatchObject([
    { contentName: 'Worksheet 1.png', canDownload: false },
    { contentName: 'Listening exercise.mp3', canDownload: false },
  ]);

  await marketplace.next('SEND_CLASS_RECORDING', { body: { success: false, message: 'It was deleted.' } });
  for (const isRefused of [true, false]) {
    await (await source(page, 'Class Recording')).click();
    await page.getByTestId('recording').first().click();
    await sendPreview(page);
    await expect(page.getByText('It was deleted.')).toBeVisible({ visible: isRefused });
    await expect(chat.bubble('Class Recording')).toHaveCount(isRefused ? 0 : 1);
    if (isRefused) await page.getByRole('alertdialog').getByRole('button').click();
  }

  await pickWith(button(page, 'Take a photo'), samplePhoto());
  await sendPreview(page);
  await expect(button(page, /^IMG_\d+\.jpg$/)).toBeVisible();

  // An iPhone may convert a video for a minute. Meanwhile something else is chosen.
  const lateVideos = [];
  for (const _ of ['first', 'second']) {
    const gallery = await source(page, 'Gallery');
    lateVideos.push((await Promise.all([page.waitForEvent('filechooser'), gallery.click()]))[0]);
  }
  await pickWith(await source(page, 'Document'), sampleFile('notes.txt'));
  await expect(page.getByTestId('preview')).toContainText('notes.txt');
  for (const video of lateVideos) await video.setFiles(sampleFile('clip.mp4', 'video/mp4'));
  await sendPreview(page);
  for (const _ of lateVideos) {
    await expect(page.getByTestId('preview')).toContainText(/IMG_\d+\.mp4/);
    await sendPreview(page);
  }
  const video = { contentName: expect.stringMatching(/\.mp4$/) };
  await expect
    .poll(async () => (await chat.files()).slice(-3))
    .toMatchObject([{ contentName: 'notes.txt' }, video, video]);

  await phone.set({ cameraAllowed: false });
  await button(page, 'Take a photo').click();
  await expect(page.getByRole('heading', { name: 'Allow Camera Access' })).toBeVisible();
  await button(page, 'Go to Settings').click();
  await expect.poll(async () => (await phone.log()).map(({ action }) => action)).toContain('opened settings');
});

test('a sent page or drawing runs no script, and is saved under a harmless name; what cannot be shown can always be saved', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  const script = '<script>document.getElementById("word").textContent = "ran"</script>';
  await pickWith(
    await source(page, 'Document'),
    sampleFile('../../x.html', 'text/html', `<p id="word">still</p>${script}`),
    sampleFile(
      'y.svg',
      'image/svg+xml',
      `<svg xmlns="http://www.w3.org/2000/svg"><text id="word" y="20">still</text>${script}</svg>`,
    ),
  );
  await expect(page.getByText('Note: Student will be able to download this file')).toBeVisible();
  await sendPreview(page);

  for (const [name, saved] of [
    ['x.html', /^x_\d+\.html$/],
    ['y.svg', /^y_\d+\.svg$/],
  ] as const) {
    await page.getByRole('button', { name }).click();
    const [download] = await Promise.all([page.waitForEvent('download'), button(page, 'Download').click()]);
    expect(download.suggestedFilename()).toMatch(saved);
    await expect(page.frameLocator(`iframe[title$="${name}"]`).locator('#word')).toHaveText('still');
    await button(page, 'Back').click();
  }

  await chat.student('write', {
    type: 'ATTACHMENT',
    size: '2 MB',
    attachmentDetails: JSON.stringify({
      unitId: 7,
      contentType: 'application/zip',
      contentName: 'Essay.zip',
    }),
    fileContentUrl: `${marketplace.url}/sample-media/course/guide.pdf`,
  });
  await page.getByRole('button', { name: 'Essay.zip' }).click();
  await expect(page.getByText("This kind of file can't be shown here.")).toBeVisible();
  await button(page, 'Download').click({ trial: true });
});
