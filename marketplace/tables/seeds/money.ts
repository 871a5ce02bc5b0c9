import type { Account } from '../../world/accounts';
import { DAY, HOUR } from '../../world/clock';
import type { World } from '../../world/world';
import { coinLedger } from '../coins';
import { isAnswered, priceOf } from '../enquiries/enquiry';
import { enquiriesOf } from '../enquiries/table';
import { payInstalment, requestFee } from '../fees';
import { openOrder } from '../orders';
import { sumOf } from '../rows';
import { planNameOf } from '../standing';
import type { Student } from '../students';
import type { Cast } from './students';

/** A plan whose coins, less the responses that were sent, are the balance that the account starts with. */
export function seedPurchases(world: World, account: Account) {
  if (account.presentTier === null) return;
  const responses = enquiriesOf(world, account).filter((row) => isAnswered(row) && priceOf(row) > 0);
  const at = world.clock.now() - 225 * DAY;
  const coins = account.coins + sumOf(responses, priceOf);
  const plan = { tier: account.presentTier, months: 12 };
  const productName = planNameOf(account) ?? '';
  openOrder(world, account, { productName, coins, plan, amount: 4720, createdAt: at, paidAt: at });
  coinLedger.add(world, account, { at, coins, reason: 'PURCHASE' });
  for (const enquiry of responses.reverse()) {
    coinLedger.add(world, account, { at: enquiry.createdAt, coins: -priceOf(enquiry), reason: 'RESPONSE' });
  }
}

/** A course two thirds paid, a month used up with the next one due, hours in hand, and money not yet transferred. */
export function seedFees(world: World, account: Account, cast: Cast, taught: number) {
  const now = world.clock.now();
  const start = now - (taught + 10) * DAY;
  const paid = (student: Student, fields: Parameters<typeof requestFee>[2] & { createdAt: number }) => {
    const request = requestFee(world, student, fields);
    payInstalment(world, account, request, fields.createdAt + HOUR);
    return request;
  };
  for (const student of [cast.onCourse, cast.monthly]) student.since = start;

  const hours = Math.ceil(taught / 6) + 2;
  const course = paid(cast.onCourse, {
    pricing: 'PER_COURSE',
    hours: 3 * hours,
    amount: 3 * hours * 500 + 600,
    discount: 600,
    createdAt: start,
    instalments: [start, now - 9 * DAY, now + 12 * DAY].map((dueAt) => ({
      amount: hours * 500,
      hours,
      dueAt,
    })),
  });
  payInstalment(world, account, course, now - 9 * DAY);

  const month = { pricing: 'PER_MONTH', hours: Math.ceil(taught / 8), amount: 4000 } as const;
  paid(cast.monthly, { ...month, createdAt: start + DAY });
  requestFee(world, cast.monthly, { ...month, createdAt: now - 2 * DAY });

  const byTheHour = { pricing: 'PER_HOUR', hours: 20, amount: 7000 } as const;
  paid(cast.hourly, { ...byTheHour, groupSize: 5, createdAt: start + 2 * DAY });
  paid(cast.speaker, { ...byTheHour, createdAt: now - HOUR });
}
