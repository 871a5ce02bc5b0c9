import type { Page } from '@playwright/test';
import { listRequests } from '../harness/inbox';
import { expect, test } from '../walk';

const HOME = 'DashboardNavigationDrawer';

const bar = (page: Page) => page.getByRole('tablist', { name: 'Home' });
const tab = (page: Page, name: string) => bar(page).getByRole('tab', { name });
const selectedTab = (page: Page) => bar(page).getByRole('tab', { selected: true });
const dialog = (page: Page, name: string) => page.getByRole('dialog', { name });

test('the classic tabs: each navigation picks its tab, and Back leads to the first and then out', async ({
  app,
  page,
  phone,
  signedInAs,
}) => {
  await signedInAs('tutor');
  await expect(bar(page).getByRole('tab')).toHaveText([
    /Enquiries/,
    /Messages/,
    /Calendar/,
    /Students/,
    /Account/,
  ]);

  for (const [routeName, name] of [
    ['HIRED', 'Students'],
    ['Calendar', 'Calendar'],
    [undefined, 'Calendar'],
  ]) {
    await app.navigate('MyTaskList');
    await app.navigate('Dashboard', { routeName });
    await expect(selectedTab(page)).toHaveAccessibleName(name ?? '');
    // The list says "Students" too, until it has counted them.
    await expect(page.getByRole('heading', { name, exact: true }).first()).toBeVisible();
  }
  await tab(page, 'Account').click();
  await app.navigate('Dashboard', { routeName: 'Calendar', toShowNewDashboard2: true });
  await expect(selectedTab(page)).toHaveAccessibleName('Calendar');
  await expect(tab(page, 'Students')).toBeVisible();
  expect(await app.stack()).toEqual([HOME]);

  await phone.back();
  await expect(selectedTab(page)).toHaveAccessibleName('Enquiries');
  await phone.back();
  await expect(page.getByText('Do you really want to close the app ?')).toBeVisible();
  // The tab, or the list in it if that was there already.
  expect(await phone.log()).toContainEqual(
    expect.objectContaining({
      action: 'tracked screen',
      subject: expect.stringMatching(/^Student(s|List)$/),
    }),
  );
});

test('hidden tabs load by themselves, out of reach; the bar gives way to the keyboard', async ({
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  await expect(page.getByText('Let your students speak for you')).toBeAttached();
  await expect(page.getByText('Let your students speak for you')).toBeHidden();
  const hiddenButton = page.getByLabel('Change your photo');
  await hiddenButton.focus();
  await expect(hiddenButton).not.toBeFocused();

  await tab(page, 'Account').click();
  await expect(page.getByText('Let your students speak for you')).toBeVisible();
  expect(await marketplace.requests('GET_PRODUCT_TIP')).toHaveLength(1);
  expect(await marketplace.requests('SHOW_COINS_POPUP')).toHaveLength(1);

  await phone.keyboard(true);
  await expect(bar(page)).toBeHidden();
  await phone.keyboard(false);
  await expect(bar(page)).toBeVisible();
});

test('home, arriving behind a field in use, leaves it the keyboard', async ({
  app,
  page,
  marketplace,
  signedInAs,
}) => {
  // Wide enough for the phone panel, whose gallery stands above all screens.
  await page.setViewportSize({ width: 1100, height: 900 });
  const release = marketplace.hold('GET_USER_DETAILS');
  await signedInAs('tutor');
  await page.getByRole('button', { name: 'Widget gallery' }).click();
  await page.getByRole('button', { name: 'Autocompletes', exact: true }).click();
  const field = page.getByRole('combobox', { name: 'Pincode or Locality' });
  await field.fill('gandhi');
  release();
  await expect.poll(app.stack).toEqual([HOME]);
  await expect(page.getByText('Let your students speak for you')).toBeAttached();
  await expect(page.getByRole('tab', { name: /^Contacted/, includeHidden: true })).toBeAttached();
  await expect(field).toBeFocused();
});

test("the newer tabs: badges follow the server's counts, and Menu opens its pop-up", async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  /** For every request: after news and after a failure the app also asks by itself. */
  async function count(body: object) {
    await marketplace.clearNext();
    await marketplace.next('GET_DASHBOARD_TAB_INFO', { body, times: 99 });
  }
  await count({ data: { CONTACTED: 2, demoUnread: 1 }, unreadMessageCount: 7 });
  await signedInAs('newhome');
  await expect(tab(page, 'Follow-up')).toHaveAccessibleName('Follow-up, 3 unread');
  await expect(tab(page, 'Messages')).toHaveAccessibleName('Messages, 7 unread');

  await count({ unreadMessageCount: 1 });
  await marketplace.next('FETCH_ENQUIRY_COUNT', { body: { newDashboardEnquiriesCount: 42 }, delay: 100 });
  await tab(page, 'Follow-up').click();
  await expect(tab(page, 'Enquiries')).toHaveAccessibleName('Enquiries, 42 unread');
  await expect(tab(page, 'Follow-up')).toHaveAccessibleName('Follow-up');
  await expect(tab(page, 'Messages'), 'a reply without data is dropped').toHaveAccessibleName(
    'Messages, 7 unread',
  );

  await tab(page, 'Messages').click();
  await count({ data: {}, unreadMessageCount: 0 });
  await tab(page, 'Calendar').click();
  await expect(tab(page, 'Messages')).toHaveAccessibleName('Messages');

  await tab(page, 'Menu').click();
  await page.getByRole('menuitem', { name: 'Menu' }).click();
  await expect(page.getByRole('menu')).toBeHidden();
  for (const [name, route] of [
    ['Account', 'DrawerComponent'],
    ['Students', 'StudentNav'],
  ]) {
    await tab(page, 'Menu').click();
    await page.getByRole('menuitem', { name }).click();
    await expect.poll(app.stack).toEqual([HOME, route]);
    await phone.back();
    await expect(selectedTab(page)).toHaveAccessibleName('Calendar');
  }

  const menu = page.getByRole('menu', { name: 'Menu' });
  for (const leave of [
    () => phone.back(),
    () => page.mouse.click(20, 300),
    () => tab(page, 'Messages').click(),
    () => app.navigate('Dashboard', { routeName: 'HIRED' }),
  ]) {
    await tab(page, 'Menu').click();
    await expect(menu).toBeVisible();
    await leave();
    await expect(menu).toBeHidden();
  }
  await expect(selectedTab(page)).toHaveAccessibleName(/^Enquiries/);
});

