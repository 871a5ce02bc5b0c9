import type { Locator, Page } from '@playwright/test';
import { coldStart, phoneSignedInAs } from './firstScreen';
import type { Measurement } from './measurement';

const SLOWDOWN = 4;
/** A brisk swipe, kept up: some 16 rows a second. */
const POINTS_PER_SECOND = 2000;
const SECONDS = 8;

const untilFirstRows = (page: Page) =>
  page.waitForFunction(() => document.querySelector('[data-testid^="enquiry-"]'));

export const firstRows: Measurement = async (bench) => {
  bench.report('First inbox rows', await coldStart(bench, 'tutor', untilFirstRows));
};

export const scrolling: Measurement = async (bench) => {
  await bench.marketplace.world('busy');
  const phone = await phoneSignedInAs(bench, 'tutor');
  const page = await phone.newPage();
  await page.goto('/');
  await untilFirstRows(page);
  await page.waitForLoadState('networkidle');
  const list = page.getByTestId('enquiries-ALL');

  bench.report(`Scrolling while pages load, ${SLOWDOWN}x slower`, await scroll(list, POINTS_PER_SECOND));
  await list.evaluate(async (element) => {
    const giveUpAt = performance.now() + 180_000;
    while (!element.textContent?.includes('Closed Enquiries')) {
      if (performance.now() > giveUpAt) throw new Error('The list did not end');
      element.scrollTop = element.scrollHeight;
      await new Promise((resolve) => requestAnimationFrame(resolve));
    }
  });
  bench.report(`Scrolling 5,000 rows, ${SLOWDOWN}x slower`, await scroll(list, -POINTS_PER_SECOND));
  await phone.close();
};

async function scroll(list: Locator, speed: number) {
  const processor = await list.page().context().newCDPSession(list.page());
  await processor.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const { frames, longTasks, rows } = await list.evaluate(
    async (element, [speed, duration]) => {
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
      return { frames, longTasks, rows: element.querySelectorAll('[data-testid^="enquiry-"]').length };
    },
    [speed, SECONDS * 1000] as const,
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
