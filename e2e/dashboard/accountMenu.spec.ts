import type { Page } from '@playwright/test';
import { MINUTE } from '../../marketplace/world/clock';
import { card, entry, openMenu } from '../harness/accountMenu';
import { startAt } from '../harness/clocks';
import { enquiryPageOf } from '../harness/enquiryPage';
import { expect, test } from '../walk';

const HOME = 'DashboardNavigationDrawer';

/** Presses, reads the address of the page that opens, and closes it. */
async function pageOpenedBy(page: Page, press: () => Promise<void>) {
  const opening = page.context().waitForEvent('page');
  await press();
  const opened = await opening;
  await opened.waitForURL(/fromMobileApp/);
  const { pathname, searchParams } = new URL(opened.url());
  await opened.close();
  return `${pathname}${searchParams.has('_lt') ? ', signed in' : ''}`;
}

test('entries open their screens and pages', async ({ app, page, phone, signedInAs }) => {
  await signedInAs('tutor');
  await openMenu(page, 'Profile', 'Account');
  expect(await pageOpenedBy(page, () => entry(page, 'Coin History').click())).toBe(
    '/billing/coinsHistory, signed in',
  );
  expect(await pageOpenedBy(page, () => entry(page, 'Your Profile').click())).toBe('/tutors/1001');

  await entry(page, 'My Membership').dblclick();
  await expect.poll(app.stack).toEqual([HOME, 'MyMembershipPage']);
  await phone.back();
  await expect(entry(page, 'Coin History'), 'the groups stay open').toBeVisible();
});

test('an entry stands still from the moment its group opens', async ({ app, page, signedInAs }) => {
  await signedInAs('partner');
  await openMenu(page, 'Account');
  const { x = 0, y = 0 } = (await entry(page, 'Student Payments').boundingBox()) ?? {};
  await page.touchscreen.tap(x + 30, y + 20);
  await expect.poll(app.stack).toEqual([HOME, 'StudentPaymentsView']);
});

test('an entry that is about to open is forgotten when the provider leaves', async ({
  app,
  page,
  signedInAs,
}) => {
  await page.clock.install();
  await signedInAs('tutor');
  await openMenu(page);
  await expect(entry(page, 'Refer & Earn')).toBeVisible();
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 5000));
  await entry(page, 'Refer & Earn').click();
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await page.clock.runFor(2000);
  expect(await app.stack()).toEqual([HOME]);
});

test('a member outside the retail plans has their membership on the web site', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await marketplace.patchAccount('tutor', { paymentPlanType: 'CORPORATE' });
  await signedInAs('tutor');
  await openMenu(page, 'Account');
  expect(await pageOpenedBy(page, () => entry(page, 'My Membership').click())).toBe(
    '/register/myMembership, signed in',
  );
});

test('support keeps office hours by the phone’s clock', async ({
  app,
  marketplace,
  page,
  phone,
  signedInAs,
}) => {
  const wait = await startAt(page, marketplace, new Date(2027, 0, 5, 9, 20).getTime());
  await signedInAs('tutor');
  await openMenu(page, 'Help & Support');
  await expect(entry(page, 'Critical Issues Support')).toBeInViewport({ ratio: 1 });
  await expect(entry(page, 'Phone Support')).toContainText('- Offline');
  await entry(page, 'Chat Support').click();
  await page.getByRole('dialog', { name: 'Currently Offline' }).getByRole('link').click();
  await expect.poll(phone.log).toContainEqual(expect.objectContaining({ action: 'mailed' }));
  await page.getByRole('button', { name: 'Ok, Got it!' }).click();

  await wait(10 * MINUTE);
  await expect(entry(page, 'Phone Support')).not.toContainText('Offline');
  await entry(page, 'Phone Support').click();
  await expect
    .poll(phone.log)
    .toContainEqual(expect.objectContaining({ action: 'dialled', subject: '08000054321' }));

  await entry(page, 'Critical Issues Support').click();
  await page.getByRole('button', { name: 'Yes, I have a critical issue' }).click();
  await expect.poll(phone.log).toContainEqual(
    expect.objectContaining({
      action: 'opened page',
      subject: expect.stringMatching(/\/general\/helpCenter$/),
    }),
  );
  expect(await app.stack()).toEqual([HOME]);
});

test('the assistant answers at night, when even critical support is closed', async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await startAt(page, marketplace, new Date(2027, 0, 5, 23).getTime());
  await marketplace.patchAccount('tutor', { enableGoogleChat: true });
  await signedInAs('tutor');
  await openMenu(page, 'Help & Support');
  await entry(page, 'Critical Issues Support').click();
  await expect(page.getByRole('dialog', { name: 'Currently Offline' })).toBeVisible();
  await phone.back();
  await entry(page, 'Chat Support').click();
  await expect.poll(app.stack).toEqual([HOME, 'GoogleChatbotSupport']);
});

