import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import type { Id, ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { usePagedList } from '@/services/paging/usePagedList';
import { Theme } from '@/theme';
import { EmptyState, layout, Text, TopBar, Touchable } from '@/widgets';
import { PagedListView } from '@/widgets/lists/PagedListView';
import { type ChosenRecording, type ClassRecording, loadCategories, loadRecordings } from './api';
import { ChoicePopover } from './ChoicePopover';
import { RecordingFacts } from './RecordingFacts';

const PAGE_SIZE = 10;
const ORDERS = [
  { label: 'Sort By Recently Shared', value: undefined },
  { label: 'Sort By Date', value: 'Date' },
];

/** Picks the recording of one past class for a chat. */
export function AllClassRecordings({ params }: ScreenProps<'AllClassRecordings'>) {
  const close = useCloseScreen();
  const [orderBy, setOrderBy] = useState<string>();
  const [topicId, setTopicId] = useState<Id>();
  const { data: categories = [] } = useLoaded(loadCategories);
  const load = useCallback(
    async ({ pageNumber }: { pageNumber: number }) => {
      const recordings = await loadRecordings({ offset: pageNumber * PAGE_SIZE, orderBy, topicId });
      return { rows: recordings.map(withTitle), isLast: recordings.length === 0 };
    },
    [orderBy, topicId],
  );
  const list = usePagedList(load, idOf);

  function choose(recording: ChosenRecording) {
    params.sendExistingAttachment?.([recording], 'CLASS_RECORDING');
    close();
  }

  const topics = categories.map((topic) => ({
    label: topic.categoryName,
    value: topic.topicId,
  }));
  const controls = (
    <>
      <ChoicePopover<Id | undefined>
        icon="filter"
        label="Category"
        choices={[{ label: 'All Categories', value: undefined }, ...topics]}
        value={topicId}
        onChoose={setTopicId}
      />
      <ChoicePopover icon="sort" label="Sort" choices={ORDERS} value={orderBy} onChoose={setOrderBy} />
    </>
  );
  return (
    <View style={layout.screen}>
      <TopBar title="Class Recordings" onBack={close} right={controls} />
      <PagedListView
        list={list}
        empty={<EmptyState icon="play-filled" title="No Class Recordings found" />}
        renderItem={({ item }) => (
          <Touchable feedback="highlight" testID="recording" style={styles.row} onPress={() => choose(item)}>
            <View style={styles.facts}>
              <RecordingFacts recording={item} />
            </View>
            {item.classDuration === undefined ? null : (
              <Text variant="caption" tone="muted">{`${item.classDuration} minutes`}</Text>
            )}
          </Touchable>
        )}
      />
    </View>
  );
}

function withTitle(recording: ClassRecording): ChosenRecording {
  const { isDemo, classTitle, courseTitle = '' } = recording;
  const title = isDemo ? `Demo Class - ${courseTitle}` : classTitle || courseTitle;
  return { ...recording, title, isClassRecording: true };
}

/** A class that was launched twice has two recordings. */
const idOf = ({ sessionId, liveClassId }: ClassRecording) => `${sessionId} ${liveClassId}`;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    gap: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_LARGE,
    borderBottomWidth: 1,
    borderBottomColor: Theme.HAIRLINE_COLOR,
  },
  // With large letters the length goes under them.
  facts: { flexGrow: 1, flexShrink: 1, flexBasis: 180, flexDirection: 'row' },
});
