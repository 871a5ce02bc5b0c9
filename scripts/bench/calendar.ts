import { phoneSignedInAs } from './firstScreen';
import type { Measurement } from './measurement';

const SLOWDOWN = 4;
const WEEKS = 20;
/** A finger's way over the strip, in moves of one frame each. */
const MOVES = 12;
const POINTS_PER_MOVE = 18;
/** From the day's classes to the next swipe. */
const GLANCE_MILLISECONDS = 200;

/** Each swipe waits for its day, so all 20 are drawn. */
export const calendarSwipes: Measurement = async (bench) => {
  await bench.marketplace.world('busy');
  const phone = await phoneSignedInAs(bench, 'tutor');
  const page = await phone.newPage();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Calendar' }).click();
  const strip = page.getByTestId('week-strip');
  await strip.getByRole('button', { name: /^Wednesday/ }).click();
  await page.waitForLoadState('networkidle');
  const { x = 0, y = 0, width = 0 } = (await strip.boundingBox()) ?? {};

  const processor = await phone.newCDPSession(page);
  await processor.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const recording = await page.evaluateHandle(() => ({ frames: [] as number[], isOver: false }));
  const recorded = recording.evaluate(async (record) => {
    let before = await new Promise(requestAnimationFrame);
    while (!record.isOver) {
      const now = await new Promise(requestAnimationFrame);
      record.frames.push(now - before);
      before = now;
    }
    return record.frames;
  });

  for (let week = 0; week < WEEKS; week++) {
    const day = page.waitForResponse(/getOnlyCalendarData/);
    await page.mouse.move(x + width - 20, y + 30);
    await page.mouse.down();
    await page.mouse.move(x + width - 20 - MOVES * POINTS_PER_MOVE, y + 30, { steps: MOVES });
    await page.mouse.up();
    await day;
    await page.waitForTimeout(GLANCE_MILLISECONDS);
  }
  await recording.evaluate((record) => Object.assign(record, { isOver: true }).isOver);
  const frames = (await recorded).toSorted((one, other) => one - other);
  await phone.close();

  const seconds = frames.reduce((sum, frame) => sum + frame, 0) / 1000;
  const slowFrame = frames[Math.floor(frames.length * 0.95)] ?? 0;
  bench.report(
    `Swiping through ${WEEKS} weeks, ${SLOWDOWN}x slower`,
    `${Math.round(frames.length / seconds)} frames a second, 95 % within ${Math.round(slowFrame)} ms, longest ${Math.round(frames.at(-1) ?? 0)} ms`,
  );
};
