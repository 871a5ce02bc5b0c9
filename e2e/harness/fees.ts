import type { Page } from '@playwright/test';

export function feesOf(page: Page) {
  return {
    button: (name: string | RegExp) => page.getByRole('button', { name, exact: true }),
    field: (name: string) => page.getByRole('textbox', { name, exact: true }),
    screen: (name: string) => page.getByTestId(`screen-${name}`),
    async confirmBoth() {
      await page.getByRole('checkbox', { name: /^I have discussed/ }).click();
      await page.getByRole('checkbox', { name: /^I understand/ }).click();
    },
  };
}
