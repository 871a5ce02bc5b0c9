import { setTimeout as sleep } from 'node:timers/promises';
import type { Locator, Page } from '@playwright/test';

/** The app takes two quick presses at one place for a double tap. */
const DOUBLE_TAP = 500;

let lastClick = -Infinity;
let isPatient = false;

/** People look at what has come under their finger before they press it, and so does every click of a walk. */
export async function clickAsPeopleDo(page: Page) {
  await page.addInitScript(() => {
    const note = (event: MouseEvent) => {
      // The app takes no note of a click on a field, nor of one without a place: the press before it still counts.
      const isNoted = event.clientX > 0 && !(event.target instanceof HTMLInputElement);
      if (isNoted) Object.assign(window, { lastClick: event });
    };
    addEventListener('click', note, true);
  });
  if (isPatient) return;
  isPatient = true;
  const locators: Locator = Object.getPrototypeOf(page.locator('body'));
  for (const kind of ['click', 'dblclick'] as const) {
    const press = locators[kind];
    locators[kind] = async function (this: Locator, options) {
      const pause = lastClick + DOUBLE_TAP - Date.now();
      if (pause > 0 && (await liesUnderFinger(this))) await sleep(pause);
      await press.call(this, options);
      lastClick = Date.now();
    };
  }
}

async function liesUnderFinger(control: Locator) {
  await control.waitFor();
  return control.evaluate((element: HTMLElement & { scrollIntoViewIfNeeded(): void }) => {
    const last: MouseEvent | undefined = Reflect.get(window, 'lastClick');
    if (!last) return false;
    // Where the click will bring it.
    element.scrollIntoViewIfNeeded();
    const { x, y, width, height } = element.getBoundingClientRect();
    return Math.hypot(x + width / 2 - last.clientX, y + height / 2 - last.clientY) < 40;
  });
}

/** Two quick taps with a finger, left of the middle, the second on whatever has come to lie there. */
export async function doubleTap(control: Locator) {
  await control.click({ trial: true });
  const { x = 0, y = 0, width = 0, height = 0 } = (await control.boundingBox()) ?? {};
  const tap = () => control.page().touchscreen.tap(x + width / 3, y + height / 2);
  await Promise.all([tap(), sleep(250).then(tap)]);
}

/** From the first place over the others. */
export async function dragFinger(page: Page, ...places: [x: number, y: number][]) {
  const screen = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints });
  for (const [index, [x, y]] of places.entries()) await touch(index ? 'touchMove' : 'touchStart', { x, y });
  await touch('touchEnd');
}
