import type { Page } from '@playwright/test';
import { HOUR } from '../../marketplace/world/clock';
import { chatOf, EVERY_KIND } from '../harness/chat';
import { startAt } from '../harness/clocks';
import { doubleTap } from '../harness/taps';
import { expect, test } from '../walk';

/** Turns the mouse wheel, as a reader does, until the condition holds. */
async function wheelUp(page: Page, until: () => Promise<boolean>) {
  await page.mouse.move(200, 400);
  await expect
    .poll(() => page.mouse.wheel(0, -250).then(until), { intervals: [50], timeout: 30_000 })
    .toBe(true);
}

test('the thread list pages, searches by name, and follows what was read and written', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('partner');
  const chat = await chatOf(page, marketplace, 0, 'partner');
  await chat.student('write', { messageInfo: 'One <b>more</b> question' });
  await marketplace.door(`PATCH /dev/enquiries/${chat.enquiryId}`, {
    student: { name: 'R&D #1 <img src=x>Club' },
  });
  await page.reload();
  await page.getByRole('tab', { name: /^Messages/ }).click();
  const rows = page.getByTestId('thread');
  await expect(rows.filter({ hasText: 'One more question' })).toContainText('Tuition2');
  await rows.last().scrollIntoViewIfNeeded();
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 1500);
  await expect
    .poll(async () => (await marketplace.requests('GET_ENQUIRY_MESSAGES')).map(({ body }) => body))
    .toContainEqual(expect.objectContaining({ offset: 20, max: 20 }));

  await page.getByRole('button', { name: 'Search', exact: true }).click();
  await page.getByRole('searchbox').fill('r&d #');
  await expect(rows).toHaveText([/R&D #1 Club/]);
  await rows.click();
  // What was not seen stays unread, also when it was answered.
  await expect(chat.bubble('One more question')).toBeVisible();
  await chat.send('Ask away');
  await expect(chat.input).toHaveValue('');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(rows).toHaveText([/TuitionYou: Ask away$/]);
  await page.getByRole('link', { name: 'Cancel' }).click();
  await expect(rows.nth(5)).toBeVisible();
});

test('a thread that was read over a slow line loses its count, though the list was loaded before the server knew', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.student('write', { messageInfo: 'Are you there?' });
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  await page.route(/sendReadMessagesEvent/, async (route) => {
    await arrival;
    await route.continue();
  });
  await chat.open();
  await page.getByRole('button', { name: 'Back' }).click();
  const count = page
    .getByTestId('thread')
    .filter({ hasText: chat.name })
    .getByLabel(/unread/);
  await expect(count).toBeVisible();
  arrive();
  await expect(count).toBeHidden();
});

