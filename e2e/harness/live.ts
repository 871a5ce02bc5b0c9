import type { Page } from '@playwright/test';
import { type ClassSession, classSessions } from '../../marketplace/tables';
import { startAt } from './clocks';
import type { Doors } from './doors';

export const MINUTE = 60_000;

export const partsOf = (page: Page) => ({
  button: (name: string) => page.getByRole('button', { name, exact: true }),
  link: (name: string) => page.getByRole('link', { name, exact: true }),
  text: (text: string | RegExp) => page.getByText(text).filter({ visible: true }),
});

export const startMorning = (page: Page, marketplace: Doors) =>
  startAt(page, marketplace, new Date(2031, 2, 4, 9).getTime());

export const scheduleClass = (marketplace: Doors, fields: Partial<ClassSession> & { startsIn?: number }) =>
  marketplace.door<ClassSession>('POST /dev/classes', { account: 'tutor', ...fields });

/** The rows themselves. */
export function tutorsClasses(marketplace: Doors) {
  const world = marketplace.state();
  return classSessions.of(world, world.accounts.named('tutor'));
}
