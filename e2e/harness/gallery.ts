import type { Page } from '@playwright/test';
import { untilFirstScreen } from './remote';

/** Opens one section of the widget gallery. Its button is on the phone panel, which needs a wide window. */
export async function openGallery(page: Page, section: string) {
  await page.setViewportSize({ width: 1100, height: 900 });
  await untilFirstScreen(page);
  await page.getByRole('button', { name: 'Widget gallery' }).click();
  await page.getByRole('button', { name: section, exact: true }).click();
  return page.getByTestId('gallery');
}
