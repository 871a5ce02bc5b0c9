import { StyleSheet, View } from 'react-native';
import { useHeader } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { usePagedList } from '@/services/paging/usePagedList';
import { Pictures, Theme } from '@/theme';
import { confirm, EmptyState, OptionsMenu, PersonAvatar, Text, TextBolder } from '@/widgets';
import { PagedListView } from '@/widgets/lists/PagedListView';
import { unarchiveStudent } from '@/widgets/students/archiveStudent';
import { rowStyles } from '../parts/rowStyles';
import { type ArchivedStudentItem, loadArchivedPage } from './api';

const idOf = (row: ArchivedStudentItem) => row.attendeeId;

export function ArchivedStudentListPage() {
  const list = useNews(usePagedList<ArchivedStudentItem>(loadArchivedPage, idOf));
  useHeader({ title: 'Archived Students' });

  const unarchive = async ({ attendeeId }: ArchivedStudentItem) =>
    (await unarchiveStudent(attendeeId, { isQuiet: true })) && list.removeRow(attendeeId);
  const askToUnarchive = (student: ArchivedStudentItem) =>
    confirm({
      title: 'Are you sure you want to unarchive this student?',
      answers: [{ label: 'YES', onPress: () => unarchive(student) }, { label: 'NO' }],
    });

  return (
    <PagedListView
      list={list}
      renderItem={({ item }) => (
        <ArchivedStudentCard item={item} unarchiveAction={() => askToUnarchive(item)} />
      )}
      empty={<EmptyState picture={Pictures.empty_white_box} title="No Archived Students." />}
    />
  );
}

function ArchivedStudentCard({
  item,
  unarchiveAction,
}: {
  item: ArchivedStudentItem;
  unarchiveAction: () => void;
}) {
  const line = (words: string | null | undefined, isMuted = item.isRead) =>
    words ? (
      <Text variant="note" tone={isMuted ? 'muted' : undefined}>
        {words}
      </Text>
    ) : null;
  return (
    <View testID={`archived-${item.attendeeId}`} style={[rowStyles.line, rowStyles.tall]}>
      <PersonAvatar name={item.name} colorId={item.enquiryId ?? item.attendeeId} style={rowStyles.avatar} />
      <View style={rowStyles.details}>
        <TextBolder numberOfLines={1} variant="subtitle" tone={item.isRead ? 'muted' : undefined}>
          {item.name}
          {item.platformTag ? (
            <TextBolder variant="caption" style={styles.tag}>{`  ${item.platformTag}`}</TextBolder>
          ) : null}
        </TextBolder>
        {line(item.category)}
        {line(item.location, !item.isUnread)}
        {line(item.customStudentId)}
        {line(batchLineOf(item))}
      </View>
      <View style={rowStyles.buttons}>
        <OptionsMenu
          // Keyed, so that a recycled row hands no open menu to the next student.
          key={item.attendeeId}
          options={[{ label: 'Unarchive', icon: 'unarchive', onPress: unarchiveAction }]}
        />
      </View>
    </View>
  );
}

function batchLineOf({ hiredStatus, batchName }: ArchivedStudentItem) {
  if (hiredStatus === undefined) return batchName;
  if (hiredStatus !== 'Hired') return undefined;
  return batchName === null ? 'No Batch Assigned' : batchName;
}

const styles = StyleSheet.create({ tag: { color: Theme.ORANGE_COLOR } });
