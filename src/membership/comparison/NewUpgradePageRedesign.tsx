import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimers } from '@/services/clock';
import { useLoaded } from '@/services/hooks/useLoaded';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { Button, EmptyState, FormPage, LinkText, LoadFrame, PaymentNotice, TextBolder } from '@/widgets';
import { loadPlans, type MembershipPlan, packagesOfTier } from '../shared/api';
import { OffersRow } from '../shared/OffersRow';
import { PromoBanner } from '../shared/PromoBanner';
import { ComparisonTable } from './ComparisonTable';
import { DurationChips } from './DurationChips';

/** Long enough to see "Applied". */
const APPLIED_FOR = 500;

export function NewUpgradePageRedesign({ params }: ScreenProps<'NewUpgradePageRedesign'>) {
  const { status, data, message, reload } = useLoaded(() => loadPlans(params.planType ?? 'UPGRADE'));
  const [showsOffers, setShowsOffers] = useState(false);
  useHeader({ title: showsOffers ? 'Offers Available' : 'Upgrade Plan' });
  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      {data ? <Comparison plans={data} showsOffers={showsOffers} setShowsOffers={setShowsOffers} /> : null}
    </LoadFrame>
  );
}

type Props = { plans: MembershipPlan; showsOffers: boolean; setShowsOffers: (shows: boolean) => void };

function Comparison({ plans, showsOffers, setShowsOffers }: Props) {
  const [selectedPlan, setSelectedPlan] = useState('STARTER');
  const [months, setMonths] = useState<number | undefined>(3);
  const [showBenefits, setShowBenefits] = useState(false);
  const [promoCode, setPromoCode] = useState<string>();
  const timers = useTimers();
  const durations = packagesOfTier(plans, selectedPlan).slice(0, 3);
  const chosen = durations.find(({ month }) => month === months) ?? durations[0];

  function selectPlan(tier: string) {
    setMonths(chosen?.month ?? months);
    setSelectedPlan(tier);
  }

  function apply(code: string) {
    setPromoCode(code);
    timers.after(APPLIED_FOR, () => setShowsOffers(false));
  }

  const moveToOrderSummaryPage = () =>
    navigate('OrderSummaryForUpgrade', {
      paymentVisitId: plans.paymentVisitId,
      pricingPlanId: chosen?.pricingPlanId,
      planType: 'UPGRADE',
      promoCode,
    });

  if (showsOffers) {
    if (!plans.listOfPromotions?.length)
      return <EmptyState icon="gift" text="There are no offers right now." />;
    return (
      <FormPage key="offers">
        {plans.listOfPromotions.map((promotion) => (
          <PromoBanner
            key={promotion.promotionCode}
            promotion={promotion}
            isApplied={promotion.promotionCode === promoCode}
            onApply={() => apply(promotion.promotionCode)}
          />
        ))}
      </FormPage>
    );
  }

  return (
    <FormPage key="comparison">
      <TextBolder role="heading" variant="title" style={styles.heading}>
        Upgrade to Premium Membership
      </TextBolder>
      <ComparisonTable
        plans={plans}
        selectedPlan={selectedPlan}
        onSelect={selectPlan}
        showBenefits={showBenefits}
        onMoreBenefits={() => setShowBenefits(true)}
      />
      {chosen ? (
        <DurationChips packages={durations} chosen={chosen} onChoose={({ month }) => setMonths(month)} />
      ) : null}
      {plans.offerCount === 0 ? null : (
        <OffersRow
          label={promoCode ? 'Offer Applied' : 'Offers Available'}
          onPress={() => setShowsOffers(true)}
        >
          {promoCode ? (
            <View style={styles.applied}>
              <TextBolder variant="note">{promoCode}</TextBolder>
              <LinkText variant="note" onPress={() => setPromoCode(undefined)}>
                Remove
              </LinkText>
            </View>
          ) : null}
        </OffersRow>
      )}
      <PaymentNotice />
      <Button onPress={moveToOrderSummaryPage} disabled={!chosen}>
        Next
      </Button>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  heading: { textAlign: 'center' },
  applied: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_LARGE },
});
