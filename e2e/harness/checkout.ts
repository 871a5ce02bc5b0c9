import { expect, type Page } from '@playwright/test';
import { enquiryPageOf } from './enquiryPage';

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
    },
    async pay(button: string, amount: string) {
      await controls.button(button).click();
      await controls.answerSheet(amount, 'Pay');
      await expect(controls.text(/has been received/)).toBeVisible();
    },
  };
}
