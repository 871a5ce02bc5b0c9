import type { Page } from '@playwright/test';
import { type ClassSession, classSessions } from '../../marketplace/tables';
import type { Doors } from './doors';

export const MINUTE = 60_000;

export const partsOf = (page: Page) => ({
  button: (name: string) => page.getByRole('button', { name, exact: true }),
  link: (name: string) => page.getByRole('link', { name, exact: true }),
  text: (text: string | RegExp) => page.getByText(text).filter({ visible: true }),
});

/** Sets the phone and the marketplace to one morning. The function that it gives moves both on. */
export async function startMorning(page: Page, marketplace: Doors) {
  const now = new Date(2031, 2, 4, 9).getTime();
  await marketplace.world('default', now);
  await page.clock.install({ time: now });
  return async (advance: number) => {
    await marketplace.clock({ advance });
    await page.clock.fastForward(advance);
  };
}

export const scheduleClass = (marketplace: Doors, fields: Partial<ClassSession> & { startsIn?: number }) =>
  marketplace.door<ClassSession>('POST /dev/classes', { account: 'tutor', ...fields });

/** The rows themselves. */
export function tutorsClasses(marketplace: Doors) {
  const world = marketplace.state();
  return classSessions.of(world, world.accounts.named('tutor'));
}