test('an app that is left open overnight calls its conversations those of yesterday', async ({
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  const wait = await startAt(page, marketplace, new Date(2027, 0, 20, 21).getTime());
  await signedInAs('tutor');
  await page.getByRole('tab', { name: /^Messages/ }).click();
  const rows = page.getByTestId('thread');
  await expect(rows.nth(1)).toContainText(/\d[ap]m/);

  await wait(12 * HOUR);
  await phone.background();
  await expect(rows.nth(1)).toContainText('Yesterday');
});

test('a long conversation opens with one page, and keeps the place when older or new messages come', async ({
  phone,
  page,
  marketplace,
  signedInAs,
}) => {
  await marketplace.world('busy');
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  const pages = async () =>
    (await marketplace.requests('GET_TUTOR_MESSAGES')).map(({ query }) => Number(query.offset));
  await expect(chat.bubble('(10000)')).toBeInViewport({ ratio: 0.98 });
  await chat.untilLive();
  expect((await pages()).filter((offset) => offset > 0)).toEqual([]);

  // Twice: a socket that was slow to connect has the first page asked for once more.
  const release = marketplace.hold('GET_TUTOR_MESSAGES', { times: 2 });
  await wheelUp(
    page,
    async () =>
      (await page
        .getByText('Be Careful')
        .boundingBox()
        .then((box) => box?.y ?? 0)) > 56,
  );
  const placeOf = async (text: string) => Math.round((await chat.bubble(text).boundingBox())?.y ?? 0);
  const place = await placeOf('(9991)');
  release();
  await expect(chat.bubble('(9990)')).toBeVisible();
  await expect.poll(() => placeOf('(9991)')).toBe(place);
  const chimes = async () => (await phone.log()).filter(({ action }) => action === 'played');
  await chat.student('write', { messageInfo: 'Meanwhile' });
  await expect.poll(chimes).toHaveLength(1);
  await expect.poll(() => placeOf('(9991)')).toBe(place);
  expect(Math.max(...(await pages())), 'paging stops a screen ahead of the reader').toBeLessThanOrEqual(30);

  await wheelUp(page, async () => Math.max(...(await pages())) >= 100);
  expect(await page.getByTestId('message').count()).toBeLessThan(45);
  const numbers = (await page.getByTestId('message').allTextContents()).flatMap(
    (text) => text.match(/(?<=\()\d+(?=\))/)?.map(Number) ?? [],
  );
  expect(numbers.length).toBeGreaterThan(5);
  expect(numbers, 'a screen reader meets them as they stand').toEqual(numbers.toSorted((a, b) => a - b));
  await expect(page.getByTestId('day-in-view'), 'no chip stays over the words').toBeHidden();
  expect((await phone.log()).filter(({ action }) => action === 'announced')).toMatchObject([
    { subject: `${chat.name}: Meanwhile` },
  ]);

  await chat.send('Back at the end');
  await expect(chat.bubble('Back at the end')).toBeInViewport({ ratio: 0.98 });
  await chat.student('write', { messageInfo: 'And another' });
  await expect(chat.bubble('And another')).toBeInViewport({ ratio: 0.98 });

  // A tablet is turned, with its keyboard up.
  await page.setViewportSize({ width: 820, height: 850 });
  await expect(chat.bubble('And another')).toBeInViewport({ ratio: 0.98 });
  await page.setViewportSize({ width: 1180, height: 380 });
  await chat.student('write', { messageInfo: 'Still there?' });
  await expect(chat.bubble('Still there?')).toBeInViewport({ ratio: 0.98 });
});

test('one recording plays at a time, and a call link asks for a masked number', async ({
  page,
  marketplace,
  signedInAs,
  phone,
}) => {
  await signedInAs('partner');
  const chat = await chatOf(page, marketplace, EVERY_KIND, 'partner');
  await chat.open();
  await wheelUp(
    page,
    async () =>
      ((await page.getByText('For your Safety').boundingBox())?.y ?? 0) > 56 &&
      chat.bubble('weekday evening').isVisible(),
  );

  const call = chat.bubble('Outgoing Call');
  await call.getByRole('slider').click();
  await expect(call).toContainText(/0:0[34]/);
  const otherCall = chat.bubble('Incoming Call').filter({ has: page.getByRole('slider') });
  await otherCall.getByRole('button', { name: 'Play' }).click();
  await call.getByRole('button', { name: 'Play' }).click();
  await expect(otherCall.getByRole('button', { name: 'Play' })).toBeVisible();
  await expect(call).toContainText('0:06');
  await expect(call.getByRole('button', { name: 'Play' })).toBeVisible();
  await expect(call).toContainText('0:08');

  await chat.bubble('ring me any time').getByRole('link').click();
  const number = page.getByRole('link', { name: /^080471/ });
  const first = await number.innerText();
  await page.getByRole('button', { name: 'Get another number' }).click();
  await expect(number).not.toHaveText(first);
  await number.click();
  expect((await phone.log()).at(-1)).toMatchObject({ action: 'dialled', subject: await number.innerText() });
  const [asked] = await marketplace.requests('VIRTUAL_NUMBER_FOR_MEMBER');
  expect(asked?.query).toMatchObject({
    callMember: String(chat.seekerMemberId),
    messageId: '12',
    index: '0',
  });
});

test('an own message is relayed to WhatsApp for two coins though the reply is lost, and deleted for everyone', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace, EVERY_KIND);
  await chat.open();
  const { coins } = await marketplace.account('tutor');
  // A refusal is told at once, also over a slow line.
  const send = page.getByRole('button', { name: 'Send on Whatsapp' });
  await marketplace.next('SEND_WHATAPP_MESSAGE', { body: { success: false, message: 'Not just now.' } });
  const showConversation = marketplace.hold('GET_TUTOR_MESSAGES', { times: 9 });
  await send.click();
  await expect(page.getByText('Not just now.')).toBeVisible();
  await marketplace.clearNext();
  showConversation();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(send).not.toHaveAttribute('aria-busy', 'true');
  await marketplace.next('SEND_WHATAPP_MESSAGE', { drop: 'reply' });
  await send.dblclick();
  await expect(page.getByText('Sent on Whatsapp')).toBeVisible();
  expect((await marketplace.account('tutor')).coins).toBe(coins - 2);
  const [relay] = await marketplace.requests('SEND_WHATAPP_MESSAGE');
  expect(relay?.query).toMatchObject({ toMemberId: String(chat.seekerMemberId) });

  await chat.bubble('that is the one').getByText('that is the one').click({ delay: 700 });
  await page.getByRole('menuitem', { name: 'Delete for Everyone' }).click();
  await expect(chat.bubble('You deleted this message')).toBeVisible();
});

