import type { EnquiryDetail } from '@/enquiry-detail';
import { type PriceTag, priceTagOf, reducedPriceOf } from './priceRules';

const demand = { coins: true, showDynamicPriceCoins: true };
const plans = { isUserPartofNewMonthlyPlans: true };

test.each<[string, EnquiryDetail, PriceTag]>([
  ['demand price, whatever the plan', { ...demand, ...plans }, { notice: 'standard', isHigherPrice: true }],
  [
    'demand price with a footnote',
    { ...demand, showBottomText: true },
    { wording: 'coins required*', isHigherPrice: false },
  ],
  ['monthly plans', { coins: true, ...plans }, { notice: 'monthlyPlans', wording: 'Coins required' }],
  [
    'the rollout comes first',
    { ...plans, isUserPartOfRolloutTest: true, processingPercentage: 15 },
    { notice: 'onlineEnquiry', hasFee: true },
  ],
  [
    'deducted without a reason',
    { coins: true, isDeducted: true },
    { wording: 'Coins deducted', hasQuestionMark: false },
  ],
  ['a fee of 0', { coins: true, processingPercentage: 0 }, { hasFee: false }],
])('%s', (_, detail, tag) => {
  expect(priceTagOf(detail)).toMatchObject(tag);
});

test.each<[EnquiryDetail, PriceTag]>([
  [{ ...demand, isFree: true, isPrimeNeed: true, processingPercentage: 15 }, { isFree: true }],
  [{ processingPercentage: 15 }, { hasFee: true }],
  [{ isUserPartOfRolloutTest: true }, { hasFee: false }],
])('no coins are named for %j', (detail, tag) => {
  expect(priceTagOf(detail)).toEqual(tag);
});

test.each([
  [12, false, 12],
  [20, false, undefined],
  [0, false, undefined],
  [0, true, 0],
  [undefined, true, undefined],
])('%s of 20 coins, free: %s', (reducedCoins, isFree, shown) => {
  expect(reducedPriceOf({ coinsCount: 20, reducedCoins, isFree })).toBe(shown);
});
