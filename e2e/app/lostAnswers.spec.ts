import type { Page } from '@playwright/test';
import type { EndpointName } from '@/services/network/endpointPaths';
import { demoOffer } from '../../marketplace/features/calendar/availability';
import { requestsOfStudent, termsOf } from '../../marketplace/tables';
import type { AccountName } from '../../marketplace/world/namedAccounts';
import type { Doors } from '../harness/doors';
import { feesOf, neverAsked } from '../harness/fees';
import { tutorsClasses } from '../harness/live';
import type { App } from '../harness/remote';
import { seeded } from '../harness/transactionPage';
import { expect, test } from '../walk';

type Form = {
  account: AccountName;
  save: EndpointName;
  open: (
    page: Page,
    app: App,
    marketplace: Doors,
  ) => Promise<{
    /** Enters the first or the second thing, and presses the button. */
    send: (turn: 0 | 1) => Promise<unknown>;
    /** What the marketplace holds. */
    held: () => string | null | undefined;
  }>;
  holds: [string, string];
};

/** Each sends something whose answer is lost, and then something else in its place. */
const FORMS: Record<string, Form> = {
  notes: {
    account: 'partner',
    save: 'SAVE_NOTES',
    async open(page, app, marketplace) {
      const enquiry = seeded(marketplace, 'partner', 'contacted');
      await app.navigate('TransactionEnquiryPage', { enquiryId: enquiry.enqId });
      await page.getByRole('tab', { name: 'Notes' }).click();
      await page.getByRole('link', { name: 'Take Notes' }).click();
      return {
        async send(turn) {
          await page.getByRole('textbox', { name: 'Notes' }).fill(`Call at ${6 + turn} `);
          await page.getByRole('button', { name: 'Save' }).click();
        },
        held: () => termsOf(marketplace.state(), enquiry).notes,
      };
    },
    holds: ['Call at 6', 'Call at 7'],
  },
  'the attendance of a class': {
    account: 'tutor',
    save: 'MARK_CLASS_ATTENDANCE',
    async open(page, app, marketplace) {
      await app.navigate('MarkAttendanceView');
      const card = page.getByRole('group', { name: / with / }).first();
      await expect(card).toBeVisible();
      const open = tutorsClasses(marketplace).filter(({ wasConducted }) => wasConducted === null);
      return {
        async send(turn) {
          await card.getByRole('button', { name: turn ? 'Yes' : 'No' }).click();
          if (turn) await card.getByRole('button', { name: 'Submit' }).click();
        },
        held: () => open.flatMap(({ wasConducted }) => wasConducted ?? []).join(),
      };
    },
    holds: ['false', 'true'],
  },
  'the times for demos': {
    account: 'partner',
    save: 'SAVE_AVAILABILITY',
    async open(page, app, marketplace) {
      await app.navigate('DemoAvailability');
      const days = page.getByRole('button', { name: /^Days/ }).first();
      return {
        async send(turn) {
          await days.click();
          await page.getByRole('checkbox', { name: turn ? 'Saturday' : 'Sunday' }).click();
          await days.click();
          await page.getByRole('button', { name: 'Save Changes' }).click();
        },
        held: () =>
          demoOffer(marketplace.state().accounts.named('partner')).demoSlots[0]?.days.slice(5).join(),
      };
    },
    holds: ['Sunday', 'Saturday,Sunday'],
  },
  'a fee request': {
    account: 'tutor',
    save: 'SAVE_REQUEST_PAYMENT',
    async open(page, app, marketplace) {
      const { button, field, confirmBoth } = feesOf(page);
      const student = neverAsked(marketplace);
      await app.navigate('SendRequestPaymentPage', { attendeeId: student.id });
      await field('Number of Hours').fill('12');
      await confirmBoth();
      return {
        async send(turn) {
          await field('Monthly Fee').fill(['9000', '8000'][turn] ?? '');
          await expect(button(/^Brivolo Charges: INR/)).toBeVisible();
          await button('Send Payment Request').click();
        },
        held: () =>
          requestsOfStudent(marketplace.state(), student)
            .map(({ amount }) => amount)
            .join(),
      };
    },
    holds: ['9000', '8000'],
  },
};

for (const [name, { account, save, open, holds }] of Object.entries(FORMS)) {
  test(`${name}: what was sent without an answer is nobody else's change`, async ({
    page,
    app,
    marketplace,
    signedInAs,
  }) => {
    await signedInAs(account);
    const { send, held } = await open(page, app, marketplace);
    await marketplace.next(save, { drop: 'reply' });
    await send(0);
    await expect(page.getByText(/^Unable to reach Brivolo/)).toBeVisible();
    expect(held()).toBe(holds[0]);
    await send(1);
    await expect.poll(held).toBe(holds[1]);
    expect(await marketplace.requests(save)).toHaveLength(2);
  });
}
