import { useState } from 'react';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { inBackground } from '@/services/log';
import { forAuth } from '@/services/navigation/forAuth';
import { NavigationService, navigate } from '@/services/navigation/NavigationService';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { goToStep } from '@/services/navigation/steps';
import { Refusal } from '@/services/network/RequestError';
import { errorText, refused } from '@/services/network/readReply';
import { loadPurchase } from '@/services/payment/api';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { startPayment } from '../payment/api';
import { useStartPayment } from '../payment/useStartPayment';
import { usePromoCode } from '../promo/usePromoCode';
import { type CoinPack, skipBuyingCoins } from './api';
import { figureOf, firstSelection, isFree, type Offer, showsMonthlyBlock, termsOf } from './offerRules';
import { useSkipSurvey } from './SkipSurvey';

export type CoinPurchase = ReturnType<typeof useCoinPurchase>;

/** The chosen entry of an offer, and every way to go on from it. `loadAgain` also shows what it has loaded. */
export function useCoinPurchase(offer: Offer, loadAgain: () => Promise<Offer>) {
  const { entries, paymentVisitId } = offer;
  // By its id, as the offer may change under the choice.
  const [chosenId, setChosenId] = useState(() => entries[firstSelection(offer)]?.pricingPlanId);
  const place = entries.findIndex(({ pricingPlanId }) => pricingPlanId === chosenId);
  const activeIndex = place < 0 ? firstSelection(offer) : place;
  const chosen = entries[activeIndex];
  const survey = useSkipSurvey(offer);
  const isInFront = useIsInFront();

  // A code counts only where its discount is on the page.
  const takesCode = chosen && showsMonthlyBlock(offer, activeIndex);
  const promo = usePromoCode(
    takesCode ? { pricingPlanId: chosen.pricingPlanId, amount: figureOf(chosen.actualAmount) } : undefined,
  );
  const payment = useStartPayment(async () => {
    const [latest, promotion] = await Promise.all([loadAgain(), promo.loadAgain()]);
    const id = chosen?.pricingPlanId;
    return {
      isAsShown: termsOf(latest, id, promotion) === termsOf(offer, id, promo.promotion),
      paymentVisitId: latest.paymentVisitId,
    };
  });

  async function goOn({ tutorType, nextStep }: { tutorType?: string; nextStep?: string }) {
    if (tutorType) inBackground(StorageUtils.setTutorType(tutorType), 'Storing the tutor type');
    if (!isInFront()) return;
    if (nextStep || NavigationService.isHomeOpen()) return goToStep(nextStep);
    // An enquiry may have led here, with no way back. The loading screen finds out what is due.
    NavigationService.openAlone('AuthLoadingScreen');
  }

  const [takeFreePlan, isTakingFreePlan] = useSubmitOnce(async ({ pricingPlanId }: CoinPack) => {
    const reply = await startPayment({ featuredPricingPlanId: pricingPlanId, paymentVisitId });
    if (!reply.skipPaymentGateway) throw new Refusal(refused(reply) ? errorText(reply) : '');
    await goOn(await loadPurchase(reply.transactionId));
  });

  const [skip, isSkipping] = useSubmitOnce(async () => {
    await goOn(await skipBuyingCoins());
  });

  function selectCoinsPackage(pack: CoinPack) {
    if (isFree(pack)) return survey.beforeFreePlan(() => takeFreePlan(pack));
    navigate(forAuth('OrderSummaryPage'), {
      paymentVisitId,
      pricingPlanId: pack.pricingPlanId,
      isComingFromBuyMoreCoinsPage: true,
      // With it, packs are shown only to a caller that asked for coins.
      subscriptionPlan: false,
    });
  }

  function pay() {
    if (!chosen) return;
    if (isFree(chosen)) return survey.beforeFreePlan(() => takeFreePlan(chosen));
    payment.start({
      featuredPricingPlanId: chosen.pricingPlanId,
      fromPage: 'ORDER_SUMMARY',
      promoCode: promo.appliedCode,
    });
  }

  const isBusy = payment.isStarting || isTakingFreePlan || isSkipping;
  return {
    activeIndex,
    chosen,
    select: (next: number) => setChosenId(entries[next]?.pricingPlanId),
    selectCoinsPackage,
    pay,
    skip,
    isBusy,
    promo,
    payment,
    survey,
  };
}
