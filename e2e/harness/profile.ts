import { expect, type Locator, type Page } from '@playwright/test';
import type { EndpointName } from '@/services/network/endpointPaths';
import type { Doors } from './doors';
import { confirmCrop, pickWith, samplePhoto } from './files';

export function profilePagesOf(page: Page, marketplace: Doors) {
  const named = (role: Parameters<Page['getByRole']>[0]) => (name: string | RegExp) =>
    page.getByRole(role, { name, exact: true });
  const button = named('button');
  const text = (words: string | RegExp) => page.getByText(words, { exact: true }).filter({ visible: true });
  return {
    button,
    text,
    link: named('link'),
    field: named('textbox'),
    box: named('checkbox'),
    group: named('group'),
    heading: named('heading'),

    /** Presses it while the server refuses, and dismisses the server's words. */
    async refusedOnce(endpoint: EndpointName, control: Locator) {
      await marketplace.next(endpoint, { body: { success: false, message: 'Not today.' } });
      await control.click();
      await expect(text('Not today.').last()).toBeVisible();
      await button('OK').click();
    },

    /** Opens a web page, presses its button if one is named, and closes it. Gives its address. */
    async visit(control: Locator, action?: string) {
      const [site] = await Promise.all([page.context().waitForEvent('page'), control.click()]);
      await site.waitForURL(/^http/, { waitUntil: 'commit' });
      const address = site.url();
      if (action) {
        await site.getByRole('button', { name: action }).click();
        await expect(site.getByRole('status')).toBeVisible();
      }
      await site.close();
      return address;
    },

    async pickPhoto() {
      await button('Upload New Photo').click();
      await pickWith(button('Select from Library'), samplePhoto());
      await confirmCrop(page);
    },
  };
}
