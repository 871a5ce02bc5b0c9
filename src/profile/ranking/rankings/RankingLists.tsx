import { StyleSheet, View } from 'react-native';
import { isPresent } from '@/services/isEmpty';
import { Icon, Theme } from '@/theme';
import type { CategoryRanking, RankerDocument } from '../api';
import { ClassicRow } from './ClassicRow';
import { PartnerRow } from './PartnerRow';
import { nearbyRanks } from './rankingRules';
import { FreeTutorRow } from './rowParts';

type Props = { ranking: CategoryRanking; ownId: string; isPartnerLayout: boolean; isFreeTutor: boolean };

/** The top of a ranking, and the provider among the nearest competitors. */
export function RankingLists({ ranking, ownId, isPartnerLayout, isFreeTutor }: Props) {
  const {
    topDocuments = [],
    closeCmptrDocuments = [],
    position = 0,
    getCertifiedLink,
  } = ranking.positionAndRanks ?? {};
  if (ownId === '') return null;
  const nearby = nearbyRanks(closeCmptrDocuments, ownId, position).slice(0, isFreeTutor ? 1 : undefined);
  const Row = isPartnerLayout ? PartnerRow : ClassicRow;

  function drawRow(ranker: RankerDocument, rank: number, isAtTop: boolean) {
    const isOwn = ranker.memberId === ownId;
    if (isOwn && isFreeTutor && !isAtTop) return <FreeTutorRow key={rank} ranker={ranker} />;
    return (
      <Row
        key={rank}
        {...{ ranker, rank, isAtTop, isOwn }}
        isBoosted={isOwn && ranking.boostStatus === true}
        hasCertificationHint={isPresent(getCertifiedLink)}
      />
    );
  }

  return (
    <>
      {topDocuments.map((ranker, place) => drawRow(ranker, place + 1, true))}
      <View style={styles.band}>
        <Icon name="dots-vertical" color={Theme.MEDIUM_TXT_COLOR} />
      </View>
      {nearby.map(({ ranker, rank }) => drawRow(ranker, rank, false))}
    </>
  );
}

const styles = StyleSheet.create({
  band: {
    alignItems: 'flex-end',
    paddingVertical: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.SPACE_XXLARGE,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
});
