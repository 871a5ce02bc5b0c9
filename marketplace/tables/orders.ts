import type { Account } from '../world/accounts';
import type { World } from '../world/world';
import { creditCoins } from './coins';
import { defineRows, type Row } from './rows';

/** One purchase from the marketplace. Its id travels as `transactionId`. */
export interface Order extends Row {
  productName: string;
  coins: number;
  /** Null for a coin pack. */
  plan: { tier: string; months: number } | null;
  /** Rupees to pay, tax included. */
  amount: number;
  /** Rupees of the account's balance that go into it. */
  balanceSpent: number;
  /** The gateway's order or subscription. These two are absent where the app's checkout had no part. */
  gatewayId?: string;
  productId?: number;
  promoCode: string | null;
  hasAddOn: boolean;
  createdAt: number;
  paidAt: number | null;
}

export const orders = defineRows<Order>('order', 1_500_001);

type NewOrder = Pick<Order, 'productName' | 'coins' | 'amount'> & Partial<Omit<Order, keyof Row>>;

export function openOrder(world: World, account: Account, fields: NewOrder): Order {
  const ordinary = { plan: null, balanceSpent: 0, promoCode: null, hasAddOn: false, paidAt: null };
  return orders.add(world, account, { ...ordinary, createdAt: world.clock.now(), ...fields });
}

/** Credits its coins. True only the first time, which is when the caller starts its plan. */
export function payOrder(world: World, account: Account, order: Order): boolean {
  if (order.paidAt !== null) return false;
  order.paidAt = world.clock.now();
  creditCoins(world, account, order.coins, 'PURCHASE');
  return true;
}
