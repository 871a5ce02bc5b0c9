import type { Locator, Page } from '@playwright/test';
import type { EndpointName } from '@/services/network/endpointPaths';
import { expect } from '../walk';
import type { Doors } from './doors';

export function stepsOf(page: Page, marketplace: Doors) {
  const named = (role: Parameters<Page['getByRole']>[0]) => (name: string | RegExp) =>
    page.getByRole(role, { name, exact: true });
  const text = (words: string | RegExp) => page.getByText(words, { exact: true }).filter({ visible: true });
  const countOf = async (endpoint: EndpointName) => (await marketplace.requests(endpoint)).length;

  return {
    button: named('button'),
    link: named('link'),
    field: named('textbox'),
    box: named('checkbox'),
    heading: named('heading'),
    text,

    /** The first request is lost; then the control is pressed twice at once, which must send one more. */
    async sendThroughTrouble(control: Locator, endpoint: EndpointName) {
      const before = await countOf(endpoint);
      await marketplace.next(endpoint, { drop: true });
      await control.click();
      await expect.poll(() => countOf(endpoint)).toBe(before + 1);
      await expect(text(/^Unable to reach Brivolo/)).toBeVisible();
      await expect(control).toBeEnabled();
      await control.evaluate((element: HTMLElement) => {
        element.click();
        element.click();
      });
      await expect(control).toBeHidden();
      expect(await countOf(endpoint)).toBe(before + 2);
    },

    /** The page of the in-app browser that the press opens. */
    async pageOpenedBy(control: Locator) {
      const [opened] = await Promise.all([page.context().waitForEvent('page'), control.click()]);
      return opened;
    },
  };
}
