import { StyleSheet, View } from 'react-native';
import { isAndroid } from '@/platform/device';
import { APPLY_FOR_PARTNERSHIP } from '@/services/account/constants';
import { useAccount } from '@/services/account/storedAccount';
import { Theme } from '@/theme';
import { Pill, TextBolder, Touchable } from '@/widgets';
import { PromoBanner } from '../shared/PromoBanner';
import type { CoinPack } from './api';
import {
  Benefits,
  ChosenMark,
  entryStyles,
  PAID_BENEFITS,
  PayForEntry,
  PLAN_PANELS,
  PricePanel,
  ViewHeading,
  type ViewProps,
} from './entryParts';
import { MonthlyBlock } from './MonthlyBlock';
import { type Offer, showsMonthlyBlock, withoutCommas } from './offerRules';

const BASIC_BENEFITS = [
  'Free tools for teaching online',
  'Free Online Profile with tools to promote',
  'Training and Product support',
];

const RENEWAL_TERMS = ['per month', '*Plan auto-renews every month,until cancelled'];

export function PartnershipView(view: ViewProps) {
  const { offer, purchase } = view;
  const { tutorType } = useAccount();
  const applying = tutorType === 'FREE_TUTOR' ? APPLY_FOR_PARTNERSHIP : undefined;
  const fee = offer.isMonthly
    ? 'A one-time Registration fee is payable to become a Tutor Partner on Brivolo.'
    : 'A one-time Training and Certification fee is payable to become a Tutor Partner on Brivolo.';
  const promotions = offer.isMonthly ? offer.promotionDetails?.listOfPromotions : undefined;
  return (
    <>
      <ViewHeading title={tutorType ? applying : 'Please select an option to continue'}>
        {offer.monthlyAutoPayAbTest === false ? fee : null}
      </ViewHeading>
      {promotions?.length ? (
        <View style={styles.offers}>
          {promotions.map((promotion) => (
            <PromoBanner
              key={promotion.promotionCode}
              promotion={promotion}
              isApplied={purchase.promo.appliedCode === promotion.promotionCode}
              onApply={() => purchase.promo.apply(promotion.promotionCode)}
            />
          ))}
        </View>
      ) : null}
      {offer.entries.map((plan, place) =>
        place === offer.hiddenPlace ? null : (
          <PlanCard key={plan.pricingPlanId} {...view} plan={plan} place={place} />
        ),
      )}
      {showsMonthlyBlock(offer, purchase.activeIndex) ? <MonthlyBlock {...view} /> : null}
      <PayForEntry offer={offer} purchase={purchase} />
    </>
  );
}

function PlanCard({
  offer,
  purchase,
  currencySymbol,
  plan,
  place,
}: ViewProps & { plan: CoinPack; place: number }) {
  const hasCoins = Boolean(plan.maxCoinsAvailable);
  const renews = hasCoins && offer.monthlyAutoPayAbTest === true;
  const hasBox = !(offer.showNewTutorPlanOnly && !offer.monthlyAutoPayAbTest) && !offer.isMonthlyAndOnboarded;
  // The 12-month plan has no card of its own.
  const isChosen = place === purchase.activeIndex || (purchase.activeIndex === 2 && place > 0);
  const onAndroid = offer.isMonthly ? plan.actualAmount : plan.amountWithGst;
  const withCoins =
    offer.profileStatus === 'ENROLLMENT' ? 'Find Students to teach' : 'Tutor Partnership offers';
  return (
    <Touchable
      role={hasBox ? 'checkbox' : 'button'}
      aria-checked={hasBox ? isChosen : undefined}
      onPress={() => purchase.select(place)}
      style={entryStyles.card}
    >
      <PricePanel
        look={PLAN_PANELS[place]}
        currencySymbol={currencySymbol}
        price={isAndroid() ? onAndroid : withoutCommas(plan.actualAmount)}
        terms={renews ? RENEWAL_TERMS : []}
        tag={!renews && place > 0 && !offer.isMonthly && 'One time Fee'}
      />
      <View style={entryStyles.body}>
        {hasCoins && offer.showConversionGuaranteeInfo ? (
          <Pill label="100% Success Guarantee*" tone="green" small style={styles.ribbon} />
        ) : null}
        <View style={entryStyles.titleRow}>
          <TextBolder variant="body" style={entryStyles.grows}>
            {hasCoins ? withCoins : 'Bring your own Students to teach'}
          </TextBolder>
          {hasBox ? <ChosenMark isChosen={isChosen} /> : null}
        </View>
        <Benefits {...benefitsAt(offer, place)} />
      </View>
    </Touchable>
  );
}

function benefitsAt(offer: Offer, place: number) {
  if (place === 1 || offer.showNewTutorPlanOnly) {
    return { lead: 'All Benefits of a Basic Tutor Account +', lines: PAID_BENEFITS };
  }
  if (place > 1) return { lines: [] };
  return { lines: offer.isMonthlyAndOnboarded ? PAID_BENEFITS : BASIC_BENEFITS };
}

const styles = StyleSheet.create({
  offers: { gap: Theme.SPACE_MEDIUM },
  ribbon: { alignSelf: 'flex-end' },
});
