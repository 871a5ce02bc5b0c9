import type { BrowserContext, Page } from '@playwright/test';
import { appOf, untilFirstScreen } from '../../e2e/harness/remote';
import type { AccountName } from '../../marketplace/world/namedAccounts';
import { type Bench, kilobytes, type Measurement, median } from './measurement';

const RUNS = 5;

export const firstScreen: Measurement = async (bench) => {
  const [welcome, home] = [untilDrawn('HomeScreen'), untilDrawn('DashboardNavigationDrawer')];
  bench.report('First screen, signed out', await coldStart(bench, undefined, welcome));
  bench.report('First screen, signed in', await coldStart(bench, 'tutor', home));
};

/** Starts the app with an empty cache, and tells the time and the compressed bytes until `isReady` ends. */
export async function coldStart(
  bench: Bench,
  account: AccountName | undefined,
  isReady: (page: Page) => Promise<unknown>,
): Promise<string> {
  const phone = await phoneSignedInAs(bench, account);
  const runs = [];
  for (let count = 0; count < RUNS; count++) {
    const page = await phone.newPage();
    await (await phone.newCDPSession(page)).send('Network.clearBrowserCache');
    const sizes: Promise<number>[] = [];
    page.on('requestfinished', (request) => {
      const size = request.sizes().then(({ responseBodySize }) => responseBodySize);
      sizes.push(size.catch(() => 0));
    });
    await page.goto('/', { waitUntil: 'commit' });
    await isReady(page);
    const loaded = [...sizes];
    const time = await page.evaluate(() => performance.now());
    const bytes = (await Promise.all(loaded)).reduce((sum, size) => sum + size, 0);
    runs.push({ time, bytes, requests: loaded.length });
    await page.close();
  }
  await phone.close();

  const time = Math.round(median(runs.map((run) => run.time)));
  const bytes = kilobytes(median(runs.map((run) => run.bytes)));
  return `${time} ms, ${bytes} in ${median(runs.map((run) => run.requests))} requests (median of ${RUNS})`;
}

/** A phone on which the app is closed, with that account's session stored, or with none. */
export async function phoneSignedInAs(bench: Bench, account?: AccountName): Promise<BrowserContext> {
  const viewport = { width: 390, height: 844 };
  const phone = await bench.browser.newContext({ baseURL: bench.appUrl, viewport });
  if (account) {
    const page = await phone.newPage();
    await appOf(page).signIn(await bench.marketplace.startSession(account));
    await untilFirstScreen(page);
    await page.close();
  }
  return phone;
}

/** A screen's code loads after its route has opened; a control shows that it has come. */
const untilDrawn = (route: string) => (page: Page) =>
  page.waitForFunction(
    (selector) => document.querySelector(selector) !== null,
    `[data-testid="screen-${route}"] :is(button, [role=button], [role=tab])`,
  );
