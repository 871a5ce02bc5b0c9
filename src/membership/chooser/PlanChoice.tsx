import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TUTOR_TYPE } from '@/services/account/constants';
import { useAccount } from '@/services/account/storedAccount';
import { forAuth } from '@/services/navigation/forAuth';
import { navigate } from '@/services/navigation/NavigationService';
import { Palette, Theme } from '@/theme';
import { Button, layout, NoticeStrip, PaymentNotice, Text, TextBolder } from '@/widgets';
import { OffersRow } from '../shared/OffersRow';
import { OfferPrice, PackageRows } from '../shared/PackageRows';
import { HOME_CURRENCY, type PlanPackage, pricePerMonth } from '../shared/packages';
import {
  buttonLabelOf,
  chosenPlanId,
  firstChoiceOf,
  freeDaysNotice,
  headingsOf,
  mustLeaveStarter,
  type PlanOffer,
} from './chooserRules';
import { TierCarousel } from './TierCarousel';
import { tierSummary } from './tierTexts';

export function PlanChoice({ offer }: { offer: PlanOffer }) {
  const { reply, planType, tiers } = offer;
  const { tutorType, isTransactionTutor, currencySymbol } = useAccount();
  const first = firstChoiceOf(offer);
  const [turnedTo, setTurnedTo] = useState<number>();
  const [duration, setDuration] = useState(first.duration);
  const card = turnedTo ?? first.card;
  const tier = tiers[card];
  const pricingPlanId = chosenPlanId(offer, { card, duration });
  const isMonthly = reply.isUserPartofNewMonthlyPlans === true;
  const symbol = currencySymbol || HOME_CURRENCY;
  const freeDays = freeDaysNotice(offer, isTransactionTutor === true);

  const moveToPromoCodePage = () =>
    navigate(forAuth('PromoCodeListPage'), { promoList: reply.listOfPromotions ?? [] });

  const moveToOrderSummaryPage = () =>
    navigate(forAuth('OrderSummaryPage'), {
      paymentVisitId: reply.paymentVisitId,
      pricingPlanId,
      isComingFromBuyMoreCoinsPage: false,
      fromPage: reply.fromPage,
      tierName: tier?.name,
      planType,
    });

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.column}>
      <View style={styles.block}>
        <TextBolder role="heading" variant="title" style={layout.centred}>
          {headingsOf(offer).heading}
        </TextBolder>
        {reply.planEndDate ? (
          <Text variant="note" tone="error" style={layout.centred}>
            Your premium Membership Ends on {reply.planEndDate}. Renew now!
          </Text>
        ) : null}
        {mustLeaveStarter(reply) && tutorType === TUTOR_TYPE.TUTOR_PARTNER ? (
          <NoticeStrip kind="info">
            As you are now a Top Tutor Partner, Starter plan is no longer available. Please renew with Pro or
            Business Plan
          </NoticeStrip>
        ) : null}
      </View>
      <TierCarousel
        cards={tiers.map(({ name, packages }) => ({
          name,
          lines: tierSummary(name, (packages[duration] ?? packages[0])?.coins, isMonthly),
        }))}
        front={card}
        onTurn={setTurnedTo}
      />
      <View style={styles.block}>
        {freeDays ? (
          <TextBolder variant="caption" style={[layout.centred, styles.amber]}>
            {freeDays}
          </TextBolder>
        ) : null}
        <View>
          {reply.offerCount === 0 ? null : <OffersRow label="Promo Code" onPress={moveToPromoCodePage} />}
          {tier?.packages.length ? (
            <PackageRows
              packages={tier.packages}
              chosenId={pricingPlanId}
              onChoose={(_, place) => setDuration(place)}
              detailOf={isMonthly ? undefined : coinsAndCredits}
              priceOf={(planPackage) =>
                isMonthly ? (
                  monthlyPrice(planPackage, symbol)
                ) : (
                  <OfferPrice planPackage={planPackage} prefix={symbol} />
                )
              }
            />
          ) : null}
        </View>
        <PaymentNotice />
        <Button onPress={moveToOrderSummaryPage} disabled={pricingPlanId === undefined}>
          {buttonLabelOf(offer, card, turnedTo !== undefined)}
        </Button>
      </View>
    </ScrollView>
  );
}

const coinsAndCredits = ({ coins = 0, adCredits }: PlanPackage) =>
  `${coins} coins${adCredits ? `\n+ ${adCredits} Ad Credits` : ''}`;

function monthlyPrice(planPackage: PlanPackage, symbol: string) {
  const perMonth = planPackage.month === 12 ? pricePerMonth(planPackage) : undefined;
  return (
    <TextBolder variant="body" style={styles.price}>
      {symbol} {perMonth === undefined ? planPackage.amount : `${perMonth} per month - Save 20%`}
    </TextBolder>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Theme.WHITE_COLOR },
  column: { gap: Theme.SPACE_MEDIUM, paddingVertical: Theme.SPACE_XLARGE },
  block: { gap: Theme.SPACE_LARGE, paddingHorizontal: Theme.SPACE_XLARGE },
  amber: { color: Palette.planHint },
  price: { flexShrink: 1, textAlign: 'right' },
});
