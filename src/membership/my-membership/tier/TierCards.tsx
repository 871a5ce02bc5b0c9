import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { isIos } from '@/platform/device';
import { DateUtils } from '@/services/dates/DateUtils';
import { isEmpty } from '@/services/isEmpty';
import { navigate } from '@/services/navigation/NavigationService';
import { type PictureName, Pictures, Theme } from '@/theme';
import { BulletList, Button, IconButton, LinkText, layout, SectionCard, Text, TextBolder } from '@/widgets';
import type { Benefit } from '../../routes';
import { gotoUpgradePage } from '../../shared/openPlans';
import { type PlanType, tierTitle } from '../../shared/packages';
import type { MembershipPage } from '../api';
import { FIRST_TIER_BENEFITS, higherTierBenefits, isInRenewalWindow } from './tierRules';

type Props = { page: MembershipPage };

/** For a provider who does not transact through the platform. */
export function TierCards({ page }: Props) {
  if (isEmpty(page.lastActiveTieredSubscription)) return <FirstTimeCard />;
  const hasHigherTier = Boolean(page.presentTier) && page.presentTier !== 'PLATINUM';
  return (
    <>
      <PresentTierCard page={page} />
      {hasHigherTier && page.showLowerToHigherBlock && !isIos() ? <HigherTierCard page={page} /> : null}
    </>
  );
}

const describe = (planType: PlanType, benefits: Benefit[]) =>
  navigate('PlanDescriptionPage', { planName: 'DESCRIPTION', planType, getPlanDescription: () => benefits });

function FirstTimeCard() {
  return (
    <TierCard
      picture="ic_premium"
      title="Premium Membership"
      onInfo={() => describe('UPGRADE', FIRST_TIER_BENEFITS)}
    >
      <TextBolder variant="body">Upgrade to Premium Membership to get the following benefits:</TextBolder>
      <BulletList
        lines={[
          'Get coins to respond to Enquiries',
          'Faster Enquiry',
          'Alerts via Email and SMS',
          'Free Direct Calls & Messages from Students',
          'Get Higher Vel Score for ranking',
          'Get Suggested to Students',
          'Choice to Display your own phone number',
          'Show free Ads of your profile on Brivolo',
        ]}
      />
      <UpgradeNow />
    </TierCard>
  );
}

const UpgradeNow = () => <Button onPress={() => gotoUpgradePage('UPGRADE')}>UPGRADE NOW</Button>;

function PresentTierCard({ page }: Props) {
  const { presentTier, lowCoinBalance, membershipExpiring, CoinsBalance = 0 } = page;
  const coinsComeFirst = lowCoinBalance && !membershipExpiring;
  const endsOn = DateUtils.getDateLessOneThanActual(page.lastActiveTierSubsEndDate);
  const mayRenew = !isIos() && isInRenewalWindow(page, DateUtils.getCurrentDate());
  const EndLine = membershipExpiring ? TextBolder : Text;
  const Extend = coinsComeFirst ? LinkText : Button;
  const buyCoins = () => navigate('BuyMoreCoinsPage', { isCoinsPage: true });

  return (
    <TierCard picture="ic_premium" title="Premium Membership">
      {presentTier ? <Text variant="body">Membership Type: {tierTitle(presentTier)} Membership</Text> : null}
      <View style={styles.coins}>
        <TextBolder variant="body" style={lowCoinBalance && styles.red}>
          Coins Balance: {CoinsBalance}
        </TextBolder>
        {coinsComeFirst ? null : <LinkText onPress={buyCoins}>Buy More Coins</LinkText>}
      </View>
      {coinsComeFirst ? <Button onPress={buyCoins}>BUY MORE COINS</Button> : null}
      {endsOn ? (
        <EndLine variant="body" style={membershipExpiring && styles.red}>
          Premium Membership Ends on {endsOn}
        </EndLine>
      ) : null}
      {mayRenew && membershipExpiring ? (
        <Button onPress={() => gotoUpgradePage('EXTEND', 'Extend Plan')}>RENEW MEMBERSHIP</Button>
      ) : null}
      {mayRenew && !membershipExpiring && presentTier ? (
        <Extend onPress={() => navigate('OrderSummaryPage', { tierName: presentTier, showPackages: true })}>
          {`EXTEND ${presentTier} MEMBERSHIP`}
        </Extend>
      ) : null}
      {presentTier || membershipExpiring || isIos() ? null : <UpgradeNow />}
    </TierCard>
  );
}

function HigherTierCard({ page }: Props) {
  const benefits = higherTierBenefits(page);
  const higher = page.presentTier === 'SILVER' ? 'Gold or Platinum' : 'Platinum';
  return (
    <TierCard
      picture="ic_membership_upgrade"
      title={`Upgrade to ${higher} Membership for more benefits`}
      onInfo={() => describe('UPGRADE_TO_HIGHER_PLAN', benefits)}
    >
      <BulletList lines={benefits.flatMap(({ line }) => line ?? [])} />
      <Button onPress={() => gotoUpgradePage('UPGRADE_TO_HIGHER_PLAN', 'Upgrade To Higher Plan')}>
        UPGRADE TO HIGHER PLAN
      </Button>
    </TierCard>
  );
}

type CardProps = { picture: PictureName; title: string; onInfo?: () => void; children: ReactNode };

function TierCard({ picture, title, onInfo, children }: CardProps) {
  return (
    <SectionCard rounded style={styles.card}>
      <View style={styles.head}>
        <Image source={Pictures[picture]} style={styles.picture} />
        <TextBolder role="heading" variant="lead" style={layout.fill}>
          {title}
        </TextBolder>
        {onInfo ? <IconButton icon="info" size={25} label="About these benefits" onPress={onInfo} /> : null}
      </View>
      {children}
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: Theme.SPACE_LARGE },
  head: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: 50, height: 50, marginRight: Theme.SPACE_LARGE },
  coins: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  red: { color: Theme.RED_TEXT },
});