test('a student is blocked and unblocked; blocked by the student, only support is left', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  await page.getByRole('button', { name: 'More options' }).click();
  await page.getByRole('menuitem', { name: 'Block User' }).click();
  await marketplace.next('REPORT_AND_BLOCK_USER', { drop: true });
  await page.getByRole('button', { name: 'Block and Report' }).click();
  await expect(page.getByText(/^Unable to reach Brivolo/)).toBeVisible();
  await marketplace.next('REPORT_AND_BLOCK_USER', { body: { success: false, message: 'Not now.' } });
  await page.getByRole('button', { name: 'Block and Report' }).click();
  await expect(page.getByText('Not now.')).toBeVisible();
  await page.getByRole('button', { name: 'Block and Report' }).click();
  await expect(chat.input).toBeHidden();
  await page.getByRole('link', { name: 'Click to Unblock' }).click();
  await marketplace.next('BLOCK_USER', { drop: 'reply' });
  await page.getByRole('button', { name: 'Unblock' }).click();
  await expect(chat.input).toBeVisible();

  await chat.patch({ blockedMemberId: (await marketplace.account('tutor')).memberId });
  await page.getByRole('button', { name: 'Back' }).click();
  await chat.open();
  await expect(page.getByRole('button', { name: 'More options' })).toBeHidden();
  await page.getByRole('button', { name: 'Call', exact: true }).click();
  await expect(page.getByRole('link', { name: 'Contact Support' })).toBeVisible();
});

test("Call follows the enquiry's phone value, and dials only a real number", async ({
  page,
  marketplace,
  signedInAs,
  phone,
}) => {
  await signedInAs('tutor');
  const chat = await chatOf(page, marketplace);
  await chat.open();
  const call = page.getByRole('button', { name: 'Call', exact: true });
  const popups = { hidden: 'Hidden', notAllowed: 'only via a message.', masked: 'virtual number' };
  for (const [phoneAccess, text] of Object.entries(popups)) {
    await marketplace.door(`PATCH /dev/enquiries/${chat.enquiryId}`, { phoneAccess });
    await call.click();
    await expect(page.getByRole('dialog')).toContainText(text);
    await page.getByRole('button', { name: 'Close', exact: true }).click();
  }
  await marketplace.door(`PATCH /dev/enquiries/${chat.enquiryId}`, { phoneAccess: 'open' });
  await doubleTap(call);
  const dialled = async () => (await phone.log()).filter(({ action }) => action === 'dialled');
  await expect.poll(dialled).toMatchObject([{ subject: expect.stringMatching(/^98\d{8}$/) }]);
  expect(await marketplace.requests('VIRTUAL_NUMBER_FOR_MEMBER')).toHaveLength(1);
});
