import type { Locator, Page } from '@playwright/test';
import type { WorldName } from '../../marketplace/world/world';
import { startAt } from './clocks';
import type { Doors } from './doors';

/** A time in March 2027, whose 17th is a Wednesday, in the zone that browser and marketplace share. */
export const march = (day: number, hour = 0, minute = 0) => new Date(2027, 2, day, hour, minute).getTime();

export const startOnWednesday = (page: Page, marketplace: Doors, world: WorldName) =>
  startAt(page, marketplace, march(17, 13), world);

export async function dragBy(target: Locator, across: number, down: number) {
  await target.hover();
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  const { mouse } = target.page();
  await mouse.move(x + width / 2, y + height / 2);
  await mouse.down();
  await mouse.move(x + width / 2 + across, y + height / 2 + down, { steps: 4 });
  await mouse.up();
}

export function calendarOf(page: Page) {
  const strip = page.getByTestId('week-strip').filter({ visible: true });
  return {
    strip,
    button: (name: string | RegExp) => page.getByRole('button', { name, exact: true }),
    day: (name: string) => strip.getByRole('button', { name }),
    selectedDay: strip.getByRole('button', { name: /selected$/ }),
    swipe: (weeks: 1 | -1) => dragBy(strip, -120 * weeks, 0),
    open: () => page.getByRole('tab', { name: 'Calendar' }).click(),
  };
}

export function slotPickerOf(page: Page) {
  const selector = page.getByRole('slider');
  return {
    selector,
    discussed: page.getByRole('checkbox', { name: 'I have discussed this time with the Student.' }),
    async dragTo(hour: number, minute = 0) {
      await dragBy(selector, 0, hour * 60 + minute - Number(await selector.getAttribute('aria-valuenow')));
    },
  };
}
