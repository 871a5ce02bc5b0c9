import { defineRows, type Row } from '../../tables';
import type { Account } from '../../world/accounts';
import type { World } from '../../world/world';

/** One stay in the checkout, from the offer to the payment. Its id travels as `paymentVisitId`. */
export interface Visit extends Row {
  /** As the app asked for the plans; empty when it named none. The offer's rounding depends on it. */
  planType: string;
  startedAt: number;
  /** Only an order summary spends the account's balance. */
  hasSummary: boolean;
}

export const visits = defineRows<Visit>('payment visit', 1_700_001);

export const openVisit = (world: World, account: Account, planType = '') =>
  visits.add(world, account, { planType, startedAt: world.clock.now(), hasSummary: false });
