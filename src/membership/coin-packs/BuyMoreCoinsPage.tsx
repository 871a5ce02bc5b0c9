import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { isIos } from '@/platform/device';
import { useStatusWithCurrency } from '@/services/account/getCurrency';
import { useAccount } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { forAuth, isEnrolling } from '@/services/navigation/forAuth';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { RouteParams, ScreenProps } from '@/services/navigation/routes';
import { useBackPress, useCloseScreen, useHeader } from '@/services/navigation/screenHooks';
import { accountSnapshot } from '@/services/storage/StorageUtils';
import { FormPage, LinkText, LoadFrame } from '@/widgets';
import { PaymentErrorDialog } from '../payment/payingParts';
import { loadSatisfiedTutors, type SatisfiedTutor } from '../shared/api';
import { OnTheWeb } from '../shared/OnTheWeb';
import { HOME_CURRENCY } from '../shared/packages';
import { SatisfiedTutors } from '../shared/SatisfiedTutors';
import { loadCoinsPlans } from './api';
import { CoinPackView } from './CoinPackView';
import { DiscountedPackView } from './DiscountedPackView';
import { OfferNotes } from './OfferNotes';
import { isFree, type Offer, offerOf } from './offerRules';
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

function CoinPlans({ params }: { params: Params }) {
  const load = async () => {
    const reply = await loadCoinsPlans(params.isStarterPackUpgrade);
    return offerOf(reply, params.isCoinsPage, accountSnapshot().profileStatus);
  };
  const { status, data: offer, message, reload, show } = useLoaded(load);
  const statusWithCurrency = useStatusWithCurrency(status);
  const { data: tutors } = useLoaded(loadSatisfiedTutors);
  const close = useCloseScreen();
  const isFocused = useIsFocused();
  const leadsToChooser = offer?.loadCoinsPage === false;

  async function loadAgain() {
    const latest = await load();
    show(latest);
    return latest;
  }

  useEffect(() => {
    if (leadsToChooser && isFocused) NavigationService.replace(forAuth('UpgradePlanPage'));
  }, [leadsToChooser, isFocused]);

  // The header of sign-up has no back arrow.
  const needsWayOut = isEnrolling() && NavigationService.openScreens().length > 1;
  return (
    <LoadFrame
      status={leadsToChooser ? 'loading' : statusWithCurrency}
      message={message}
      onRetry={reload}
      wayOut={needsWayOut ? { label: 'Go back', onPress: close } : undefined}
    >
      {offer ? <OfferPage offer={offer} loadAgain={loadAgain} params={params} tutors={tutors} /> : null}
    </LoadFrame>
  );
}

type OfferPageProps = {
  offer: Offer;
  loadAgain: () => Promise<Offer>;
  params: Params;
  tutors: SatisfiedTutor[] | undefined;
};

function OfferPage({ offer, loadAgain, params, tutors }: OfferPageProps) {
  const { tutorType, currencySymbol, isInternationalTutor } = useAccount();
  const purchase = useCoinPurchase(offer, loadAgain);
  const onBack = useStableCallback(purchase.survey.beforeLeaving);
  const isApplying = tutorType === 'FREE_TUTOR' && offer.profileStatus !== 'ENROLLMENT';
  useHeader({ title: isApplying ? 'Apply For Tutor Partnership' : undefined, onBack });
  useBackPress(onBack, purchase.survey.isDue);

  // Without home below, the page is a step. Only a free entry would lead on from it unpaid.
  const isStep = params.isFromOnboardingFlow || !NavigationService.isHomeOpen();
  const maySkip = isStep && !offer.entries.some(isFree);
  const view = { offer, purchase, currencySymbol: currencySymbol || HOME_CURRENCY };
  return (
    <FormPage contentContainerStyle={purchase.isBusy && styles.frozen}>
      {offer.view === 'coins' ? <CoinPackView {...view} /> : null}
      {offer.view === 'discounted' ? <DiscountedPackView {...view} /> : null}
      {offer.view === 'partnership' ? <PartnershipView {...view} /> : null}
      {maySkip ? (
        <View style={styles.skip}>
          <LinkText onPress={purchase.skip} disabled={purchase.isBusy}>
            Skip & Pay Later
          </LinkText>
        </View>
      ) : null}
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
  skip: { alignSelf: 'flex-end' },
});
