import { Image, StyleSheet, View } from 'react-native';
import { AppIcon, type GlyphName, Pictures, Theme } from '@/theme';
import { Pill, Text, TextBolder } from '@/widgets';
import { RankCircle } from '../../shared/RankCircle';
import { compactRank } from './rankingRules';
import {
  Fact,
  GetCertifiedLink,
  openCertifications,
  openScoreActions,
  RankerPhoto,
  type RankerRowProps,
  RowLink,
  rowStyles,
  SmallPicture,
} from './rowParts';

const MEDALS = [Pictures.rank_1, Pictures.rank_2, Pictures.rank_3];

const glyph = (name: GlyphName) => <AppIcon name={name} size={14} color={Theme.MEDIUM_TXT_COLOR} />;

export function ClassicRow({
  ranker,
  rank,
  isAtTop,
  isOwn,
  isBoosted,
  hasCertificationHint,
}: RankerRowProps) {
  const { name, locality, recommendationCount = 0, answerCount = 0, pricingType, searchRank } = ranker;
  const isCertified = ranker.certifiedTutor === 1;
  const medal = isAtTop && MEDALS[rank - 1];
  return (
    <View style={rowStyles.row}>
      {isOwn && <View style={styles.ownBar} />}
      <View style={[rowStyles.head, styles.fromTop]}>
        <RankerPhoto ranker={ranker} isOwn={isOwn} />
        <View style={rowStyles.texts}>
          <TextBolder variant="lead">{name}</TextBolder>
          <Text variant="note" tone="muted">
            {locality}
          </Text>
          <View style={rowStyles.line}>
            <Fact icon={glyph('reviews')}>{`${recommendationCount} Reviews`}</Fact>
            <Fact icon={glyph('comment')}>{`${answerCount} Answers`}</Fact>
          </View>
          <View style={rowStyles.line}>
            {pricingType ? <Fact icon={glyph('membership')}>{pricingType}</Fact> : null}
            {isCertified && <Fact icon={<SmallPicture source={Pictures.cerfitifed2} />}>Certified</Fact>}
            {isOwn && !isCertified && !hasCertificationHint && <GetCertifiedLink />}
          </View>
        </View>
        <View style={styles.score}>
          {medal ? (
            <Image
              accessible
              aria-label={`Rank ${rank}`}
              source={medal}
              resizeMode="contain"
              style={styles.medal}
            />
          ) : (
            <RankCircle rank={isAtTop ? rank : compactRank(rank)} />
          )}
          <TextBolder variant="body">{searchRank}</TextBolder>
          <Text variant="tag" tone="muted">
            Vel Score
          </Text>
          {isBoosted && <Pill small tone="paleGreen" label="Boosted" />}
        </View>
      </View>
      {isOwn && (
        <View style={[rowStyles.line, styles.actions]}>
          {isAtTop && hasCertificationHint && (
            <RowLink
              isChip
              picture={Pictures.certified_icon}
              label="Get certified"
              onPress={openCertifications}
            />
          )}
          <RowLink label="Increase My Rank" onPress={openScoreActions} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ownBar: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    width: 4,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  fromTop: { alignItems: 'flex-start' },
  score: { alignItems: 'center', gap: 2 },
  medal: { width: 36, height: 36 },
  actions: { justifyContent: 'flex-end' },
});
