import type { Page } from '@playwright/test';
import type { WorldName } from '../../marketplace/world/world';
import type { Doors } from './doors';

/** Sets the phone and the marketplace, in a fresh world, to one time. The function that it gives moves both on. */
export async function startAt(page: Page, marketplace: Doors, now: number, world: WorldName = 'default') {
  await marketplace.world(world, now);
  await page.clock.install({ time: now });
  return async (advance: number) => {
    await marketplace.clock({ advance });
    await page.clock.fastForward(advance);
  };
}