test("the day's pop-ups come one at a time, and once", async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('popups');
  const seen: (string | null)[] = [];
  for (let shown = 0; shown < 4; shown++) {
    await expect(page.getByRole('dialog')).toHaveCount(1);
    const name = await page.getByRole('dialog').getAttribute('aria-label');
    seen.push(name);
    await expect(page.getByTestId('modal-backdrop')).toHaveCount(1);
    await phone.back();
    await expect(dialog(page, name ?? '')).toBeHidden();
  }
  expect(seen.sort()).toEqual([
    '10 Coins Credited',
    'Board exams are near',
    'Missing information',
    'Rate the app',
  ]);
  await expect(page.getByRole('button', { name: /^430 coins/ })).toBeVisible();
  expect(await marketplace.requests('INTERSTITIAL'), 'Back is no skip').toEqual([]);

  await app.navigate('MyTaskList');
  await phone.back();
  await expect.poll(() => marketplace.requests('SHOW_COINS_POPUP')).toHaveLength(2);
  await page.reload();
  await expect.poll(() => marketplace.requests('SHOW_COINS_POPUP')).toHaveLength(3);
  await tab(page, 'Calendar').click();
  expect(await marketplace.requests('GET_USER_MISSING_ATTRIBUTE_INFO')).toHaveLength(1);
  expect((await marketplace.account('popups')).coins).toBe(430);
});

test('a pop-up waits for home to come to the front, and gives way to a notification', async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await marketplace.patchAccount('tutor', { isBonusDue: true });
  const release = marketplace.hold('SHOW_COINS_POPUP');
  await signedInAs('tutor');
  await app.navigate('DrawerComponent');
  await expect(page.getByTestId('screen-DrawerComponent')).toBeVisible();
  release();
  await expect(page.getByRole('button', { name: /^430 coins/ })).toBeVisible();
  const card = page.getByText('10 Coins Credited');
  await expect(card).toBeHidden();
  await phone.back();
  await expect(card).toBeVisible();

  await phone.pressNotification({ messageType: 'DEMO_OTHER_JOINED_YOU_NOT_JOIN' });
  await expect(selectedTab(page)).toHaveAccessibleName('Calendar');
  await expect(card).toBeHidden();
  await app.navigate('DrawerComponent');
  await phone.back();
  await expect(card).toBeVisible();
});

test('a start asks once for what the loading screen, the headers and the tabs all need', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await signedInAs('tutor');
  await expect.poll(() => marketplace.requests('GET_PRODUCT_TIP')).toHaveLength(1);
  await marketplace.clearRequests();
  await page.clock.setFixedTime(Date.now());
  await page.reload();
  await page.getByRole('tab', { name: 'Account' }).click();
  await expect(page.getByRole('button', { name: /^Rating/ })).toBeVisible();
  for (const endpoint of [
    'GET_USER_DETAILS',
    'MY_MEMBERSHIP_PAGE',
    'GET_DASHBOARD_MESSAGE_HOURS_COUNT',
  ] as const) {
    expect(await marketplace.requests(endpoint), endpoint).toHaveLength(1);
  }
});

