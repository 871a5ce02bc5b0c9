import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isAndroid } from '@/platform/device';
import { BulletList, LinkText, PopupCard, TextBolder, Touchable } from '@/widgets';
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
import { isReduced, withoutCommas } from './offerRules';

const FREE_BENEFITS = [
  'Bring your own Students to teach',
  'Free tools for teaching online and self promotion',
  'Training and Product support',
];

const COIN_BENEFITS = [
  'Tutors with Coins Balance rank above Tutors without any Coins Balance',
  'You get unlimited Demo classes booked by Students.',
  'You require Brivolo Coins to respond to student enquiries.',
  'You earn Brivolo Coins back whenever a Student pays for your classes.',
];

export function DiscountedPackView({ offer, purchase, currencySymbol }: ViewProps) {
  const [isExplaining, setExplaining] = useState(false);
  const close = () => setExplaining(false);
  return (
    <>
      <ViewHeading title="Please select an option to continue">
        Brivolo Coins are required to connect with new Students faster.{' '}
        <LinkText inline onPress={() => setExplaining(true)}>
          Learn More
        </LinkText>
      </ViewHeading>
      {offer.entries.map((pack, place) => {
        if (place === offer.hiddenPlace) return null;
        const title = pack.maxCoinsAvailable
          ? `${pack.maxCoinsAvailable} Brivolo Coins`
          : 'Without any coins';
        const isChosen = place === purchase.activeIndex;
        return (
          <View key={pack.pricingPlanId} style={entryStyles.card}>
            <PricePanel
              look={PLAN_PANELS[place]}
              currencySymbol={currencySymbol}
              tag={place > 0 && 'One time offer'}
              {...pricesOf(pack)}
            />
            <View style={entryStyles.body}>
              <TextBolder variant="body" style={styles.title}>
                {title}
              </TextBolder>
              {place === 0 ? <Benefits lines={FREE_BENEFITS} /> : null}
              {place === 1 ? (
                <Benefits lead="All Benefits of a Free Partner +" lines={PAID_BENEFITS} />
              ) : null}
            </View>
            <Touchable
              role="checkbox"
              label={title}
              aria-checked={isChosen}
              onPress={() => purchase.select(place)}
              style={styles.box}
            >
              <ChosenMark isChosen={isChosen} />
            </Touchable>
          </View>
        );
      })}
      <PayForEntry offer={offer} purchase={purchase} />
      <PopupCard
        visible={isExplaining}
        title="Benefits of Brivolo Coins"
        onClose={close}
        closeIcon
        buttons={[{ label: 'Ok, got it', onPress: close }]}
      >
        <BulletList lines={COIN_BENEFITS} tone="muted" />
      </PopupCard>
    </>
  );
}

/** With tax on Android, and before it elsewhere. */
function pricesOf(pack: CoinPack) {
  const { amountWithGst, displayAmtWithGst, actualAmount, displayAmount } = pack;
  return isAndroid()
    ? { price: amountWithGst, listPrice: displayAmtWithGst !== amountWithGst && displayAmtWithGst }
    : {
        price: withoutCommas(actualAmount),
        listPrice: isReduced(pack) && withoutCommas(displayAmount),
      };
}

const styles = StyleSheet.create({
  title: { marginRight: 28 },
  box: { position: 'absolute', top: 0, right: 0, padding: 11 },
});
