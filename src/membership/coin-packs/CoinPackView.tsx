import { Image, StyleSheet, View } from 'react-native';
import { isIos } from '@/platform/device';
import { useAccount } from '@/services/account/storedAccount';
import { forAuth } from '@/services/navigation/forAuth';
import { navigate } from '@/services/navigation/NavigationService';
import { Palette, Pictures, Theme } from '@/theme';
import { Button, layout, PaymentNotice, Text, TextBolder } from '@/widgets';
import { OffersRow } from '../shared/OffersRow';
import { entryStyles, type PanelLook, PricePanel, ViewHeading, type ViewProps } from './entryParts';
import { isReduced } from './offerRules';

const PANELS: PanelLook[] = [
  { fill: Palette.blue, ink: Theme.WHITE_COLOR },
  { fill: Palette.amber, ink: Theme.DARK_TXT_COLOR },
  { fill: Theme.BUSINESS, ink: Theme.WHITE_COLOR },
];

const SMALLER_HEAPS = [Pictures.ic_brivolo_lowest_coins_plan, Pictures.ic_brivolo_moderate_coins_plan];

export function CoinPackView({ offer, purchase, currencySymbol }: ViewProps) {
  const { isTransactionTutor } = useAccount();
  const promotions = offer.promotionDetails;
  const openPromotions = () =>
    navigate(forAuth('PromoCodeListPage'), { promoList: promotions?.listOfPromotions ?? [] });
  return (
    <>
      <ViewHeading title="Buy Brivolo Coins!">
        {isTransactionTutor
          ? 'Brivolo Coins are required for you to contact potential students and for the Students to contact you. You earn these coins back, once Students start paying for your classes.'
          : 'Brivolo coins will let you contact customers and helps to grow your business right away!'}
      </ViewHeading>
      <PaymentNotice />
      {offer.entries.map((pack, place) => (
        <View key={pack.pricingPlanId} style={entryStyles.card}>
          <PricePanel
            look={PANELS[place]}
            currencySymbol={currencySymbol}
            price={pack.actualAmount}
            listPrice={isReduced(pack) && pack.displayAmount}
          />
          <View style={[entryStyles.body, styles.pack]}>
            <View style={[entryStyles.titleRow, styles.coins]}>
              <Image
                source={SMALLER_HEAPS[place] ?? Pictures.ic_brivolo_highest_coins_plan}
                style={styles.heap}
              />
              <View style={layout.shrink}>
                <TextBolder variant="figure">{pack.maxCoinsAvailable}</TextBolder>
                <Text variant="caption" tone="muted">
                  Brivolo coins
                </Text>
              </View>
            </View>
            <Button
              aria-label={`Select ${pack.maxCoinsAvailable ?? 0} coins`}
              onPress={() => purchase.selectCoinsPackage(pack)}
              containerStyle={styles.select}
            >
              Select
            </Button>
          </View>
        </View>
      ))}
      {!isIos() && promotions && promotions.offerCount !== 0 ? (
        <OffersRow label="Promo Code" onPress={openPromotions} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  pack: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  // Takes the room of the line, unless the button has a line to itself.
  coins: { flexGrow: 100, flexShrink: 1 },
  select: { flexGrow: 1 },
  heap: { width: 44, height: 44 },
});