test('the two dashboards of the newer home ask once for the filters and for the class that is near', async ({
  page,
  marketplace,
  signedInAs,
}) => {
  await page.clock.setFixedTime(Date.now());
  await signedInAs('newhome');
  await expect.poll(() => listRequests(marketplace, 'CONTACTED')).toHaveLength(1);
  await expect(page.getByTestId('success-card')).toBeVisible();
  for (const endpoint of ['GET_FILTER_FOR_DASHBOARD', 'GET_LIVE_CLASS_DETAILS_FOR_USER'] as const)
    expect(await marketplace.requests(endpoint), endpoint).toHaveLength(1);
});

test('the coins card is switched off by its button only', async ({
  app,
  page,
  phone,
  marketplace,
  signedInAs,
}) => {
  await marketplace.next('SHOW_COINS_POPUP', { body: { success: true }, times: 2 });
  await signedInAs('tutor');
  const card = dialog(page, '10 Coins Credited');
  await card.getByRole('checkbox').click();
  await card.getByRole('button', { name: 'Close' }).click();

  await app.navigate('MyTaskList');
  await phone.back();
  await expect(card.getByRole('checkbox')).not.toBeChecked();
  expect(await marketplace.requests('HIDE_COINS_POPUP')).toEqual([]);
  await card.getByRole('checkbox').click();
  await card.getByRole('button', { name: 'Okay, got it!' }).click();
  await expect.poll(() => marketplace.requests('HIDE_COINS_POPUP')).toHaveLength(1);
});

test('the promotion runs no script, and reports a skip', async ({ page, marketplace, signedInAs }) => {
  const description =
    '<img src="x" onerror="throw Error(1)"><a href="javascript:alert(1)">Save</a><script>throw 1</script>';
  await marketplace.next('INTERSTITIAL_POPUP', {
    body: { sucess: true, interstitialData: { id: 301, heading: {}, description } },
  });
  await signedInAs('tutor');
  await expect(page.getByRole('dialog')).toHaveText('SaveOKSkip');
  await page.getByRole('dialog').getByRole('link').click();
  await expect.poll(() => marketplace.account('tutor')).toMatchObject({ promotionAnswer: 'skip' });
});

for (const [fields, button, address] of [
  [{ isPromotionDue: true }, 'Create a batch', '/interstitial/click?id=301&clickType=cta&_lt='],
  [{ incompleteTopic: 'Guitar' }, 'Complete Missing Information', '/branch/editCategory?id=51001&_lt='],
] as const) {
  test(`"${button}" opens its page signed in`, async ({ context, page, marketplace, signedInAs }) => {
    await marketplace.patchAccount('tutor', fields);
    await signedInAs('tutor');
    const opened = context.waitForEvent('page');
    await page.getByRole('button', { name: button }).click();
    await (await opened).waitForURL((url) => url.href.includes(address));
    await expect(page.getByRole('dialog')).toBeHidden();
  });
}

for (const [androidApiLevel, steps] of [
  [33, 0],
  [32, 1],
] as const) {
  test(`the reminder turns notifications on at API level ${androidApiLevel}`, async ({
    page,
    phone,
    signedInAs,
  }) => {
    await phone.set({ notificationsAllowed: false, androidApiLevel });
    await signedInAs('tutor');
    await expect(dialog(page, 'Turn on Notifications')).toBeVisible();
    await expect(page.getByText('2. Tap on Notifications')).toHaveCount(steps);
    await page.getByRole('button', { name: 'Enable Notifications' }).click();
    await expect.poll(phone.log).toContainEqual(expect.objectContaining({ action: 'opened settings' }));
  });
}

test('home hands over to the call or class that the app was started for', async ({
  app,
  marketplace,
  page,
  phone,
  signedInAs,
}) => {
  const storedCall = () => page.evaluate(() => localStorage.getItem('app:CALL_SESSION_DETAILS'));
  marketplace.hold('FETCH_LIVE_CLASS_DETAILS');
  marketplace.hold('JOIN_INSTANT_CALL');
  await phone.set({ autoLaunch: '77' });
  await signedInAs('tutor');
  await expect.poll(app.stack).toEqual([HOME, 'ZoomClassLauncher']);

  await page.evaluate(() => localStorage.setItem('app:CALL_SESSION_DETAILS', '{"caller":"Priya"}'));
  await phone.set({ autoLaunch: '1' });
  await page.reload();
  await expect.poll(app.stack).toEqual([HOME, 'ConnectingCall']);
  await expect.poll(storedCall).not.toContain('Priya');
});
