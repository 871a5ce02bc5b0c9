import { expect, type Page } from '@playwright/test';
import type { Doors } from './doors';
import { enquiryPageOf } from './enquiryPage';

export const planEndingIn = (days: number, marketplace: Doors) => ({
  planEndsAt: marketplace.state().clock.now() + days * 86_400_000,
});

export function checkoutOf(page: Page) {
  const controls = enquiryPageOf(page);
  const total = page.getByTestId('order-total').filter({ visible: true });
  return {
    ...controls,
    expectTotal: (rupees: number) => expect(total).toHaveText(`Total:₹ ${rupees}`),
    /** Answers the gateway's sheet, which must ask for this amount. */
    async answerSheet(amount: string, answer: string) {
      await expect(controls.text(`₹${amount}`)).toBeVisible();
      await controls.button(answer).click();
    },
  };
}

export function plansOf(page: Page) {
  const controls = checkoutOf(page);
  return {
    ...controls,
    radio: (name: string | RegExp) => page.getByRole('radio', { name }),
    async turnTo(name: string) {
      await page.getByRole('tab', { name }).click();
      await expect(page.getByRole('tab', { name })).toHaveAttribute('aria-selected', 'true');
      // A click on a card that still slides is tried again with the strip scrolled, on to the next card.
      const heading = page.getByRole('heading', { name, exact: true });
      const offCentre = async () => {
        const { x = 0, width = 0 } = (await heading.boundingBox()) ?? {};
        return Math.abs(x + width / 2 - (page.viewportSize()?.width ?? 0) / 2);
      };
      await expect.poll(offCentre).toBeLessThan(2);
      await (await heading.elementHandle())?.waitForElementState('stable');
    },
    async pay(button: string, amount: string) {
      await controls.button(button).click();
      await controls.answerSheet(amount, 'Pay');
      await expect(controls.text(/has been received/)).toBeVisible();
    },
  };
}
