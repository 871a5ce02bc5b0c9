import { StyleSheet, View } from 'react-native';
import { openUrl } from '@/services/links/InAppBrowser';
import { groupIndian } from '@/services/money';
import { navigate } from '@/services/navigation/NavigationService';
import { Theme } from '@/theme';
import { Button, InfoPopover, LinkText, Text, TextBolder } from '@/widgets';
import { referralStyles, type TabProps } from './referralParts';
import { maskAccount } from './referralTexts';

/** For a provider who has referred somebody: the figures, where the money goes, and the two lists. */
export function ReferralEarnings({ referralData }: TabProps) {
  const { currencySymbol = '', referralMaxAmount = '', currentBalance = '0' } = referralData;
  const account = maskAccount(referralData);
  return (
    <View style={referralStyles.block}>
      <TextBolder role="heading" variant="subtitle" style={referralStyles.centred}>
        Your referral earnings
      </TextBolder>
      <View style={[referralStyles.figures, styles.figures]}>
        <Figure
          label="Potential Earnings"
          figure={`${currencySymbol} ${groupIndian(referralData.potentialEarnings)}`}
          explanation={`Your potential earnings are based on the number of students you refer. For each successful referral, you can earn up to ${referralMaxAmount}.\n\nNumber of referred students × ${referralMaxAmount} = Your potential earnings.`}
        />
        <Figure
          label="Lifetime Earnings"
          figure={`${currencySymbol} ${groupIndian(referralData.lifetimeEarnings)}`}
          explanation={
            'Your Lifetime Earnings reflect the total amount you’ve earned so far from all your successful referrals.'
          }
        />
        <Figure label="Students Referred" figure={String(referralData.studentsReferred)} />
      </View>
      <TextBolder variant="lead" style={referralStyles.centred}>
        {`Current Balance: ${currencySymbol} ${currentBalance}`}
      </TextBolder>
      <Text variant="note" tone="muted" style={referralStyles.centred}>
        {`Once your balance reaches ${currencySymbol}500, we will\n initiate a transfer to the following bank account.`}
      </Text>
      {account ? (
        <View style={[referralStyles.links, referralStyles.inMiddle]}>
          <Text variant="body">{account}</Text>
          <LinkText onPress={() => void openUrl('/paymentCollection/bankAccountDetails')}>Change</LinkText>
        </View>
      ) : (
        <Button onPress={() => void openUrl('/paymentCollection/addBankAccountDetails')}>
          Add Bank Account
        </Button>
      )}
      <View style={[referralStyles.links, referralStyles.inMiddle]}>
        <LinkText variant="caption" onPress={() => navigate('StudentsReferred')}>
          View Referred Students
        </LinkText>
        <Text aria-hidden variant="caption" tone="faint">
          |
        </Text>
        <LinkText variant="caption" onPress={() => navigate('ReferralHistory')}>
          View Referral History
        </LinkText>
      </View>
    </View>
  );
}

function Figure({ label, figure, explanation }: { label: string; figure: string; explanation?: string }) {
  const caption = (
    <Text variant="caption" tone="muted" style={styles.caption}>
      {label.replace(' ', '\n')}
    </Text>
  );
  return (
    <View style={styles.figure}>
      <TextBolder variant="title">{figure}</TextBolder>
      {explanation ? (
        <InfoPopover icon="help" size={16} label={`About ${label}`} title={label} text={explanation}>
          {caption}
        </InfoPopover>
      ) : (
        <View style={styles.label}>{caption}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // As wide as they need, and on a second line rather than over each other.
  figures: { flexWrap: 'wrap' },
  figure: { flexGrow: 1, alignItems: 'center' },
  label: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_SMALL },
  caption: { flexShrink: 1, textAlign: 'center' },
});
