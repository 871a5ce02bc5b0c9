import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { loadMembership } from '@/services/account/api';
import { useAccount } from '@/services/account/storedAccount';
import { clock } from '@/services/clock';
import { useLoaded } from '@/services/hooks/useLoaded';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { withQuery } from '@/services/network/query';
import { useNews } from '@/services/news';
import { useStoreField } from '@/services/store/hooks';
import { Theme } from '@/theme';
import { RemoteImage, TextBolder, Touchable } from '@/widgets';
import { loadRanking, type RankingReply } from './api';
import { useOpenTarget } from './cardTargets';
import { PlanRow } from './PlanRow';
import { type PlanItem, planLineOf } from './planLine';
import { StandingRow } from './StandingRow';
import { TipBlock } from './TipBlock';

/** The head of the account menu: who the provider is, and where they stand. */
export function ProfileSummaryCard() {
  const account = useAccount();
  const { user } = account;
  const { ranking, membership } = useStanding();
  const open = useOpenTarget();

  const rows = membership
    ? [
        ...planLineOf({
          ...account,
          isRetailPlan: user?.isRetailPlan === true,
          membership,
          tierName: ranking && (ranking.tierName ?? ''),
          now: clock.now(),
        }),
        certificationRow(membership.isCertified === true, user?.needRenewForCertification === true),
      ]
    : [];

  return (
    <View role="region" aria-label="Profile summary">
      <View style={styles.card}>
        <View style={styles.identity}>
          <Touchable
            label="Change your photo"
            onPress={() => open({ route: 'UploadPhotoPage', isDelayed: true })}
            style={styles.photoPlace}
          >
            <Photo address={user?.memberPhotoURL ?? ''} />
          </Touchable>
          <View style={styles.details}>
            <TextBolder role="heading" numberOfLines={1} variant="title" style={styles.name}>
              {user?.firstName}
            </TextBolder>
            {rows.map((items) => (
              <PlanRow key={items[0]?.text} items={items} open={open} />
            ))}
          </View>
        </View>
        <StandingRow ranking={ranking} membership={membership} open={open} />
      </View>
      <TipBlock open={open} />
    </View>
  );
}

function useStanding() {
  const ranking = useNews(useLoaded(loadRanking), 'account news');
  const membership = useNews(useLoaded(loadMembership.recent), 'account news');
  const noRanking: RankingReply | undefined = ranking.status === 'failed' ? {} : undefined;
  return { ranking: ranking.data ?? noRanking, membership: membership.data };
}

function certificationRow(isCertified: boolean, needsRenewal: boolean): PlanItem[] {
  const target = { path: '/course2/getAllCertificationsCourses' };
  const state: PlanItem = isCertified ? { text: 'Certified' } : { text: 'Get Certified', look: 'link' };
  const renewal: PlanItem = { text: 'Renew', look: 'link', badge: 'renew_icon', target };
  return [{ ...state, badge: 'cerfitifed2', target }, ...(needsRenewal ? [renewal] : [])];
}

function Photo({ address }: { address: string }) {
  // A new photo keeps the old one's address, so the query is what gets past the image cache.
  const [openedAt] = useState(clock.now);
  const r = openedAt + useStoreField('planUpdateCount');
  return (
    <RemoteImage
      source={address && withQuery(address, { r })}
      placeholder={<RemoteImage source={getImageUrl('Profile_icon')} style={styles.photo} />}
      style={[styles.photo, styles.rounded]}
    />
  );
}

const styles = StyleSheet.create({
  card: { gap: Theme.SPACE_MEDIUM, padding: Theme.SPACE_XLARGE, backgroundColor: Theme.WHITE_COLOR },
  identity: { flexDirection: 'row', alignItems: 'flex-start', gap: Theme.SPACE_LARGE },
  // On a narrow phone it leaves the words their room.
  photoPlace: { width: '28%', maxWidth: 100 },
  photo: { width: '100%', aspectRatio: 100 / 110, backgroundColor: Theme.LIGHT_GREY_COLOR },
  rounded: { borderRadius: Theme.BORDER_RADIUS },
  // Room for three rows under the name, so that the menu does not move when they arrive.
  details: { flex: 1, minHeight: 128 },
  name: { lineHeight: 26 },
});
