import { planDaysLeftOf } from '../../tables';
import type { Account } from '../../world/accounts';
import type { World } from '../../world/world';
import { buyer } from './buyer';
import { type Product, unitOf } from './catalogue';
import type { Visit } from './visits';

export const ADD_ON = { amount: 99, displayAmount: 499 };

type Terms = { hasAddOn?: boolean; amountOff?: number; hasUrgencyOffer?: boolean };

export function taxRatesOf(account: Account): [number, number] {
  if (account.isInternationalTutor) return [0, 0];
  return buyer(account).paysIgst ? [18, 0] : [9, 9];
}

/** The balance is in rupees, so it pays no order abroad. */
export const balanceOf = (account: Account) =>
  account.isInternationalTutor ? 0 : buyer(account).accountBalance;

export const mayBuyAddOn = (world: World, account: Account) =>
  buyer(account).showProfileImprovementsAddOns &&
  !account.isInternationalTutor &&
  planDaysLeftOf(world, account) <= 30;

export const runsUrgencyOffer = (account: Account, visit: Visit) =>
  buyer(account).showTimer && !['EXTEND', 'UPGRADE_TO_HIGHER_PLAN'].includes(visit.planType);

/** An order that went through its summary: whole rupees, less the account's balance. The offer takes whole units off. */
export function billOfSummary(account: Account, sold: Product, visit: Visit, terms: Terms = {}) {
  const owed = Math.max(sold.price + (terms.hasAddOn ? ADD_ON.amount : 0) - (terms.amountOff ?? 0), 0);
  const balanceSpent = Math.min(balanceOf(account), owed);
  const net = owed - balanceSpent;
  const [tax1 = 0, tax2 = 0] = taxRatesOf(account).map((rate) => Math.round((net * rate) / 100));
  const roundTax = visit.planType === 'UPGRADE' ? Math.round : Math.floor;
  const unit = unitOf(account);
  const saving = terms.hasUrgencyOffer
    ? Math.round((net * 0.05) / unit) * unit + roundTax(tax1 * 0.05) + roundTax(tax2 * 0.05)
    : 0;
  return { tax1, tax2, balanceSpent, amount: net + tax1 + tax2 - saving };
}

/** What is paid straight from the page of offers, to the paisa. */
export const withGst = (price: number) => Math.round(Math.max(price, 0) * 118) / 100;
