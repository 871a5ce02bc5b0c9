import { StyleSheet, View } from 'react-native';
import { groupIndian } from '@/services/money';
import { navigate } from '@/services/navigation/NavigationService';
import { countText } from '@/services/textFormats';
import { AppIcon, Icon, Pictures, Theme } from '@/theme';
import { layout, Text, TextBolder } from '@/widgets';
import { TutorBadges } from '@/widgets/success/TutorBadges';
import { RankCircle } from '../../shared/RankCircle';
import type { RankerDocument } from '../api';
import { compactRank, formatLastLogin, showsVerified } from './rankingRules';
import {
  Fact,
  GetCertifiedLink,
  openScoreActions,
  RankerPhoto,
  type RankerRowProps,
  RowLink,
  rowStyles,
  SmallPicture,
} from './rowParts';

const PLAN_BOOSTS: Record<string, string> = {
  BUSINESS: '20% Ranking Boost with Business Plan',
  PRO: '10% Ranking Boost with Pro Plan',
};

const DEMOS_ON = <Icon name="calendar-check" size={16} color={Theme.GREEN_TEXT} />;
const DEMOS_OFF = <Icon name="calendar-x" size={16} color={Theme.ERROR_TEXT_COLOR} />;

export function PartnerRow({ ranker, rank, isAtTop, isOwn, hasCertificationHint }: RankerRowProps) {
  const Name = isAtTop ? TextBolder : Text;
  const isCertified = Boolean(ranker.certifiedTutor);
  const planBoost = !isOwn && PLAN_BOOSTS[ranker.pricingType ?? ''];
  return (
    <View style={[rowStyles.row, isOwn && rowStyles.tinted]}>
      <View style={rowStyles.head}>
        <RankerPhoto ranker={ranker} isOwn={isOwn} />
        <View style={rowStyles.texts}>
          <Name variant="lead">{ranker.name}</Name>
          <TutorBadges
            tier={ranker.partnershipTier}
            explainsTier
            isVerified={showsVerified(ranker, isOwn)}
            isCertified={isCertified}
          >
            {isOwn && !isCertified && !hasCertificationHint && <GetCertifiedLink />}
          </TutorBadges>
        </View>
        <RankCircle rank={compactRank(rank)} />
      </View>
      <Statistics ranker={ranker} />
      {planBoost ? <Fact icon={<SmallPicture source={Pictures.rocket} />}>{planBoost}</Fact> : null}
      {isOwn && (
        <View style={[rowStyles.line, styles.apart]}>
          <RowLink
            picture={Pictures.rocket}
            label="Get Ranking Boost"
            onPress={() => navigate('UpgradePlanPage')}
          />
          <RowLink label="Increase my Rank" onPress={openScoreActions} />
        </View>
      )}
    </View>
  );
}

function Statistics({ ranker }: { ranker: RankerDocument }) {
  const { studentsTaught = 0, recommendationCount = 0, conversionRate = 0, demoAvailabilityEnabled } = ranker;
  const line = [rowStyles.line, styles.apart];
  return (
    <View style={layout.lines}>
      <View style={line}>
        <Fact icon={<AppIcon name="education" size={16} color={Theme.MEDIUM_TXT_COLOR} />}>
          {countText(studentsTaught, 'Student')}
        </Fact>
        <Fact icon="star">{countText(recommendationCount, 'Review')}</Fact>
      </View>
      <View style={line}>
        <Fact icon="rupee">{`${groupIndian(ranker.avgFeeChargedPerStudent)} fee per Student`}</Fact>
        <Fact icon="trending-up">{`${Math.round(conversionRate * 100)}% Conv Rate`}</Fact>
      </View>
      <View style={line}>
        <Fact icon="login">{`Login: ${formatLastLogin(ranker.lastLogin) || '–'}`}</Fact>
        <View
          accessible
          role="img"
          aria-label={`Demo Availability ${demoAvailabilityEnabled ? 'on' : 'off'}`}
        >
          <Fact icon={demoAvailabilityEnabled ? DEMOS_ON : DEMOS_OFF}>Demo Availability</Fact>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ apart: { justifyContent: 'space-between' } });
