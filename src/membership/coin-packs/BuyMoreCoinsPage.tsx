import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { isIos } from '@/platform/device';
import { getCurrency } from '@/services/account/getCurrency';
import { useAccount } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { inBackground } from '@/services/log';
import { forAuth, isEnrolling } from '@/services/navigation/forAuth';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { RouteParams, ScreenProps } from '@/services/navigation/routes';
import { useBackPress, useCloseScreen, useHeader } from '@/services/navigation/screenHooks';
import { FormPage, LoadFrame } from '@/widgets';
import { PaymentErrorDialog } from '../payment/payingParts';
import type { Look } from '../payment/useStartPayment';
import { loadSatisfiedTutors, type SatisfiedTutor } from '../shared/api';
import { OnTheWeb } from '../shared/OnTheWeb';
import { HOME_CURRENCY } from '../shared/packages';
import { SatisfiedTutors } from '../shared/SatisfiedTutors';
import { type CoinPlansReply, loadCoinsPlans } from './api';
import { CoinPackView } from './CoinPackView';
import { DiscountedPackView } from './DiscountedPackView';
import { OfferNotes } from './OfferNotes';
import { offerOf } from './offerRules';
import { PartnershipView } from './PartnershipView';
import { SkipSurvey } from './SkipSurvey';
import { useCoinPurchase } from './useCoinPurchase';

type Params = RouteParams['BuyMoreCoinsPage'];

/** Coin packs, discounted packs or partnership plans: the server decides which. */
export function BuyMoreCoinsPage({ params }: ScreenProps<'BuyMoreCoinsPage'>) {
  return params.isCoinsPage && isIos() ? (
    <OnTheWeb path="/provider/buyMoreCoins" />
  ) : (
    <CoinPlans params={params} />
  );
}

/** The whole offer; each load of it begins a visit of its own. */
const shownOf = (reply?: CoinPlansReply) => JSON.stringify({ ...reply, paymentVisitId: undefined });

function CoinPlans({ params }: { params: Params }) {
  const load = () => loadCoinsPlans(params.isStarterPackUpgrade);
  const { status, data: reply, message, reload, update } = useLoaded(load);
  const { data: tutors } = useLoaded(loadSatisfiedTutors);
  const close = useCloseScreen();
  const isFocused = useIsFocused();
  const leadsToChooser = reply?.loadCoinsPage === false;

  async function look() {
    const latest = await load();
    update(() => latest);
    return { isAsShown: shownOf(latest) === shownOf(reply), paymentVisitId: latest.paymentVisitId };
  }

  // Kept, so that the order and the receipt name the same currency as the price here.
  useEffect(() => inBackground(getCurrency(), 'Loading the currency'), []);
  useEffect(() => {
    if (leadsToChooser && isFocused) NavigationService.replace(forAuth('UpgradePlanPage'));
  }, [leadsToChooser, isFocused]);

  // The header of sign-up has no back arrow.
  const needsWayOut = isEnrolling() && NavigationService.openScreens().length > 1;
  return (
    <LoadFrame
      status={leadsToChooser ? 'loading' : status}
      message={message}
      onRetry={reload}
      wayOut={needsWayOut ? { label: 'Go back', onPress: close } : undefined}
    >
      {reply ? (
        <OfferPage key={shownOf(reply)} reply={reply} look={look} params={params} tutors={tutors} />
      ) : null}
    </LoadFrame>
  );
}

type OfferPageProps = {
  reply: CoinPlansReply;
  look: () => Promise<Look>;
  params: Params;
  tutors: SatisfiedTutor[] | undefined;
};

function OfferPage({ reply, look, params, tutors }: OfferPageProps) {
  const { profileStatus, tutorType, currencySymbol, isInternationalTutor } = useAccount();
  const [offer] = useState(() => offerOf(reply, params.isCoinsPage, profileStatus));
  const purchase = useCoinPurchase(offer, look);
  const onBack = useStableCallback(purchase.survey.beforeLeaving);
  const isApplying = tutorType === 'FREE_TUTOR' && offer.profileStatus !== 'ENROLLMENT';
  useHeader({ title: isApplying ? 'Apply For Tutor Partnership' : undefined, onBack });
  useBackPress(onBack, purchase.survey.isDue);

  const view = { offer, purchase, currencySymbol: currencySymbol || HOME_CURRENCY };
  return (
    <FormPage contentContainerStyle={purchase.isBusy && styles.frozen}>
      {offer.view === 'coins' ? <CoinPackView {...view} maySkip={params.isFromOnboardingFlow} /> : null}
      {offer.view === 'discounted' ? <DiscountedPackView {...view} /> : null}
      {offer.view === 'partnership' ? <PartnershipView {...view} /> : null}
      <SatisfiedTutors
        heading="Over 35,000 satisfied Tutors"
        tutors={tutors}
        showsEarnings={!isInternationalTutor}
      />
      <OfferNotes offer={offer} />
      <SkipSurvey offer={offer} survey={purchase.survey} />
      <PaymentErrorDialog payment={purchase.payment} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  // The order is on its way, and what is shown must stay what was sent.
  frozen: { pointerEvents: 'none' },
});
