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
