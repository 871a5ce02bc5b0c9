import { expect, type Locator, type Page } from '@playwright/test';
import type { Doors } from './doors';

export function inboxOf(page: Page) {
  const list = (type = 'ALL') => page.getByTestId(`enquiries-${type}`);
  const tabs = page.getByRole('tablist', { name: 'Enquiry lists' }).getByRole('tab');
  const openMenu = () => page.getByRole('button', { name: 'Inbox options' }).click();
  return {
    list,
    tabs,
    openMenu,
    row: (enqId: number, type = 'ALL') => list(type).getByTestId(`enquiry-${enqId}`),
    showTab: (name: string) => tabs.filter({ hasText: name }).click(),
    async choose(option: string) {
      await openMenu();
      await page.getByRole('menuitem', { name: option }).click();
    },
  };
}

/** The bodies of the requests for one list. */
export async function listRequests(marketplace: Doors, type = 'ALL') {
  const requests = await marketplace.requests('GET_ENQUIRY_DETAILS_LIST');
  return requests.map(({ body }) => body as Record<string, unknown>).filter((body) => body.type === type);
}

/** Scrolls down by less than a screen at a time until `target` is in sight, and tells the rows it passed. */
export async function scrollUntil(list: Locator, target: Locator): Promise<number[]> {
  const seen = new Set<number>();
  await expect(async () => {
    // Being drawn is not enough: beyond the edge a row's place is a guess, and a jump there may miss it.
    const [top] = await target.evaluateAll((found) => found.map((one) => one.getBoundingClientRect().top));
    const { y = 0, height = 0 } = (await list.boundingBox()) ?? {};
    const isThere = top !== undefined && top < y + height;
    const ids = await list.evaluate(async (element, isThere) => {
      const rows = [...element.querySelectorAll('[data-testid^="enquiry-"]')];
      rows.sort((one, other) => one.getBoundingClientRect().top - other.getBoundingClientRect().top);
      const ids = rows.map((row) => Number(row.getAttribute('data-testid')?.replace('enquiry-', '')));
      if (!isThere) element.scrollTop += element.clientHeight / 2;
      await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
      return ids;
    }, isThere);
    for (const id of ids) seen.add(id);
    expect(isThere).toBe(true);
    await target.scrollIntoViewIfNeeded({ timeout: 2000 });
    await list.evaluate(
      () => new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve))),
    );
    await expect(target).toBeInViewport({ timeout: 500 });
  }).toPass({ intervals: [20] });
  return [...seen];
}

export async function pullDown(list: Locator) {
  await list.evaluate((element) => {
    element.scrollTop = 0;
  });
  const { x = 0, y = 0 } = (await list.boundingBox()) ?? {};
  const { mouse } = list.page();
  await mouse.move(x + 150, y + 100);
  await mouse.down();
  await mouse.move(x + 150, y + 260, { steps: 5 });
  await mouse.up();
}
