import { loginOf } from '../harness/login';
import { expect, test } from '../walk';

const HOME = 'DashboardNavigationDrawer';

for (const [account, route, text] of [
  ['incomplete', 'Incomplete', 'Please complete your profile'],
  ['inactive', 'Inactive', 'Your Profile is currently inactive.'],
  ['rejected', 'Reject', 'Your Profile has been Rejected.'],
  ['closed', 'ProfileClosed', 'Your Profile is currently closed.'],
  ['learner', 'WrongAppScreen', 'Oops, you are on the wrong app!'],
  ['newcomer', 'MainEnrollmentPage', 'Continue building your profile'],
  ['subscriber', 'UpgradePlanPageForAuth', 'Upgrade to Premium Membership'],
] as const) {
  test(`${account}: stopped at sign-in and at a restart, and can make room for another account`, async ({
    app,
    page,
    phone,
    marketplace,
  }) => {
    const login = loginOf(page);
    await login.as(account);
    await expect(page.getByText(text)).toBeVisible();
    await phone.back();
    await login.button('NO').click();
    expect(await app.stack()).toEqual([route]);
    await page.reload();
    await expect(page.getByText(text)).toBeVisible();

    await page.getByText(/^log ?out$/i).click();
    await login.as('tutor');
    await expect.poll(app.stack).toEqual([HOME]);
    expect(await marketplace.requests('LOGOUT_USER')).toHaveLength(1);
    expect(await page.evaluate(() => localStorage.getItem('app:COMPLETE_PROFILE_URL'))).toBeNull();
  });
}

for (const [account, route, label] of [
  ['incomplete', 'Incomplete', 'Complete Profile'],
  ['inactive', 'Inactive', 'ACTIVATE YOUR PROFILE'],
] as const) {
  test(`${account}: only finishing the profile on the web site leads home`, async ({
    app,
    page,
    context,
    signedInAs,
  }) => {
    await signedInAs(account);
    async function openSite() {
      const opening = context.waitForEvent('page');
      await page.getByRole('button', { name: label }).click();
      const site = await opening;
      await expect(site.getByText('/newProvider/completeProfile')).toBeVisible();
      return site;
    }

    const untouched = await openSite();
    const refreshed = page.waitForEvent('requestfinished', (request) =>
      request.url().includes('fetchUserData'),
    );
    await untouched.close();
    await refreshed;

    const site = await openSite();
    expect(await app.stack()).toEqual([route]);
    await site.getByRole('button', { name: 'Complete my profile' }).click();
    await expect(site.getByText('Your profile is complete.')).toBeVisible();
    await site.close();
    await expect.poll(app.stack).toEqual([HOME]);
  });
}

test('a rejected provider can write to support', async ({ page, phone, signedInAs }) => {
  await signedInAs('rejected');
  await page.getByRole('link', { name: 'support@brivolo.example' }).click();
  const subject = 'support@brivolo.example?subject=REGARDING%20PROFILE%20ACTIVATION&body=Write%20Here';
  await expect.poll(phone.log).toContainEqual(expect.objectContaining({ action: 'mailed', subject }));
});

test('a closed account stays signed in until the server has taken its sign-out', async ({
  app,
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('closed');
  await marketplace.next('LOGOUT_USER', { drop: true });
  await page.getByRole('button', { name: 'LOG OUT' }).click();
  await expect(page.getByText('Unable to reach Brivolo.')).toBeVisible();
  expect(await app.stack()).toEqual(['ProfileClosed']);
  await page.getByRole('button', { name: 'LOG OUT' }).click();
  await expect.poll(app.stack).toEqual(['HomeScreen']);
});

for (const [os, store, role] of [
  ['android', 'Google Play', 'LEARNER'],
  ['ios', 'App Store', 'ADMIN'],
] as const) {
  test(`a learner (role ${role}) is shown the ${store} and the support chat`, async ({
    page,
    phone,
    marketplace,
    signedInAs,
  }) => {
    await phone.os(os);
    await marketplace.patchAccount('learner', { role });
    await signedInAs('learner');
    await page.getByRole('link', { name: store }).click();
    await page.getByRole('button', { name: 'Chat' }).click();
    await expect
      .poll(async () => (await phone.log()).map(({ subject }) => subject.replace(marketplace.url, '')))
      .toEqual(expect.arrayContaining([`/store/${os}/learner-app`, '/general/helpCenter']));
    await expect(page.getByText('Login as another member')).toHaveCount(role === 'ADMIN' ? 1 : 0);
  });
}

test('the site status works only when the server is back', async ({ app, page, phone, marketplace }) => {
  await app.navigate('PerformingUpgradePage');
  await marketplace.next('SERVER_PINGING', { status: 503 });
  for (const verdict of ['It timed out', 'It worked']) {
    await page.getByRole('button', { name: 'CHECK SITE STATUS' }).click();
    await expect(page.getByText(verdict, { exact: true }).first()).toBeVisible();
    await phone.back();
  }
});
