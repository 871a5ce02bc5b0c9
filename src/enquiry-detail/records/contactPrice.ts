import type { EnquiryDetail } from './EnquiryDetail';

/** As a detail's `upgradeUrl` or `buttonUrl` it means that coins must be bought first. */
export const COIN_PURCHASE_PAGE = '/provider/makePayment';

/** The coins that contacting costs: the reduced price where it really is one. */
export function contactPrice({ coinsCount, reducedCoins = 0 }: EnquiryDetail): number | undefined {
  return reducedCoins > 0 && reducedCoins < (coinsCount ?? 0) ? reducedCoins : coinsCount;
}
