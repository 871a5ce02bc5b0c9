import type { CDPSession, Page } from '@playwright/test';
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

/** Opens and closes every route again and again, and compares the end with the end of the first round. */
export const leftBehind: Measurement = async (bench) => {
  const filled: Record<string, object | undefined> = await filledRoutes(bench.marketplace);
  await Promise.all(Array.from({ length: HANDS }, (_, hand) => sweep(bench, hand, filled)));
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

  const growthOf = (what: 'heap' | 'data') =>
    `${kilobytes(first[what])} → ${kilobytes(last[what])} (${Math.round((last[what] / first[what] - 1) * 100)} %)`;
  bench.report(
    `${routes.length} routes, after 1 and ${ROUNDS} rounds`,
    [
      ...(['timers', 'listeners', 'sockets'] as const).map(
        (what) => `${what} ${first[what]} → ${last[what]}`,
      ),
      `heap ${growthOf('heap')}`,
      `without compiled code ${growthOf('data')}`,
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
  return { timers, listeners, heap, data: heap - (await compiledCode(inspector)) };
}

/** The engine compiles what runs often, and keeps that in the heap too. */
async function compiledCode(inspector: CDPSession) {
  let text = '';
  const collect = ({ chunk }: { chunk: string }) => (text += chunk);
  inspector.on('HeapProfiler.addHeapSnapshotChunk', collect);
  await inspector.send('HeapProfiler.takeHeapSnapshot');
  inspector.off('HeapProfiler.addHeapSnapshotChunk', collect);

  const { snapshot, nodes } = JSON.parse(text);
  const fields: string[] = snapshot.meta.node_fields;
  const [code, size] = [snapshot.meta.node_types[0].indexOf('code'), fields.indexOf('self_size')];
  let bytes = 0;
  for (let at = 0; at < nodes.length; at += fields.length) if (nodes[at] === code) bytes += nodes[at + size];
  return bytes;
}
