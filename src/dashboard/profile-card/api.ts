import { exactFlag, list, number, record, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';
export type RankingReply = ValueOf<typeof readRanking>;
export type ProductTip = ValueOf<typeof readTip>;

const readRanking = record({
  /** Unless it is true, neither rank nor rating is shown. */
  showRank: exactFlag,
  rank: number,
  /** The rating, out of five. */
  reviews: number,
  tierName: text,
  branchTopicId: textOrNumber,
});

const readTip = record({ productTip: record({ title: text }), newDescription: text });

export const server = requestsOf({
  PROVIDER_RANKING: readRanking,
  GET_PRODUCT_TIP: list(readTip),
});

export const loadRanking = () => server.get('PROVIDER_RANKING');

export const loadProductTips = () => server.get('GET_PRODUCT_TIP');
