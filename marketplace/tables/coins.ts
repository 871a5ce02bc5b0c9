import type { Account } from '../world/accounts';
import type { World } from '../world/world';
import { defineRows, type Row } from './rows';

type CoinReason =
  'PURCHASE' | 'DAILY_BONUS' | 'RESPONSE' | 'IGNORED' | 'RELAY' | 'DEMO' | 'CALL' | 'BOOST' | 'REFUND';

interface CoinEntry extends Row {
  at: number;
  /** Below 0 when spent. */
  coins: number;
  reason: CoinReason;
}

/** How the balance, `account.coins`, came about. Only the door that patches an account goes round it. */
export const coinLedger = defineRows<CoinEntry>('coin entry', 1_600_001);

export function creditCoins(world: World, account: Account, coins: number, reason: CoinReason) {
  if (coins === 0) return;
  account.coins += coins;
  coinLedger.add(world, account, { at: world.clock.now(), coins, reason });
}

/** False, and nothing is taken, when the balance is too low. */
export function spendCoins(world: World, account: Account, coins: number, reason: CoinReason): boolean {
  if (account.coins < coins) return false;
  creditCoins(world, account, -coins, reason);
  return true;
}
