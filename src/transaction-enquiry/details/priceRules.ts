import type { EnquiryDetail } from '@/enquiry-detail';

export type CoinNoticeKind = 'standard' | 'monthlyPlans' | 'onlineEnquiry';

/** What the corner of the details says about money. Without `notice` it names no coins. */
export type PriceTag = {
  isFree?: boolean;
  /** Follows the number of coins. */
  wording?: string;
  notice?: CoinNoticeKind;
  hasQuestionMark?: boolean;
  hasFee?: boolean;
  isHigherPrice?: boolean;
};

export function priceTagOf(detail: EnquiryDetail): PriceTag {
  const { coins, isDeducted, showBottomText, isUserPartOfRolloutTest } = detail;
  if (detail.isFree && detail.isPrimeNeed) return { isFree: true };

  const state = isDeducted ? 'deducted' : 'required';
  const hasFee = Boolean(detail.processingPercentage);
  if (detail.showDynamicPriceCoins && coins) {
    return {
      wording: `coins ${state}${showBottomText ? '*' : ''}`,
      notice: 'standard',
      hasQuestionMark: true,
      hasFee,
      isHigherPrice: !detail.v2NeedABTest && !showBottomText,
    };
  }
  if (!coins && !(hasFee && isUserPartOfRolloutTest)) return { hasFee };

  const planNotice = detail.isUserPartofNewMonthlyPlans ? 'monthlyPlans' : 'standard';
  return {
    wording: `Coins ${state}`,
    notice: isUserPartOfRolloutTest ? 'onlineEnquiry' : planNotice,
    hasQuestionMark: !isDeducted || Boolean(detail.deductionReason),
    hasFee,
  };
}

/** The price that strikes `coinsCount` through. Unlike on the contact buttons, 0 counts for a free enquiry. */
export function reducedPriceOf({ reducedCoins, coinsCount = 0, isFree }: EnquiryDetail): number | undefined {
  if (reducedCoins === undefined || reducedCoins >= coinsCount) return undefined;
  return reducedCoins > 0 || (reducedCoins === 0 && isFree) ? reducedCoins : undefined;
}
