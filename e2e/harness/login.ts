import type { Page } from '@playwright/test';
import { PASSWORD } from '../../marketplace/world/accounts';

/** The sign-in screens, as a provider uses them. */
export function loginOf(page: Page) {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const form = {
    button,
    link: (name: string) => page.getByRole('link', { name, exact: true }),
    id: page.getByPlaceholder(/^(Email ID|Phone Number)$/),
    password: page.getByPlaceholder(/password/i),

    /** From the welcome screen to the form, with the id typed in. */
    async open(kind: 'Email' | 'Phone', id = '') {
      if (page.url() === 'about:blank') await page.goto('/');
      await button('LOG IN').click();
      await button(`Login with ${kind}`).click();
      await form.id.fill(id);
    },
    async submit(password: string | null) {
      await form.password.fill(password ?? '');
      await form.password.press('Enter');
    },
    async as(account: string) {
      await form.open('Email', `${account}@brivolo.example`);
      await form.submit(PASSWORD);
    },
  };
  return form;
}
