import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isIos } from '@/platform/device';
import { useLoaded } from '@/services/hooks/useLoaded';
import { navigate } from '@/services/navigation/NavigationService';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { Button, FormPage, IconButton, LoadFrame, layout, PaymentNotice, Text, TextBolder } from '@/widgets';
import { loadPremiumPlans, loadSatisfiedTutors, packagesOfTier } from '../shared/api';
import { useBenefitPopup } from '../shared/BenefitPopup';
import { OnTheWeb } from '../shared/OnTheWeb';
import { PackageRows } from '../shared/PackageRows';
import { SatisfiedTutors } from '../shared/SatisfiedTutors';
import { PREMIUM_BENEFITS } from './premiumBenefits';

export function PremiumMembership() {
  useHeader({ title: 'Premium Membership' });
  return isIos() ? <OnTheWeb path="/provider/upgradeToPremiumPlan" /> : <PremiumOffer />;
}

function PremiumOffer() {
  const { data: tutors } = useLoaded(loadSatisfiedTutors);
  const { status, data: plans, message, reload } = useLoaded(loadPremiumPlans);
  const [place, setPlace] = useState(0);
  const packages = plans ? packagesOfTier(plans, 'GOLD') : [];
  const pricingPlanId = packages[place]?.pricingPlanId;

  return (
    <FormPage>
      <View style={layout.lines}>
        <TextBolder role="heading" variant="title" style={layout.centred}>
          Upgrade to Premium Membership
        </TextBolder>
        <TextBolder variant="caption" tone="muted" style={layout.centred}>
          Premium Membership is highly recommended with a ton of benefits!
        </TextBolder>
      </View>
      <BenefitPanel />
      <LoadFrame status={status} message={message} onRetry={reload}>
        <PackageRows
          packages={packages}
          chosenId={pricingPlanId}
          onChoose={(_, chosen) => setPlace(chosen)}
        />
      </LoadFrame>
      <Text variant="note" style={layout.centred}>
        You will instantly receive 600 Top-up Coins, such our Coins Balance would become 1000.
      </Text>
      <PaymentNotice />
      <Button
        disabled={pricingPlanId === undefined}
        onPress={() => navigate('OrderSummaryPage', { pricingPlanId, paymentVisitId: plans?.paymentVisitId })}
      >
        CONTINUE
      </Button>
      <SatisfiedTutors heading="Over 35,000 satisfied Tutor Partners" tutors={tutors} />
    </FormPage>
  );
}

function BenefitPanel() {
  const { popup, explain } = useBenefitPopup();
  return (
    <View style={styles.panel}>
      <TextBolder variant="subtitle" tone="white" style={styles.band}>
        Premium
      </TextBolder>
      {PREMIUM_BENEFITS.map((benefit) => (
        <View key={benefit.label} style={styles.benefit}>
          <TextBolder variant="note" style={styles.label}>
            {benefit.label}
          </TextBolder>
          <IconButton
            icon="info"
            size={20}
            label={`About: ${benefit.label}`}
            onPress={() => explain(benefit)}
          />
        </View>
      ))}
      {popup}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { overflow: 'hidden', borderWidth: 1, borderColor: Theme.HAIRLINE_COLOR, borderRadius: 12 },
  band: { padding: 10, textAlign: 'center', backgroundColor: Theme.SECONDARY_COLOR },
  benefit: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: Theme.SPACE_LARGE,
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
  },
  label: { flex: 1, paddingVertical: 6 },
});
