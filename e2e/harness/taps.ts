import { setTimeout as sleep } from 'node:timers/promises';
import { expect, type Locator, type Page } from '@playwright/test';

const shieldOf = (page: Page) => page.getByTestId('tap-shield').filter({ visible: true }).last();

/**
 * A click that meets a `SecondTapShield` is tried again with the page scrolled, which may bring up a
 * second button of the same name. So every step of every walk first waits for the shields to go.
 */
export const waitOutShields = (page: Page) => page.addLocatorHandler(shieldOf(page), async () => undefined);

/** Taps `first`, and `second` as soon as it is there: a double tap whose second half falls unluckily. */
export async function tapInHaste(first: Locator, second: Locator, between?: () => Promise<unknown>) {
  const page = first.page();
  await first.click({ trial: true });
  await page.removeLocatorHandler(shieldOf(page));
  // The app's time stands still, so the second tap is a quick one however busy the machine is.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5000);
  await first.click({ force: true });
  await between?.();
  await expect(second).toBeVisible();
  await second.click({ force: true });
  await page.clock.resume();
  await waitOutShields(page);
}

/** The app takes two quick presses at one place for a double tap. */
const DOUBLE_TAP = 500;

let lastClick = 0;

/** People look at what has come under their finger before they press it. From now on every walk does. */
export async function clickAsPeopleDo(page: Page) {
  await page.addInitScript(() => {
    const note = (event: MouseEvent) => {
      // The app knows nothing of a click on a field, so the press before it still counts.
      if (!(event.target instanceof HTMLInputElement)) Object.assign(window, { lastClick: event });
    };
    addEventListener('click', note, true);
  });
  const locators: Locator & { looksFirst?: true } = Object.getPrototypeOf(page.locator('body'));
  if (locators.looksFirst) return;
  const { click } = locators;
  locators.looksFirst = true;
  locators.click = async function (this: Locator, options) {
    if (Date.now() - lastClick < DOUBLE_TAP && (await liesUnderFinger(this)))
      await sleep(lastClick + DOUBLE_TAP - Date.now());
    await click.call(this, options);
    lastClick = Date.now();
  };
}

async function liesUnderFinger(control: Locator) {
  await control.waitFor();
  return control.evaluate((element: HTMLElement & { scrollIntoViewIfNeeded(): void }) => {
    const last: MouseEvent | undefined = Reflect.get(window, 'lastClick');
    if (!last || element.contains(last.target as Node)) return false;
    // Where the click will bring it.
    element.scrollIntoViewIfNeeded();
    const { x, y, width, height } = element.getBoundingClientRect();
    return Math.hypot(x + width / 2 - last.clientX, y + height / 2 - last.clientY) < 40;
  });
}
