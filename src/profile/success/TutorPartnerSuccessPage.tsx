import { StyleSheet, View } from 'react-native';
import { loadMembership } from '@/services/account/api';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useHeader } from '@/services/navigation/screenHooks';
import { usePagedList } from '@/services/paging/usePagedList';
import { Theme } from '@/theme';
import { TextBolder } from '@/widgets';
import { PagedListView } from '@/widgets/lists/PagedListView';
import { TutorSuccessCard } from '@/widgets/success/TutorSuccessCard';
import { PageHeading } from '../shared/PageHeading';
import { type FeedFigures, loadFeedPage, loadTopTutors, placeOf } from './api';
import { PartnerBlock, TopHundred, TrendingTutors } from './feedBlocks';

type Payment = Awaited<ReturnType<typeof loadFeedPage>>['rows'][number];

export function TutorPartnerSuccessPage() {
  useHeader({ title: 'Brivolo' });
  const feed = usePagedList<Payment, FeedFigures>(loadFeedPage, placeOf);
  const membership = useLoaded(loadMembership).data;
  const trending = useLoaded(() => loadTopTutors('LAST_30_DAYS')).data;

  const header = feed.extra && (
    <>
      <PageHeading
        title="Tutor Partner Success Feed"
        text="Showcasing payments received by the Tutor Partners via Brivolo"
      />
      <View style={styles.blocks}>
        <TopHundred {...feed.extra} />
        <PartnerBlock membership={membership} />
        <TrendingTutors tutors={trending?.rows ?? []} />
        <TextBolder role="heading" variant="subtitle">
          Recent Payments from Students
        </TextBolder>
      </View>
    </>
  );

  return (
    <PagedListView
      list={feed}
      empty={null}
      refreshControl={undefined}
      onEndReachedThreshold={0.5}
      ListHeaderComponent={header}
      renderItem={({ item }) => (
        <View style={styles.payment}>
          <TutorSuccessCard data={item} />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  payment: { paddingHorizontal: Theme.SPACE_SMALL },
  blocks: { gap: Theme.SPACE_XLARGE, padding: Theme.SPACE_XLARGE, paddingBottom: 0 },
});
