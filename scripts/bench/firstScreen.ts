import type { BrowserContextOptions, Page } from '@playwright/test';
import { appOf, untilFirstScreen } from '../../e2e/harness/remote';
import type { AccountName } from '../../marketplace/world/namedAccounts';
import { type Bench, kilobytes, type Measurement, median } from './measurement';

type StoredSession = BrowserContextOptions['storageState'];

const RUNS = 5;

export const firstScreen: Measurement = async (bench) => {
  bench.report('First screen, signed out', await coldStart(bench, undefined, untilDrawn));
  bench.report(
    'First screen, signed in',
    await coldStart(bench, await sessionOf(bench, 'tutor'), untilDrawn),
  );
};

/** Starts the app with an empty cache, and tells the time and the compressed bytes until `isReady` ends. */
export async function coldStart(
  bench: Bench,
  session: StoredSession,
  isReady: (page: Page) => Promise<unknown>,
): Promise<string> {
  const runs = [];
  for (let count = 0; count < RUNS; count++) {
    const page = await openPhone(bench, session);
    const sizes: Promise<number>[] = [];
    page.on('requestfinished', (request) => {
      sizes.push(
        request.sizes().then(
          ({ responseBodySize }) => responseBodySize,
          () => 0,
        ),
      );
    });
    await page.goto('/', { waitUntil: 'commit' });
    await isReady(page);
    const loaded = [...sizes];
    const time = await page.evaluate(() => performance.now());
    const bytes = (await Promise.all(loaded)).reduce((sum, size) => sum + size, 0);
    runs.push({ time, bytes, requests: loaded.length });
    await page.close();
  }

  const time = Math.round(median(runs.map((run) => run.time)));
  const bytes = kilobytes(median(runs.map((run) => run.bytes)));
  return `${time} ms, ${bytes} in ${median(runs.map((run) => run.requests))} requests (median of ${RUNS})`;
}

/** What a phone holds after that account has signed in. */
export async function sessionOf(bench: Bench, name: AccountName): Promise<StoredSession> {
  const page = await openPhone(bench);
  await appOf(page).signIn(await bench.marketplace.startSession(name));
  await untilFirstScreen(page);
  const stored = await page.context().storageState();
  await page.close();
  return stored;
}

export function openPhone({ browser, appUrl }: Bench, storageState?: StoredSession): Promise<Page> {
  return browser.newPage({ baseURL: appUrl, viewport: { width: 390, height: 844 }, storageState });
}

/** A screen's code loads after its route has opened; a control shows that it has come. */
async function untilDrawn(page: Page) {
  await untilFirstScreen(page);
  await page.waitForFunction(() =>
    document.querySelector('#root [role=button], #root button, #root [role=tab]'),
  );
}
