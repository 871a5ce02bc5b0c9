import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TUTOR_TYPE } from '@/services/account/constants';
import { useAccount } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useHeader } from '@/services/navigation/screenHooks';
import { textOf } from '@/services/textFormats';
import { Pictures, Theme } from '@/theme';
import { EmptyState, LoadFrame, Text, TextBolder } from '@/widgets';
import { type CategoryRanking, loadCategoryRanking, loadStandOutDetails, type StandOutDetails } from '../api';
import { CategoryField } from '../CategoryField';
import { RankingLists } from './RankingLists';
import { isRankingShown } from './rankingRules';

const SCORE_NOTE =
  'Vel Score and Ranking will take 24 hrs to get updated. Scoring methods and Ranking are subject to change by Brivolo.';
const PARTNER_NOTE =
  'Your ranking depends on various factors such as your demo availability, your conversion rate, the fees collected from Students via Brivolo and also how recently you have logged-in. Ranking factors are subject to change by Brivolo without prior notice.';

export function RankingsPage() {
  useHeader({ title: 'Your Ranking' });
  const { data, status, message, reload } = useLoaded(loadStandOutDetails);
  if (!data) return <LoadFrame status={status} message={message} onRetry={reload} />;
  if (!isRankingShown(data) || !data.topiclist?.length) {
    return <EmptyState picture={Pictures.No_Vel_Score} text={SCORE_NOTE} />;
  }
  return <Rankings details={data} />;
}

function Rankings({ details }: { details: StandOutDetails }) {
  const { isTransactionTutor, tutorType } = useAccount();
  const isPartnerLayout = Boolean(isTransactionTutor || details.eligibleForAssuredPartnership);
  const isFreeTutor = tutorType === TUTOR_TYPE.FREE_TUTOR;
  const [choice, setChoice] = useState({ place: 0, count: 0 });
  const [isListOpen, setListOpen] = useState(false);

  const hasChosen = choice.count > 0;
  const chosen = useLoaded<CategoryRanking>(
    async () => (hasChosen ? loadCategoryRanking(details, details.branchTopicList?.[choice.place]) : details),
    choice.count,
  );
  const ranking = hasChosen ? chosen.data : details;
  // Dashes while another category loads: the figures of the last one would be wrong beside its name.
  const { position = '–', totalCount = '–' } = ranking?.positionAndRanks ?? {};

  return (
    <ScrollView scrollEnabled={!isListOpen} contentContainerStyle={styles.page}>
      <View style={styles.description}>
        {isFreeTutor ? (
          <Text variant="subtitle">{`There are ${totalCount} Tutor Partners in `}</Text>
        ) : (
          <Text variant="subtitle">
            {'You rank at '}
            <TextBolder variant="figure" tone="link">{`#${position}`}</TextBolder>
            {` out of ${totalCount} in`}
          </Text>
        )}
        <CategoryField
          labels={details.topiclist ?? []}
          chosenPlace={choice.place}
          onChoose={(place) => setChoice({ place, count: choice.count + 1 })}
          isOpen={isListOpen}
          setOpen={setListOpen}
        />
        {!isFreeTutor && (
          <Text variant="subtitle">
            {isPartnerLayout ? 'among Tutor Partners' : `in ${details.person?.city ?? ''}`}
          </Text>
        )}
      </View>
      {ranking ? (
        <>
          <RankingLists ownId={textOf(details.person?.id)} {...{ ranking, isPartnerLayout, isFreeTutor }} />
          <Text variant="caption" tone="muted" style={styles.note}>
            {isPartnerLayout ? PARTNER_NOTE : SCORE_NOTE}
          </Text>
        </>
      ) : (
        <LoadFrame status={chosen.status} message={chosen.message} onRetry={chosen.reload} />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  description: {
    gap: Theme.SPACE_MEDIUM,
    padding: Theme.SPACE_XLARGE,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
  note: { padding: Theme.SPACE_XLARGE },
});
