import type { Page } from '@playwright/test';
import { enrolledStudents, requestsOfStudent } from '../../marketplace/tables';
import type { Doors } from './doors';

export function feesOf(page: Page) {
  return {
    button: (name: string | RegExp) => page.getByRole('button', { name, exact: true }),
    field: (name: string) => page.getByRole('textbox', { name, exact: true }),
    screen: (name: string) => page.getByTestId(`screen-${name}`),
    async confirmBoth() {
      await page.getByRole('checkbox', { name: /^I have discussed/ }).click();
      await page.getByRole('checkbox', { name: /^I understand/ }).click();
      // A press before they are known only asks to check them.
      await page.getByRole('button', { name: /^Brivolo Charges: INR/ }).waitFor();
    },
  };
}

export function neverAsked(marketplace: Doors) {
  const world = marketplace.state();
  const student = enrolledStudents(world, world.accounts.named('tutor')).find(
    (each) => each.hasJoined && !each.isAccountClosed && requestsOfStudent(world, each).length === 0,
  );
  if (!student) throw new Error('Every student has been asked for a fee');
  return student;
}
