import { type CDPSession, chromium, type Page } from '@playwright/test';
import { findChromium } from '../../e2e/harness/chromium';
import { appOf, untilFirstScreen } from '../../e2e/harness/remote';
import { filledRoutes, SWEEPER } from '../../phones/filledRoutes';
import { phoneSignedInAs } from './firstScreen';
import { type Bench, kilobytes, type Measurement } from './measurement';

const ROUNDS = Number(process.env.ROUNDS || 20);
/** The routes are dealt out to so many phones, which work at the same time. */
const HANDS = 4;
const HOME = 'DashboardNavigationDrawer';
const NEVER_STAY = ['AuthLoadingScreen', 'Dashboard', HOME, 'ZendeskSupport'];
/** Longer than a snackbar, a fade or a debounce. */
const SETTLING = 6000;

// A text, because the functions that tsx compiles call a helper that the page does not have.
const COUNT_TIMERS = `{
  const pending = (window.pendingTimers = new Set());
  const { setTimeout, setInterval, clearTimeout } = window;
  window.setTimeout = (run, ...rest) => {
    const id = setTimeout((...given) => (pending.delete(id), run(...given)), ...rest);
    return pending.add(id), id;
  };
  window.setInterval = (...given) => {
    const id = setInterval(...given);
    return pending.add(id), id;
  };
  window.clearTimeout = window.clearInterval = (id) => (pending.delete(id), clearTimeout(id));
}`;

// What the engine compiles of code that runs often would stand in the heap beside what the app has left there.
const INTERPRETED = '--js-flags=--jitless';

/** Opens and closes every route again and again, and compares the end with the end of the first round. */
export const leftBehind: Measurement = async (bench) => {
  const filled: Record<string, object | undefined> = await filledRoutes(bench.marketplace);
  const browser = await chromium.launch({ ...findChromium(), args: [INTERPRETED] });
  await Promise.all(Array.from({ length: HANDS }, (_, hand) => sweep({ ...bench, browser }, hand, filled)));
  await browser.close();
};

async function sweep(bench: Bench, hand: number, filled: Record<string, object | undefined>) {
  const phone = await phoneSignedInAs(bench, SWEEPER);
  await phone.addInitScript(COUNT_TIMERS);
  const page = await phone.newPage();
  const inspector = await phone.newCDPSession(page);
  let sockets = 0;
  page.on('websocket', (socket) => {
    sockets++;
    socket.on('close', () => sockets--);
  });
  await page.goto('/');
  await untilFirstScreen(page);
  const app = appOf(page);
  const routes = (await app.routes())
    .filter((name) => !NEVER_STAY.includes(name))
    .filter((_, index) => index % HANDS === hand);

  const round = async () => {
    for (const name of routes) await visit(page, name, filled[name]);
  };
  const stock = async () => ({ ...(await takeStock(page, inspector)), sockets });
  await round();
  const first = await stock();
  for (let done = 1; done < ROUNDS; done++) await round();
  const last = await stock();

  const growth = Math.round((last.heap / first.heap - 1) * 100);
  bench.report(
    `${routes.length} routes, after 1 and ${ROUNDS} rounds`,
    [
      ...(['timers', 'listeners', 'sockets'] as const).map(
        (what) => `${what} ${first[what]} → ${last[what]}`,
      ),
      `heap ${kilobytes(first.heap)} → ${kilobytes(last.heap)} (${growth} %)`,
    ].join(', '),
  );
  await phone.close();
}

/** Stays until the screen's code and its first replies are there. Uses no locator: those keep what they find. */
function visit(page: Page, name: string, params?: object) {
  return page.evaluate(
    async ({ name, params, home }) => {
      const app = Reflect.get(window, 'brivolo');
      app.navigate(name, params);
      do await new Promise((resolve) => setTimeout(resolve, 150));
      while (document.querySelector('[data-testid="screen-arriving"]'));
      app.navigate(home);
      await new Promise((resolve) => setTimeout(resolve));
    },
    { name, params, home: HOME },
  );
}

async function takeStock(page: Page, inspector: CDPSession) {
  await page.waitForTimeout(SETTLING);
  await inspector.send('HeapProfiler.collectGarbage');
  const { jsEventListeners: listeners } = await inspector.send('Memory.getDOMCounters');
  const { usedSize: heap } = await inspector.send('Runtime.getHeapUsage');
  const timers = await page.evaluate<number>('pendingTimers.size');
  return { timers, listeners, heap };
}
