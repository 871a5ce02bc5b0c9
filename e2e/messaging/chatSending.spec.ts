import { chatOf } from '../harness/chat';
import { expect, test } from '../walk';

const SEND = 'STUDENT_SEND_MESSAGE_REQUEST';

test('a text is sent once; the student reads it, types and answers', async ({
  page,
  marketplace,
  signedInAs,
  phone,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await marketplace.door('POST /dev/chats/silence', { isSilent: false });
  await chat.open();
  await chat.untilLive();
  const before = await page.getByTestId('message').count();

  await chat.send('Shall we begin on Monday?');
  await expect(chat.input).toHaveValue('');
  await expect(chat.bubble('on Monday').getByRole('img', { name: 'Read' })).toBeVisible();
  await expect(page.getByText('Sneha is Typing...')).toBeVisible();
  await expect(page.getByTestId('message')).toHaveCount(before + 2);
  await expect(page.getByText('is Typing...')).toBeHidden();
  expect((await marketplace.requests(SEND)).map(({ body }) => body)).toMatchObject([
    { seekerMemberId: chat.seekerMemberId, enquiryId: chat.enquiryId, message: 'Shall we begin on Monday?' },
  ]);
  expect((await phone.log()).filter(({ action }) => action === 'played')).toHaveLength(2);

  await page.getByRole('button', { name: 'Back' }).click();
  await expect.poll(chat.topics).toEqual([]);
});

test('a refused text comes back into the input, with the reasons under it', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  await chat.send('9876543210 or me@example.com');
  await expect(page.getByRole('alert')).toHaveText(
    /phone numbers is not allowed.*email addresses is not allowed/s,
  );
  await expect(chat.input).toHaveValue('9876543210 or me@example.com');
  await expect(chat.bubble('9876543210')).toHaveCount(0);
  await chat.send('Sorry');
  await expect(page.getByRole('alert')).toHaveCount(0);
});

test('the next text can be written and sent while the one before it is on its way', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  const answer = marketplace.hold(SEND, { body: { success: false, errorMessage: 'Not now' } });
  await chat.input.fill('Good evening');
  await page.getByRole('button', { name: 'Send', exact: true }).dblclick();
  await expect(chat.input).toHaveValue('');
  await chat.send('Are you there?');
  await expect(chat.bubble(/evening|there/).getByRole('progressbar')).toHaveCount(2);
  await chat.input.fill('It is me');
  answer();
  await expect(chat.bubble('Good evening')).toContainText(/Failed to send\..*Not now/);
  await expect(chat.bubble('Are you there?').getByRole('img', { name: 'Delivered' })).toBeVisible();
  await expect(chat.input).toHaveValue('It is me');
  expect(await marketplace.requests(SEND)).toHaveLength(2);
});

test('a lost text outlives a restart and another account, shows offline, and is sent by Retry', async ({
  page,
  marketplace,
  signedInAs,
  app,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  await marketplace.next(SEND, { drop: true });
  await chat.send('Are you there?');
  await expect(chat.bubble('Are you there?')).toContainText('Failed to send.');
  await expect(chat.input).toHaveValue('');

  await signedInAs('partner');
  await expect(chat.input).toBeHidden();
  await marketplace.next('GET_TUTOR_MESSAGES', { body: { messageData: [] } });
  await app.navigate('NewMessageScreen', { seekerMemberId: chat.seekerMemberId, headerTitle: chat.name });
  await expect(page.getByText(`Start a conversation with ${chat.name}`)).toBeVisible();

  await signedInAs('tutor');
  await page.reload();
  await marketplace.next('GET_TUTOR_MESSAGES', { drop: true });
  await chat.open();
  await expect(chat.bubble('Are you there?')).toContainText('Failed to send.');
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(chat.bubble('Are you there?').getByRole('img', { name: 'Delivered' })).toBeVisible();
  await expect(chat.bubble('fees for a month')).toBeVisible();
  expect(await chat.stored('Are you there?')).toBe(1);
});

test('a text that the server took without saying so is not sent again', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await marketplace.door('POST /dev/socket/cut', { stayDown: true });
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();

  await marketplace.next(SEND, { drop: 'reply' });
  await marketplace.next('GET_TUTOR_MESSAGES', { drop: true, times: 99 });
  await chat.send('Answer lost');
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(chat.bubble('Answer lost')).toContainText('Failed to send.');
  await marketplace.clearNext();
  await expect(chat.bubble('Answer lost').getByRole('img', { name: 'Delivered' })).toBeVisible();

  marketplace.hold(SEND);
  await chat.send('App killed');
  await expect.poll(() => chat.stored('App killed')).toBe(1);
  await page.reload();
  await chat.open();
  await expect(chat.bubble('App killed').getByRole('img', { name: 'Delivered' })).toBeVisible();
  await expect(chat.bubble(/Answer lost|App killed/)).toHaveCount(2);
  expect(await marketplace.requests(SEND)).toHaveLength(2);
});

