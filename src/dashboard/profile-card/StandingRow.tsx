import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { MembershipPage } from '@/services/account/types';
import { withQuery } from '@/services/network/query';
import { AppIcon, Icon, Palette, Pictures, Theme } from '@/theme';
import { layout, Text, TextBolder, Touchable } from '@/widgets';
import type { RankingReply } from './api';
import type { OpenTarget } from './cardTargets';
import { rankOf, ratingOf } from './standing';

type StandingRowProps = {
  /** Each is absent while it is awaited. */
  ranking?: RankingReply;
  membership?: MembershipPage;
  open: OpenTarget;
};

/** Rating, score and rank. Each keeps its place while it is awaited, so nothing moves as replies come. */
export function StandingRow({ ranking, membership, open }: StandingRowProps) {
  return (
    <View style={styles.row}>
      <View style={styles.place}>
        {membership && ranking ? <Rating ranking={ranking} open={open} /> : null}
      </View>
      <View style={styles.place}>{membership ? <Velscore membership={membership} open={open} /> : null}</View>
      <View style={styles.place}>
        <Rank ranking={ranking ?? {}} open={open} />
      </View>
    </View>
  );
}

function Rating({ ranking, open }: { ranking: RankingReply; open: OpenTarget }) {
  const { text, path } = ratingOf(ranking);
  return (
    <Figure name="Rating" spoken={text ?? 'Get Reviews'} onPress={() => open({ path })}>
      <Icon
        name={text ? 'star-filled' : 'star'}
        size={text ? 18 : 14}
        color={text ? Theme.GOLDEN_COLOR : undefined}
      />
      <TextBolder variant={text ? 'subtitle' : 'caption'} style={[layout.shrink, !text && styles.invitation]}>
        {text ?? 'Get Reviews'}
      </TextBolder>
    </Figure>
  );
}

function Velscore({ membership, open }: { membership: MembershipPage; open: OpenTarget }) {
  const isUp = membership.isMemberVelscoreUp === true;
  const score = membership.memberVelscore ?? '-';
  const path = withQuery('/register/velscoreLog', { id: membership.branchTopicId });
  return (
    <Figure
      name="Velscore"
      spoken={`${score}, ${isUp ? 'rising' : 'falling'}`}
      onPress={() => open({ path })}
    >
      <Icon
        name={isUp ? 'arrow-up' : 'arrow-down'}
        size={18}
        color={isUp ? Palette.rising : Palette.falling}
      />
      <TextBolder variant="subtitle" style={layout.shrink}>
        {score}
      </TextBolder>
    </Figure>
  );
}

function Rank({ ranking, open }: { ranking: RankingReply; open: OpenTarget }) {
  const { text, medal } = rankOf(ranking);
  return (
    <Figure name="Rank" spoken={text} onPress={() => open({ route: 'RankingsPage' })}>
      {medal ? (
        <Image source={Pictures[medal]} resizeMode="contain" style={styles.medal} />
      ) : (
        <>
          <AppIcon name="user_rank" size={18} color={Theme.MEDIUM_TXT_COLOR} />
          <TextBolder variant="subtitle" style={layout.shrink}>
            {text}
          </TextBolder>
        </>
      )}
    </Figure>
  );
}

type FigureProps = { name: string; spoken: string; onPress: () => void; children: ReactNode };

function Figure({ name, spoken, onPress, children }: FigureProps) {
  return (
    <Touchable label={`${name}: ${spoken}`} onPress={onPress} style={styles.figure}>
      <View style={styles.top}>{children}</View>
      <Text maxFontSizeMultiplier={1.6} variant="caption" tone="muted" style={styles.name}>
        {name}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Theme.SPACE_MEDIUM },
  place: { flex: 1, minHeight: 62, borderRadius: 12, backgroundColor: Theme.LIST_BACKGROUND_COLOR },
  figure: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 6 },
  top: {
    minHeight: 30,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_SMALL,
  },
  invitation: { lineHeight: 15, color: Theme.SECONDARY_COLOR },
  medal: { width: 30, height: 30 },
  name: { lineHeight: 16 },
});
