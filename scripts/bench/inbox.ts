import type { Locator, Page } from '@playwright/test';
import type { AccountName } from '../../marketplace/world/namedAccounts';
import { coldStart, phoneSignedInAs } from './firstScreen';
import type { Bench, Measurement } from './measurement';

const SLOWDOWN = 4;
/** A brisk swipe, kept up: some 16 rows a second. */
const POINTS_PER_SECOND = 2000;
const SECONDS = 8;

const untilFirstRows = (page: Page) =>
  page.waitForFunction(() => document.querySelector('[data-testid^="enquiry-"]'));

export const firstRows: Measurement = async (bench) => {
  bench.report('First inbox rows', await coldStart(bench, 'tutor', untilFirstRows));
  bench.report('First inbox rows, newer home', await coldStart(bench, 'newhome', untilFirstRows));
};

export const scrolling: Measurement = (bench) =>
  scrollBusyList(bench, {
    name: 'enquiries',
    row: 'enquiry-',
    open: async (page) => page.getByTestId('enquiries-ALL'),
  });

/** Of its 5,000 enquiries, those that await an answer stand in this list. */
export const scrollingNewerHome: Measurement = (bench) =>
  scrollBusyList(bench, {
    name: 'new enquiries',
    row: 'enquiry-',
    account: 'newhome',
    size: 1750,
    open: async (page) => page.getByTestId('enquiries-NEW_ENQUIRY'),
  });

export const scrollingStudents: Measurement = (bench) =>
  scrollBusyList(bench, {
    name: 'students',
    row: 'student-',
    async open(page) {
      await page.getByRole('tab', { name: /^Students/ }).click();
      await page.getByText('5000 Students').waitFor();
      return page.getByTestId('students');
    },
  });

/** `row` is what the test ids of its rows begin with. */
type BusyList = {
  name: string;
  row: string;
  account?: AccountName;
  size?: number;
  open: (page: Page) => Promise<Locator>;
};

async function scrollBusyList(bench: Bench, { name, row, account = 'tutor', size = 5000, open }: BusyList) {
  await bench.marketplace.world('busy');
  const phone = await phoneSignedInAs(bench, account);
  const page = await phone.newPage();
  await page.goto('/');
  await untilFirstRows(page);
  const list = await open(page);
  await page.waitForLoadState('networkidle');

  bench.report(
    `Scrolling while ${name} load, ${SLOWDOWN}x slower`,
    await scroll(list, row, POINTS_PER_SECOND),
  );
  await list.evaluate(async (element, size) => {
    // The list has ended when it has not grown for a while.
    for (let [height, grewAt] = [0, performance.now()]; performance.now() - grewAt < 5000; ) {
      if (element.scrollHeight > height) [height, grewAt] = [element.scrollHeight, performance.now()];
      element.scrollTop = element.scrollHeight;
      await new Promise((resolve) => requestAnimationFrame(resolve));
    }
    if (element.scrollHeight < size * 80) throw new Error('The list did not reach its end');
  }, size);
  bench.report(
    `Scrolling ${size.toLocaleString('en')} ${name}, ${SLOWDOWN}x slower`,
    await scroll(list, row, -POINTS_PER_SECOND),
  );
  await phone.close();
}

async function scroll(list: Locator, row: string, speed: number) {
  const processor = await list.page().context().newCDPSession(list.page());
  await processor.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const { frames, longTasks, rows } = await list.evaluate(
    async (element, [speed, duration, row]) => {
      const longTasks: number[] = [];
      const observer = new PerformanceObserver((tasks) => {
        longTasks.push(...tasks.getEntries().map((task) => task.duration));
      });
      observer.observe({ type: 'longtask' });
      const frames: number[] = [];
      let before = await new Promise(requestAnimationFrame);
      for (const end = before + duration; before < end; ) {
        const now = await new Promise(requestAnimationFrame);
        frames.push(now - before);
        element.scrollTop += (speed * (now - before)) / 1000;
        before = now;
      }
      observer.disconnect();
      return { frames, longTasks, rows: element.querySelectorAll(`[data-testid^="${row}"]`).length };
    },
    [speed, SECONDS * 1000, row] as const,
  );
  await processor.send('Emulation.setCPUThrottlingRate', { rate: 1 });

  const slowFrame = frames.toSorted((one, other) => one - other)[Math.floor(frames.length * 0.95)] ?? 0;
  const longest = longTasks.length > 0 ? ` (longest ${Math.round(Math.max(...longTasks))} ms)` : '';
  return [
    `${Math.round(frames.length / SECONDS)} frames a second`,
    `95 % within ${Math.round(slowFrame)} ms`,
    `${longTasks.length} long tasks in ${SECONDS} s${longest}`,
    `${rows} rows drawn`,
  ].join(', ');
}
