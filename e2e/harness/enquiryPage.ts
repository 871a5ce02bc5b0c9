import { expect, type Page } from '@playwright/test';

type List = 'ALL' | 'NEW' | 'CONTACTED' | 'STARRED';

/** The classic inbox and the first generation of enquiry pages, as a provider finds their controls. */
export function enquiryPageOf(page: Page) {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const row = (list: List, id: number) => page.getByTestId(`enquiries-${list}`).getByTestId(`enquiry-${id}`);
  const showList = (list: List) => page.getByRole('tab', { name: new RegExp(`^${list}`, 'i') }).click();
  const message = page.getByRole('textbox', { name: 'Message', exact: true });

  return {
    button,
    row,
    showList,
    message,
    link: (name: string) => page.getByRole('link', { name, exact: true }),
    text: (text: string | RegExp) => page.getByText(text).filter({ visible: true }),
    coins: (count: number) => page.getByRole('button', { name: new RegExp(`^${count} coins`) }),

    async open(list: List, id: number) {
      await showList(list);
      await row(list, id).click({ position: { x: 120, y: 20 } });
      await expect(page.getByRole('heading', { name: 'Enquiry Details' })).toBeVisible();
    },

    /** From the next step to a written message that is not yet sent. */
    async write(text: string, contactButton = 'Contact') {
      await button(contactButton).click();
      await page
        .getByRole('combobox', { name: 'Charge type' })
        .selectOption({ label: 'Not enough information to provide quote' });
      await button('Next').click();
      await message.fill(text);
    },

    async choose(option: string) {
      await button('Enquiry options').click();
      await page.getByRole('menuitem', { name: option, exact: true }).click();
    },
  };
}