test('a logout with requests under way leaves nothing for the next account', async ({
  app,
  page,
  marketplace,
  signedInAs,
}) => {
  const releaseRanking = marketplace.hold('PROVIDER_RANKING');
  const releaseBonus = marketplace.hold('SHOW_COINS_POPUP', { body: { success: true } });
  const releaseLogout = marketplace.hold('LOGOUT_USER', { status: 403 });
  const { accessToken } = await signedInAs('international');
  await openMenu(page, 'Account');
  await expect.poll(() => marketplace.requests('PROVIDER_RANKING')).toHaveLength(1);
  await entry(page, 'Logout').dblclick();
  await expect.poll(app.stack).toEqual(['HomeScreen']);
  await expect
    .poll(() => marketplace.requests('LOGOUT_USER'))
    .toMatchObject([{ headers: { 'x-auth-token': accessToken }, query: { memberId: '1009' } }]);
  expect(
    await page.evaluate(() => Object.keys(localStorage).filter((key) => key.startsWith('app:'))),
  ).toEqual([]);

  await signedInAs('partner');
  await openMenu(page);
  for (const release of [releaseRanking, releaseBonus, releaseLogout]) release();
  await expect.poll(async () => (await marketplace.requests('LOGOUT_USER'))[0]?.status).toBe(403);
  await expect(card(page).getByRole('heading', { name: 'Rohan' })).toBeVisible();
  await card(page).getByRole('button', { name: 'Rank: 7' }).click();
  await expect.poll(app.stack).toEqual([HOME, 'RankingsPage']);
  await expect.poll(() => marketplace.requests('INTERSTITIAL_POPUP')).toHaveLength(2);
});

test('a message, a share and a download that hang at a logout ask, tell and open nothing in the next account', async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  const { button, ...enquiry } = enquiryPageOf(page);
  const releases = (['NEED_APPLY', 'STUDENT_SEND_MESSAGE_REQUEST'] as const).map((endpoint) =>
    marketplace.hold(endpoint, { drop: true }),
  );
  const url = `${marketplace.url}/worksheet.zip`;
  await page.route(url, async (route) => {
    await new Promise<void>((resolve) => releases.push(resolve));
    await route.fulfill({ headers: { 'access-control-allow-origin': '*' } });
  });
  await signedInAs('tutor');
  await app.navigate('FileViewer', { item: { contentType: 'application/zip' }, url, canDownload: true });
  await button('Download').click();
  await phone.share([{ text: 'Revise chapter 4' }]);
  await page.getByRole('checkbox').first().click();
  await button('Send').click();
  await expect.poll(() => marketplace.requests('STUDENT_SEND_MESSAGE_REQUEST')).toHaveLength(1);
  await app.navigate(HOME);
  await enquiry.open('NEW', 5001);
  await enquiry.write('I can start on Monday.');
  await button('Send Message').click();
  await expect.poll(() => marketplace.requests('NEED_APPLY')).toHaveLength(1);
  await app.navigate(HOME);
  await openMenu(page, 'Account');
  await entry(page, 'Logout').click();
  await expect.poll(app.stack).toEqual(['HomeScreen']);

  await signedInAs('partner');
  await openMenu(page);
  await marketplace.clearRequests();
  for (const release of releases) release();
  await card(page).getByRole('button', { name: 'Rank: 7' }).click();
  await expect(page.getByRole('heading', { name: 'Your Ranking' })).toBeVisible();
  expect(await marketplace.requests('ENQUIRY_HEADER_DETAILS')).toEqual([]);
  expect((await phone.log()).filter(({ action }) => ['announced', 'saved'].includes(action))).toEqual([]);
});

test('the card shows where the provider stands, and follows a change made on the web site', async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('partner');
  await openMenu(page);
  await expect(card(page)).toContainText(
    /Rohan.*Tutor Partner.*Starter Membership.*Upgrade.*Get Certified.*4\.8.*62.*7/,
  );
  await card(page).getByRole('link', { name: 'refer a student' }).click();
  await expect.poll(app.stack).toEqual([HOME, 'ReferStudentsandEarn']);
  await phone.back();

  await marketplace.patchAccount('partner', {
    isCertified: true,
    needRenewForCertification: true,
    rank: 1,
    tutorType: 'ASSURED',
  });
  const opened = await pageOpenedBy(page, () =>
    card(page).getByRole('link', { name: 'Get Certified' }).click(),
  );
  expect(opened).toBe('/course2/getAllCertificationsCourses, signed in');
  await expect(card(page)).toContainText(/Top Tutor.*UpgradeCertifiedRenew/);
  await expect(card(page).getByRole('button', { name: 'Rank: 1' })).toBeVisible();
});

test('the card bears failures and nonsense, and tries again at the next visit', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await marketplace.next('PROVIDER_RANKING', { drop: true, times: 99 });
  await marketplace.next('GET_PRODUCT_TIP', { drop: true, times: 99 });
  await marketplace.next('MY_MEMBERSHIP_PAGE', {
    body: {
      memberVelscore: {},
      presentTier: 4,
      MembershipEndOn: [],
      currentPackDetails: { isV2SubscriptionPlanTutor: true },
    },
    times: 99,
  });
  await signedInAs('partner');
  await openMenu(page);
  await expect(card(page).getByRole('button', { name: 'Rating: Get Reviews' })).toBeVisible();
  await expect(card(page).getByRole('button', { name: 'Rank: -' })).toBeVisible();
  await expect(card(page)).not.toContainText(/undefined|NaN|object|Tip of the day/);

  await marketplace.clearNext();
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await openMenu(page);
  await expect(card(page).getByRole('button', { name: 'Rating: 4.8' })).toBeVisible();
});
