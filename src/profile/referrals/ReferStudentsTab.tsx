import { StyleSheet, View } from 'react-native';
import { openUrl } from '@/services/links/InAppBrowser';
import { groupByLocale } from '@/services/money';
import { Theme } from '@/theme';
import { RemoteImage, Text, TextBolder, Touchable } from '@/widgets';
import { ReferralEarnings } from './ReferralEarnings';
import { ReferralSteps, referralStyles, type TabProps, Terms } from './referralParts';
import { studentTerms } from './referralTexts';
import { WaysToRefer } from './WaysToRefer';

export function ReferStudentsTab({ referralData }: TabProps) {
  const {
    currencySymbol = '',
    referralMaxAmount = '',
    studentsReferred = 0,
    referralLink = '',
  } = referralData;
  const maximum = `${currencySymbol}${referralMaxAmount}`;
  return (
    <>
      <View style={referralStyles.block}>
        <TextBolder role="heading" variant="headline" style={referralStyles.centred}>
          Refer & Earn
        </TextBolder>
        <TextBolder variant="subtitle" style={referralStyles.centred}>
          {`Upto ${maximum} per referred Student`}
        </TextBolder>
        <Text variant="body" tone="muted" style={referralStyles.centred}>
          {`For every Student you refer, you will receive 10% of the payments made by the Student upto a maximum of ${maximum}. Student also receives a ${currencySymbol}250 discount.*`}
        </Text>
      </View>
      {studentsReferred > 0 ? (
        <ReferralEarnings referralData={referralData} />
      ) : (
        <ReferralSteps youGet="10% of Payments*" friend="Student" friendGets="₹ 250 discount" />
      )}
      <WaysToRefer referralLink={referralLink} />
      <TopEarners referralData={referralData} />
      <View style={referralStyles.figures}>
        <Total label="Students Referred" figure={referralData.totalStudentsReferred ?? '0'} />
        <Total
          label="Earnings Generated"
          figure={`${currencySymbol} ${groupByLocale(referralData.totalEarningsGenerated)}`}
        />
      </View>
      <Terms lines={studentTerms(maximum)} />
    </>
  );
}

function TopEarners({ referralData: { topRferralEarnersResults = [] } }: TabProps) {
  return (
    <View style={styles.earners}>
      <TextBolder role="heading" variant="subtitle" style={referralStyles.centred}>
        Top Referral earners on Brivolo
      </TextBolder>
      <View style={[referralStyles.figures, styles.wraps]}>
        {topRferralEarnersResults.map(({ name, imageurl, seoLink }, place) => (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: earners have no id
            key={place}
            role="link"
            disabled={!seoLink}
            onPress={() => seoLink && openUrl(seoLink)}
            style={[referralStyles.figure, styles.earner]}
          >
            <RemoteImage source={imageurl} resizeMode="contain" style={styles.picture} />
            <Text variant="caption" style={referralStyles.centred}>
              {name}
            </Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

function Total({ label, figure }: { label: string; figure: string }) {
  return (
    <View style={referralStyles.figure}>
      <TextBolder variant="title" style={styles.total}>
        {figure}
      </TextBolder>
      <Text variant="caption" tone="muted">
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  earners: { gap: Theme.SPACE_LARGE },
  wraps: { flexWrap: 'wrap' },
  earner: { minWidth: 57 },
  picture: { width: 57, height: 57, borderWidth: 1, borderColor: Theme.HAIRLINE_COLOR },
  total: { color: Theme.GREEN_TEXT, textAlign: 'center' },
});
