import { StyleSheet, View } from 'react-native';
import { TUTOR_TYPE } from '@/services/account/constants';
import { settings } from '@/services/settings';
import { Theme } from '@/theme';
import { ArticleLink, Text, TextBolder } from '@/widgets';
import { AdCreditsRow, CoinsRow, ManagerRow, ReferralRow, StorageRow, StreakRow } from './balanceRows';
import { FeeLevelRow, PartnerLevelRow } from './levelRows';
import { PartnerMembershipRow } from './PartnerMembershipRow';
import { hasSubscription, type Partner } from './partnerRules';
import { SubscriptionRow } from './SubscriptionRow';

const TYPES_WITH_MEMBERSHIP = [TUTOR_TYPE.TUTOR_PARTNER, TUTOR_TYPE.NEW_TUTOR, 'ASSURED'];

type Props = Partner & { opensStreak?: boolean; reload: () => Promise<unknown> };

/** For a provider who transacts through the platform. */
export function PartnerDashboard({ page, tutorType, opensStreak, reload }: Props) {
  return (
    <>
      <TextBolder role="heading" variant="title">
        My Membership
      </TextBolder>
      {hasSubscription(page) ? <SubscriptionRow page={page} reload={reload} /> : null}
      {!hasSubscription(page) && TYPES_WITH_MEMBERSHIP.includes(tutorType) ? (
        <PartnerMembershipRow page={page} tutorType={tutorType} />
      ) : null}
      <CoinsRow page={page} />
      {page.isUserPartOfRolloutTest ? <StreakRow page={page} startsOpen={opensStreak} /> : null}
      <AdCreditsRow page={page} />
      <ReferralRow page={page} />
      <StorageRow page={page} />
      <PartnerLevelRow tutorType={tutorType} />
      <FeeLevelRow page={page} />
      <ManagerRow page={page} tutorType={tutorType} />
      <View style={styles.note}>
        <TextBolder role="heading" variant="subtitle">
          Membership Policies
        </TextBolder>
        <Text variant="body">
          Make sure you adhere to the{' '}
          <ArticleLink url={settings.BRIVOLO_ASSURED_GUIDELINES}>
            Important Rules for Tutor Partners
          </ArticleLink>
          , as some violations can result in the account getting suspended.
        </Text>
      </View>
      <View style={styles.note}>
        <TextBolder role="heading" variant="subtitle">
          Need any help?
        </TextBolder>
        <Text variant="body">
          For any account related queries, contact{' '}
          <ArticleLink url={settings.CUSTOMER_SUPPORT}>Customer Support.</ArticleLink>
        </Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  note: { gap: Theme.SPACE_SMALL, marginTop: Theme.SPACE_MEDIUM },
});
