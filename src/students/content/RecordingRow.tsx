import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlayRecordingLink, saveClassTitle } from '@/classes';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Icon, Theme } from '@/theme';
import { IconButton, Input, layout, PopupCard, Spinner, TextBolder, Touchable, touchLine } from '@/widgets';
import { rowStyles } from '../parts/rowStyles';
import { DetailLine } from '../parts/studentLines';
import { ViewChatLink } from '../parts/ViewChatLink';
import { lockUnlockRecording, type StudentRecordingItem } from './api';

/** What is typed and not saved yet, by class. It outlasts the dialog, and a row that is scrolled out of sight. */
export type TypedTitles = Map<StudentRecordingItem['sessionId'], string>;

type Props = {
  item: StudentRecordingItem;
  category: string | null | undefined;
  needsUpgrade: boolean | undefined;
  typedTitles: TypedTitles;
  fetchData: () => Promise<boolean>;
};

export const RecordingRow = memo(function RecordingRow(props: Props) {
  const { item, category, needsUpgrade } = props;
  return (
    <View testID={`recording-${item.sessionId}`} style={[rowStyles.line, rowStyles.tall]}>
      <View style={rowStyles.avatar}>
        <Icon name="play-circle" size={22} color={Theme.MEDIUM_TXT_COLOR} />
      </View>
      <View style={[rowStyles.details, styles.details]}>
        <ClassTitle {...props} />
        <DetailLine>{item.classTime}</DetailLine>
        <DetailLine>{item.duration !== undefined && `${item.totalDuration ?? 0} mins`}</DetailLine>
        <View style={rowStyles.links}>
          <PlayRecordingLink
            recording={{ id: item.liveClassId, courseTitle: category }}
            needsUpgrade={needsUpgrade}
          />
          {item.isChatAvailable ? <ViewChatLink liveClassId={item.liveClassId} /> : null}
        </View>
      </View>
      <RecordingLock {...props} />
    </View>
  );
});

function ClassTitle({ item: { sessionId, classTitle = '' }, typedTitles, fetchData }: Props) {
  const [isEditing, setEditing] = useState(false);
  const [typed, setTyped] = useState(typedTitles.get(sessionId));
  const [save, isSubmitting] = useSubmitOnce(async () => {
    await saveClassTitle(sessionId, typed ?? classTitle);
    if (await fetchData()) {
      typedTitles.delete(sessionId);
      setTyped(undefined);
    }
    setEditing(false);
  });

  function type(title: string) {
    typedTitles.set(sessionId, title);
    setTyped(title);
  }
  return (
    <>
      <Touchable onPress={() => setEditing(true)} style={[touchLine, styles.title]}>
        <TextBolder variant="body" tone={classTitle ? undefined : 'link'} style={layout.shrink}>
          {classTitle || 'Click to add Title'}
        </TextBolder>
        {classTitle ? <Icon name="edit" size={16} color={Theme.MEDIUM_TXT_COLOR} /> : null}
      </Touchable>
      <PopupCard
        visible={isEditing}
        closeIcon
        title="Class Title"
        buttons={[{ label: 'Save', onPress: save, isSubmitting }]}
        onClose={() => setEditing(false)}
      >
        <Input
          placeholder="Enter Class Title"
          value={typed ?? classTitle}
          onChangeText={type}
          onSubmitEditing={save}
        />
      </PopupCard>
    </>
  );
}

function RecordingLock({ item: { recordingLocked, liveClassAttendeeId }, fetchData }: Props) {
  const [change, isChanging] = useSubmitOnce(async () => {
    await lockUnlockRecording(recordingLocked ? 'UNLOCK' : 'LOCK', liveClassAttendeeId);
    await fetchData();
  });
  return (
    <IconButton
      icon={isChanging ? <Spinner /> : recordingLocked ? 'lock' : 'lock-open'}
      label={recordingLocked ? 'Unlock recording' : 'Lock recording'}
      color={Theme.SECONDARY_COLOR}
      onPress={change}
      style={styles.lock}
    />
  );
}

const styles = StyleSheet.create({
  details: { paddingTop: Theme.SPACE_SMALL, paddingBottom: 0 },
  // Over the row, so that the links below have its whole width.
  lock: { position: 'absolute', top: 0, right: Theme.SPACE_SMALL, width: 48, height: 44 },
  title: { alignSelf: 'flex-start', maxWidth: '80%' },
});
