import type { Doors } from '../harness/doors';
import { MINUTE, partsOf, startMorning } from '../harness/live';
import { expect, test } from '../walk';

const student = (marketplace: Doors, deed: 'ring' | 'answer' | 'reject', messageId?: number) =>
  marketplace.door<{ customData: string }>(`POST /dev/calls/${deed}`, { account: 'tutor', messageId });

const answers = async (marketplace: Doors) =>
  (await marketplace.requests('JOIN_INSTANT_CALL')).map(({ body }) => body);

test('of two calls the one that rings is joined, and a dead network does not hold a declined one', async ({
  app,
  marketplace,
  page,
  phone,
  signedInAs,
}) => {
  const { button } = partsOf(page);
  const ringing = page.getByRole('alertdialog', { name: 'Incoming call' });
  await signedInAs('tutor');
  const [first, second] = [await student(marketplace, 'ring'), await student(marketplace, 'ring')];
  const { messageId, member, notificationTitle } = JSON.parse(second.customData);
  await phone.push(first);
  await phone.push(second, { background: true });
  await phone.push(await student(marketplace, 'reject', JSON.parse(first.customData).messageId));
  await expect(ringing).toContainText(notificationTitle);
  await button('Accept').click();
  await button('Join').click();
  await button('Leave').click();
  await expect.poll(app.stack).toHaveLength(1);
  expect(await answers(marketplace)).toEqual([
    { toMember: member, messageId, instantCallId: messageId, action: 'YES' },
  ]);

  marketplace.hold('JOIN_INSTANT_CALL');
  // Wide enough for the phone panel.
  await page.setViewportSize({ width: 1280, height: 900 });
  await button('A student rings').click();
  await button('Decline').click();
  await expect.poll(() => answers(marketplace)).toMatchObject([{}, { action: 'NO' }]);
  await expect.poll(app.stack).toHaveLength(1);
});

test('a call is taken in the midst of a survey', async ({ app, marketplace, page, phone, signedInAs }) => {
  const { button } = partsOf(page);
  await marketplace.patchAccount('tutor', { showNPSForm: true });
  await signedInAs('tutor');
  await expect.poll(app.stack).toEqual(['NpsPage']);
  await phone.push(await student(marketplace, 'ring'));
  await button('Accept').click();
  await button('Join').click();
  await button('Leave').click();
  await expect.poll(app.stack).toEqual(['NpsPage']);
});

for (const setUp of [{ os: 'ios' }, { notificationsAllowed: false }] as const) {
  test(`where the phone shows no call, the app asks for the answer: ${JSON.stringify(setUp)}`, async ({
    app,
    marketplace,
    page,
    phone,
    signedInAs,
  }) => {
    const { button } = partsOf(page);
    const question = page.getByRole('dialog', { name: / is calling you$/ });
    await phone.set(setUp);
    const openHome = marketplace.hold('GET_USER_DETAILS');
    await signedInAs('tutor');
    const first = await student(marketplace, 'ring');
    await phone.push(first);
    await expect(question).toBeVisible();
    await phone.push(await student(marketplace, 'reject'));
    await expect(question).toBeHidden();
    openHome();
    await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
    await phone.push(first);
    await expect(question).toBeHidden();

    await phone.push(await student(marketplace, 'ring'), { background: true });
    await phone.background();
    await expect(question).toBeVisible();
    await phone.pressNotification({ destination: 'DEFAULT' });
    await question.getByRole('button', { name: 'Accept' }).click();
    await button('Join').click();
    expect(await answers(marketplace)).toMatchObject([{ action: 'YES' }]);
  });
}

test('a call that is still connecting outlasts the press on a notification that leads home', async ({
  app,
  marketplace,
  page,
  phone,
  signedInAs,
}) => {
  const { button } = partsOf(page);
  await signedInAs('tutor');
  const letThrough = marketplace.hold('JOIN_INSTANT_CALL');
  await phone.push(await student(marketplace, 'ring'));
  await button('Accept').click();
  await expect.poll(() => answers(marketplace)).toHaveLength(1);
  await phone.pressNotification({ destination: 'DEFAULT' });
  letThrough();
  await button('Join').click();
  await button('Leave').click();
  await expect.poll(app.stack).toHaveLength(1);
  expect(await answers(marketplace)).toMatchObject([{ action: 'YES' }]);
});

test('a call to a student is rejected, rings out, and is answered', async ({
  app,
  marketplace,
  page,
  phone,
  signedInAs,
}) => {
  const { button, text } = partsOf(page);
  const wait = await startMorning(page, marketplace);
  await signedInAs('tutor');
  const [chat] = await marketplace.door<{ seekerMemberId: number }[]>('GET /dev/chats?account=tutor');
  async function call() {
    const scheduled = page.waitForResponse(
      (reply) => /schedule/i.test(reply.url()) && reply.request().method() === 'POST',
    );
    await app.navigate('ConnectingCall', { callMember: chat?.seekerMemberId, providerName: 'Priya' });
    await (await scheduled).finished();
    await expect(text(/^5\d secs$/)).toBeVisible();
  }

  await call();
  await phone.back();
  await button('Cancel').click();
  await phone.push(await student(marketplace, 'reject'));
  await expect(text('Your call was rejected')).toBeVisible();
  await button('Okay').click();

  await call();
  const letThrough = marketplace.hold('JOIN_INSTANT_CALL');
  await wait(MINUTE);
  await expect(text('Your call was not answered')).toBeVisible();
  letThrough();
  await button('Okay').click();
  await expect.poll(app.stack).toHaveLength(1);

  await call();
  await phone.push(await student(marketplace, 'answer'));
  await expect(text('Joining as Ananya')).toBeVisible();
  expect(await answers(marketplace)).toMatchObject([{ action: 'AUTO_DECLINED' }, { action: 'YES' }]);
});
