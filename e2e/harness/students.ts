import { expect, type Locator, type Page } from '@playwright/test';
import { enrolledStudents, type Student } from '../../marketplace/tables';
import type { Doors } from './doors';

/** The students' screens, as a provider finds their controls. */
export function studentsOf(page: Page, marketplace: Doors, account = 'tutor') {
  const button = (name: string | RegExp, within: Page | Locator = page) =>
    within.getByRole('button', { name, exact: true });
  const tab = (name: string | RegExp) => page.getByRole('tab', { name, exact: true });
  const heading = (name: string) => page.getByRole('heading', { name, exact: true });
  const card = ({ id }: Student) => page.getByTestId(`student-${id}`);
  const all = () => enrolledStudents(marketplace.state(), marketplace.state().accounts.named(account));

  return {
    button,
    tab,
    heading,
    card,
    all,
    link: (name: string | RegExp, within: Page | Locator = page) =>
      within.getByRole('link', { name, exact: true }),
    text: (text: string | RegExp) => page.getByText(text).filter({ visible: true }),
    open: (student: Student) => card(student).click({ position: { x: 100, y: 20 } }),

    find(test: (student: Student) => unknown) {
      const student = all().find(test);
      if (!student) throw new Error('No such student is seeded');
      return student;
    },
    async showList() {
      await tab(/^Students/).click();
      await expect(page.getByRole('heading', { name: /^\d+ Students$/ })).toBeVisible();
    },
    async search(text: string) {
      await button('Search').click();
      await page.getByRole('searchbox').fill(text);
    },
    async choose(option: string, within: Page | Locator = page) {
      await button('More options', within).click();
      await page.getByRole('menuitem', { name: option, exact: true }).click();
    },
  };
}