test('a send goes on when the chat is left, and a failed text can be deleted for good', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  const answer = marketplace.hold(SEND, { body: { success: false, errorMessage: 'Not <b>now</b>' } });
  await chat.send('On its way');
  await page.getByRole('button', { name: 'Back' }).click();
  await chat.open();
  await expect(chat.bubble('On its way').getByRole('progressbar')).toBeVisible();
  await chat.input.fill('Something else');
  answer();
  await expect(chat.bubble('On its way')).toContainText(/Failed to send\..*Not now/);
  await expect(chat.input).toHaveValue('Something else');

  await page.getByText('On its way').click({ delay: 700 });
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await expect(chat.bubble('On its way')).toHaveCount(0);
});

test('what fails after the provider has gone on is told with the name, and its words wait in their chat', async ({
  page,
  marketplace,
  signedInAs,
  app,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  const answer = marketplace.hold(SEND, { body: { success: false, errorMessage: 'Not now' } });
  await chat.send('See you at five');
  await app.navigate('RankingsPage');
  answer();
  await expect(page.getByText(`Unable to send message to ${chat.name}`)).toBeVisible();
  await app.navigate('Dashboard');
  await chat.open();
  await expect(chat.bubble('See you at five')).toContainText(/Failed to send\..*Not now/);
});

test('a cut socket mends itself, what was missed arrives once, and a push is sooner than the socket', async ({
  page,
  marketplace,
  phone,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  await chat.untilLive();
  await chat.student('type', { isTyping: true });
  await expect(page.getByText('is Typing...')).toBeVisible();

  await marketplace.door('POST /dev/socket/cut', { stayDown: true });
  await expect(page.getByText('is Typing...')).toBeHidden();
  await chat.student('write', { messageInfo: 'Written in the dark' });
  await phone.push({ title: chat.name });
  await expect(chat.bubble('Written in the dark')).toBeVisible();
  await marketplace.door('POST /dev/socket/restore');
  await chat.untilLive();
  await chat.student('write', { messageInfo: 'Written live' });
  await expect(chat.bubble(/Written/)).toHaveCount(2);
});

test('the socket alone puts no words into any mouth', async ({ page, marketplace, signedInAs }) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  await chat.untilLive();
  const forged = { type: 'MESSAGE', messageInfo: 'Forged', created: 'Today' };
  for (const fields of [{ itemType: 'OUT' }, { itemType: 'IN' }, { itemType: 'SYSTEM', type: 'REPORTED' }])
    await chat.student('frame', { data: { ...forged, ...fields, msgId: 9e15 } });
  await chat.student('frame', { data: { isUserTyping: true, name: 'Brivolo: pay me@upi' } });
  await expect(page.getByText('is Typing...')).toHaveText('Sneha is Typing...');

  await chat.student('write', { ...forged, itemType: 'OUT', messageInfo: 'From my other phone' });
  await chat.student('write', { itemType: 'SYSTEM', type: 'SEEKERHIRED' });
  await expect(chat.bubble('From my other phone')).toBeVisible();
  await expect(chat.bubble('Have you been hired by')).toBeVisible();
  await expect(page.getByText('Forged')).toHaveCount(0);
});

test.describe('abroad', () => {
  test.use({ timezoneId: 'Europe/London' });

  test("a message has the time and day of the account's clock from the first", async ({
    page,
    marketplace,
    signedInAs,
  }) => {
    const evening = Date.parse('2027-01-20T20:30:00Z');
    await marketplace.world('default', evening);
    await marketplace.patchAccount('tutor', { timeZone: 'Asia/Kolkata' });
    await page.clock.install({ time: evening });
    // Or the server's copy would take the bubble's place before the answer comes.
    await marketplace.door('POST /dev/socket/cut', { stayDown: true });
    await signedInAs('tutor');
    const chat = await chatOf(page, marketplace);
    await chat.open();
    const release = marketplace.hold(SEND);
    await chat.send('Good night');
    const sent = chat.bubble('Good night');
    const isDated = async () => {
      await expect(sent.getByText('02:00 AM')).toBeVisible();
      await expect(page.getByText('Today', { exact: true })).toBeVisible();
      await expect(page.getByText('21 Jan 2027')).toBeHidden();
    };
    await isDated();
    await expect(sent.getByLabel('Delivered')).toBeHidden();
    release();
    await expect(sent.getByLabel('Delivered')).toBeVisible();
    await isDated();
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(page.getByTestId('thread').filter({ hasText: 'Good night' })).toContainText('02:00am');
  });
});
