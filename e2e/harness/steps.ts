import type { Locator, Page } from '@playwright/test';
import type { EndpointName } from '@/services/network/endpointPaths';
import { profileOf } from '../../marketplace/tables';
import { expect } from '../walk';
import type { Doors } from './doors';

export function storedProfile(marketplace: Doors, name: string) {
  const world = marketplace.state();
  return profileOf(world, world.accounts.named(name));
}

export function stepsOf(page: Page, marketplace: Doors) {
  const named = (role: Parameters<Page['getByRole']>[0]) => (name: string | RegExp) =>
    page.getByRole(role, { name, exact: true });
  const combo = named('combobox');
  const text = (words: string | RegExp) => page.getByText(words, { exact: true }).filter({ visible: true });
  const countOf = async (endpoint: EndpointName) => (await marketplace.requests(endpoint)).length;

  return {
    button: named('button'),
    link: named('link'),
    field: named('textbox'),
    box: named('checkbox'),
    heading: named('heading'),
    group: named('group'),
    combo,
    text,
    select: (name: string, label: string) => combo(name).selectOption({ label }),

    async suggest(name: string, typed: string, picked: string | RegExp) {
      await combo(name).fill(typed);
      await named('group')('Suggestions').getByRole('option', { name: picked }).first().click();
    },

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
      // A spinner may have taken its place before the request arrives.
      await expect.poll(() => countOf(endpoint)).toBe(before + 2);
    },

    /** The page of the in-app browser that the press opens. */
    async pageOpenedBy(control: Locator) {
      const [opened] = await Promise.all([page.context().waitForEvent('page'), control.click()]);
      return opened;
    },
  };
}
