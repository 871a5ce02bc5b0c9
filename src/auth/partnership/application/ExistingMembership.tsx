import { StyleSheet } from 'react-native';
import { accountText } from '@/services/dates/accountClock';
import { Theme } from '@/theme';
import { SectionCard, Text, TextBolder } from '@/widgets';

type Props = { CoinsBalance?: number; MembershipEndOn?: string };

/** What carries over into the partnership. A figure that is not known has no line. */
export function ExistingMembership({ CoinsBalance, MembershipEndOn }: Props) {
  const expiry = accountText(MembershipEndOn, 'DD MMM, YYYY');
  return (
    <SectionCard rounded title="Your Existing Membership" style={styles.card}>
      <Text variant="body" tone="muted">
        With Brivolo Partnership, the different levels of Starter, Pro, and Business memberships have been
        introduced. You can buy coins to schedule Demo Classes.
      </Text>
      <Text variant="body" tone="muted">
        Your existing Coins balance will be carried forward. You will get additional coins based on the
        remaining duration of your Membership.
      </Text>
      {CoinsBalance === undefined ? null : (
        <TextBolder variant="body">Coins Balance : {CoinsBalance}</TextBolder>
      )}
      {expiry ? <TextBolder variant="body">Membership Expires on : {expiry}</TextBolder> : null}
    </SectionCard>
  );
}

const styles = StyleSheet.create({ card: { gap: Theme.SPACE_MEDIUM } });
