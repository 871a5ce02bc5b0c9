import { DESTINATION, WEB_STEP } from '@/services/navigation/DESTINATION';
import { leaveStepsOpen } from '../harness/openSteps';
import { expect, test } from '../walk';

const HOME = 'DashboardNavigationDrawer';
const LIVE_CLASS = 'https://brivolo.example/course2/liveClass?id=42';

test('every step opens its screen, alone in its stack', async ({ app, marketplace, signedInAs }) => {
  test.slow();
  leaveStepsOpen(marketplace, 'tutor');
  for (const [nextStep, route] of Object.entries(DESTINATION)) {
    if (route === WEB_STEP) continue;
    await marketplace.patchAccount('tutor', { nextStep });
    await signedInAs('tutor');
    await expect.poll(app.stack, { message: nextStep, intervals: [50] }).toEqual([route]);
  }
});

for (const [what, reply] of Object.entries({
  'a lost connection': { drop: true },
  'a page of HTML': { body: '<html>' },
  'a reply without a user': { body: { nextStep: 'DASHBOARD' } },
  'an unknown step': { body: { user: { userid: 1001, memberEnabled: true }, nextStep: 'constructor' } },
})) {
  test(`${what} at the start leaves a way on`, async ({ app, page, marketplace, signedInAs }) => {
    await marketplace.next('GET_USER_DETAILS', reply);
    await signedInAs('tutor');
    await expect(page.getByRole('link', { name: 'Logout' })).toBeVisible();
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect.poll(app.stack).toEqual([HOME]);
  });
}

test('a start while the server is down leads on by itself once it is back', async ({
  app,
  page,
  marketplace,
  signedInAs,
}) => {
  await page.clock.install();
  await marketplace.next('GET_USER_DETAILS', { status: 502, times: 2 });
  await signedInAs('tutor');
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await expect
    .poll(async () => {
      await page.clock.fastForward(10_000);
      return app.stack();
    })
    .toEqual([HOME]);
});

const storedSecrets = () =>
  new Promise((resolve) => {
    const opening = indexedDB.open('keystore');
    opening.onsuccess = () => {
      const names = opening.result.transaction('secrets').objectStore('secrets').getAllKeys();
      names.onsuccess = () => resolve(names.result);
    };
  });

test('a session that the server has ended leads to the welcome screen, for good', async ({
  app,
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  await expect.poll(app.stack).toEqual([HOME]);
  await marketplace.endSessions('tutor');
  await page.reload();
  await expect.poll(app.stack).toEqual(['HomeScreen']);
  // The phone deletes the token while the welcome screen shows already, and a reload would cut that off.
  await expect.poll(() => page.evaluate(storedSecrets)).toEqual([]);

  await marketplace.clearRequests();
  await page.reload();
  await expect.poll(app.stack).toEqual(['HomeScreen']);
  expect(await marketplace.requests('GET_USER_DETAILS')).toEqual([]);
});

test('a step on the web site opens signed in, once though the phone closes the app behind it, and leads on', async ({
  app,
  page,
  context,
  signedInAs,
}) => {
  const opening = context.waitForEvent('page');
  await signedInAs('webstep');
  const undone = await opening;
  await expect(undone.getByRole('button', { name: 'Finish this step' })).toBeVisible();
  expect(await undone.evaluate(() => window.opener === null)).toBe(true);
  await undone.close();
  await expect(page.getByRole('link', { name: 'Logout' })).toBeVisible();
  expect(context.pages()).toHaveLength(1);

  const reopening = context.waitForEvent('page');
  await page.getByRole('button', { name: 'Try again' }).click();
  await (await reopening).waitForLoadState();
  await page.reload();
  await expect(page.getByRole('link', { name: 'Logout' })).toBeVisible();

  const finishing = context.waitForEvent('page');
  await page.getByRole('button', { name: 'Try again' }).click();
  const site = await finishing;
  await site.getByRole('button', { name: 'Finish this step' }).click();
  await expect(site.getByRole('button', { name: 'Finish this step' })).toBeHidden();
  await site.close();
  await expect.poll(app.stack).toEqual([HOME]);
});

test('a link waits for home and opens on top; Back returns, then asks', async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  const release = marketplace.hold('GET_USER_DETAILS');
  await signedInAs('tutor');
  await phone.openLink(LIVE_CLASS);
  expect(await app.stack()).toEqual(['AuthLoadingScreen']);
  release();
  await expect.poll(app.stack).toEqual([HOME, 'ZoomClassLauncher']);

  await phone.back();
  await expect.poll(app.stack).toEqual([HOME]);
  await phone.back();
  await expect(page.getByText('Do you really want to close the app ?')).toBeVisible();
  await page.getByRole('button', { name: 'YES' }).click();
  await expect.poll(phone.log).toContainEqual(expect.objectContaining({ action: 'closed the app' }));
});

test('a link opens nothing for a closed account, nor later for the next one', async ({
  app,
  phone,
  signedInAs,
}) => {
  await signedInAs('closed');
  await expect.poll(app.stack).toEqual(['ProfileClosed']);
  await phone.openLink(LIVE_CLASS);
  await phone.back();
  expect(await app.stack()).toEqual(['ProfileClosed']);
  await signedInAs('tutor');
  await expect.poll(app.stack).toEqual([HOME]);
});
