import { expect, type Page } from '@playwright/test';
import { type Enquiry, enquiries } from '../../marketplace/tables';
import type { AccountName } from '../../marketplace/world/namedAccounts';
import type { Doors } from './doors';
import { inboxOf, scrollUntil } from './inbox';

/** Where each kind stands among a transaction tutor's seeded enquiries. */
const PLACES = {
  plain: 0,
  prime: 1,
  contacted: 2,
  free: 3,
  inbound: 5,
  reduced: 6,
  wroteFirst: 8,
  takesBids: 10,
  paymentRequested: 11,
  closed: 12,
  attended: 15,
  masterClass: 17,
  job: 19,
  needsId: 20,
  autoApplied: 25,
  reviewHour: 26,
};

export function seeded(marketplace: Doors, account: AccountName, kind: keyof typeof PLACES): Enquiry {
  const world = marketplace.state();
  const { memberId } = world.accounts.named(account);
  const enquiry = enquiries(world).filter((each) => each.memberId === memberId)[PLACES[kind]];
  if (!enquiry) throw new Error(`${account} has no enquiry of the kind "${kind}"`);
  return enquiry;
}

export function transactionPageOf(page: Page, usualList = 'NEW') {
  const inbox = inboxOf(page);
  const screen = page.getByTestId('screen-TransactionEnquiryPage');
  const shows = ({ student }: Enquiry) =>
    expect(screen.getByRole('heading', { name: student.name })).toBeVisible();
  return {
    inbox,
    screen,
    shows,
    button: (name: string | RegExp) => page.getByRole('button', { name, exact: true }),
    /** One of the header's actions; the next step may offer a button of the same name. */
    followUp: (name: string) =>
      page.getByRole('toolbar', { name: 'Follow up' }).getByRole('button', { name }),
    link: (name: string) => page.getByRole('link', { name, exact: true }),
    message: page.getByRole('textbox', { name: /message/i }),
    alert: (text: string | RegExp) => page.getByRole('alert').filter({ hasText: text }).last(),
    coins: (count: number) => page.getByRole('button', { name: new RegExp(`^${count} coins`) }),

    async openRow(enquiry: Enquiry, list = usualList) {
      const row = inbox.row(enquiry.enqId, list);
      await scrollUntil(inbox.list(list), row);
      await row.click();
      await shows(enquiry);
    },

    /** Opens the page as a list would, and tells what it has handed back so far. */
    async openWatched(enquiry: Enquiry, params: object = {}) {
      await page.evaluate(
        (given) => {
          const heard: string[] = [];
          Reflect.set(window, 'heard', heard);
          Reflect.get(window, 'brivolo').navigate('TransactionEnquiryPage', {
            ...given,
            itemIndex: 0,
            updateStateOnBack: (info: { id: number; type: string }) => heard.push(`${info.type} ${info.id}`),
          });
        },
        { enquiryId: enquiry.enqId, ...params },
      );
      await shows(enquiry);
      return () => page.evaluate((): string[] => Reflect.get(window, 'heard'));
    },
  };
}
