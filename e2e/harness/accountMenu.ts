import type { Page } from '@playwright/test';

export const entry = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });
export const card = (page: Page) => page.getByRole('region', { name: 'Profile summary' });

export async function openMenu(page: Page, ...groups: string[]) {
  await page.getByRole('tab', { name: 'Account' }).click();
  for (const name of groups) await page.getByRole('button', { name, exact: true }).click();
}
