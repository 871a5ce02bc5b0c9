import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MembershipPage } from '@/services/account/types';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { groupByLocale } from '@/services/money';
import { navigate } from '@/services/navigation/NavigationService';
import { Icon, Theme } from '@/theme';
import {
  BulletList,
  InfoPopover,
  LinkText,
  RemoteImage,
  SectionCard,
  Text,
  TextBolder,
  Touchable,
  WhiteButton,
} from '@/widgets';
import type { FeedFigures, TopTutorItem } from './api';
import { partnerOfferFor } from './partnerOffer';

const TRENDING_PHOTOS = 4;

export function TopHundred({ totalAmount = 0, conversionRate = '0', top100TutorsLink }: FeedFigures) {
  return (
    <>
      <View style={[styles.row, styles.figures]}>
        <Figure
          caption="Avg. Monthly Earnings"
          about="Average monthly earnings of top 100 Tutors in last 30 days."
        >
          <TextBolder variant="figure">{`₹ ${groupByLocale(Math.round(totalAmount))}`}</TextBolder>
        </Figure>
        <Figure caption="Conversion Rate" about="Average conversion rate of top 100 Tutors.">
          <Icon name="trending-up" size={24} color={Theme.PRIMARY_COLOR} />
          <TextBolder variant="figure">{` ${conversionRate}%`}</TextBolder>
        </Figure>
      </View>
      <Text variant="body" tone="muted">
        While it takes time and money to get established on Brivolo, the effort pays off as you rise up and
        become Top or Super Tutor. Not every enquiry would convert, but the top Tutors see healthy earnings as
        shown above.
      </Text>
      <View>
        <Text variant="body" tone="muted">
          We also award the Top 100 Tutors annually based on the total value of student payments collected
          throughout the year.
        </Text>
        <Text variant="body" tone="muted">
          Check out our winners for the last year:
        </Text>
        {top100TutorsLink ? (
          <LinkText onPress={() => void openDirectLink(top100TutorsLink)}>{top100TutorsLink}</LinkText>
        ) : null}
      </View>
    </>
  );
}

function Figure({ caption, about, children }: { caption: string; about: string; children: ReactNode }) {
  return (
    <View style={styles.figure}>
      <View style={styles.number}>{children}</View>
      <InfoPopover label={`About ${caption}`} text={about} size={16}>
        <Text variant="caption" tone="muted">
          {caption}
        </Text>
      </InfoPopover>
    </View>
  );
}

const OFFER_PAGES = {
  higherPlan: () =>
    navigate('UpgradePlanPage', { planType: 'UPGRADE_TO_HIGHER_PLAN', headerTitle: 'Upgrade Plan' }),
  partnership: () => navigate('BuyMoreCoinsPage'),
  premium: () => navigate('UpgradePlanPage'),
};

export function PartnerBlock({ membership }: { membership: MembershipPage | undefined }) {
  const offer = partnerOfferFor(membership);
  if (!offer) return null;
  return (
    <View style={styles.block}>
      <SectionCard rounded title={offer.heading}>
        <BulletList mark="check" lines={offer.lines} />
        <WhiteButton onPress={OFFER_PAGES[offer.opens]} containerStyle={styles.offerButton}>
          {offer.button}
        </WhiteButton>
      </SectionCard>
      {offer.opens !== 'higherPlan' && (
        <Text variant="caption" tone="muted">
          *Reaching ₹80,000 per month of earnings requires time and patience. Top ranked tutors earn at this
          level.
        </Text>
      )}
    </View>
  );
}

export function TrendingTutors({ tutors }: { tutors: (TopTutorItem & { place: number })[] }) {
  const openLeaderboard = () => navigate('TopPerformingTutorPartners');
  return (
    <View style={styles.block}>
      <TextBolder role="heading" variant="subtitle">
        Trending Tutors
      </TextBolder>
      <View style={styles.row}>
        {tutors.slice(0, TRENDING_PHOTOS).map(({ place, tutorName = 'Trending tutor', imageUrl }) => (
          <Touchable key={place} label={tutorName} onPress={openLeaderboard} style={styles.tile}>
            <RemoteImage source={imageUrl} resizeMode="cover" style={styles.photo} />
          </Touchable>
        ))}
        <Touchable onPress={openLeaderboard} style={styles.tile}>
          <TextBolder variant="caption" tone="link" maxFontSizeMultiplier={1.3} style={styles.viewAll}>
            View All
          </TextBolder>
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: Theme.SPACE_MEDIUM },
  row: { flexDirection: 'row', gap: Theme.SPACE_MEDIUM },
  figures: { flexWrap: 'wrap' },
  figure: { flexGrow: 1, alignItems: 'center' },
  number: { flexDirection: 'row', alignItems: 'center' },
  offerButton: { marginTop: Theme.SPACE_LARGE },
  tile: {
    flex: 1,
    maxWidth: 72,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: Theme.BLUE_BACKGROUND,
  },
  viewAll: { textAlign: 'center' },
  photo: { width: '100%', height: '100%' },
});
