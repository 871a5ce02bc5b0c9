import { StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Icon, type IconName, Palette, Theme } from '@/theme';
import { IconButton, layout, Spinner, Text, TextBolder, Touchable } from '@/widgets';
import { lockUnlockContent } from './api';
import type { CourseUnit } from './CourseUnit';

type Props = {
  item: CourseUnit;
  /** The provider's own course, and not a student's. */
  isTutorAttendee?: boolean;
  isManualCourse?: boolean;
  isStudentDeletedOrClosed?: boolean;
  onPressItem: () => void;
  /** Reloads the list after a lock was changed. The lock turns until a returned promise has settled. */
  updateStateOnCallBack?: () => unknown;
};

const TYPE_ICONS: Record<string, IconName | undefined> = {
  Image: 'image',
  Text: 'document',
  Content: 'book-open',
  InstructorClass: 'calendar',
  Audio: 'headset',
  Video: 'video',
  Document: 'document',
  YoutubeVideo: 'youtube',
  Assignment: 'notebook',
  Test: 'assessment',
};

export function CourseUnitRow(props: Props) {
  const { item, isTutorAttendee, isStudentDeletedOrClosed, onPressItem } = props;
  if (item.type === 'Section') {
    return (
      <Touchable role="heading" feedback="none" onPress={onPressItem} style={styles.section}>
        <TextBolder variant="body">{item.name}</TextBolder>
      </Touchable>
    );
  }

  const icon = TYPE_ICONS[item.type ?? ''];
  return (
    <View style={styles.row}>
      <Touchable feedback="highlight" onPress={onPressItem} style={styles.unit}>
        <View style={styles.icon}>
          {icon ? <Icon name={icon} size={22} color={Theme.MEDIUM_TXT_COLOR} /> : null}
        </View>
        <View style={layout.fill}>
          <TextBolder variant="body">{item.name}</TextBolder>
          {isTutorAttendee ? null : <StudentProgress {...item} />}
          {item.type === 'InstructorClass' ? (
            <View style={styles.classTime}>
              <Text variant="note" tone="muted">{`${item.duration ?? 0} mins`}</Text>
              <Text variant="note" tone="muted">
                {item.startTime}
              </Text>
            </View>
          ) : null}
        </View>
        {isTutorAttendee ? <OwnProgress {...item} /> : null}
      </Touchable>
      {isTutorAttendee || isStudentDeletedOrClosed ? null : <Lock {...props} />}
    </View>
  );
}

function StudentProgress({ dueDate, status = 'PENDING' }: CourseUnit) {
  return (
    <Text variant="note" tone="muted">
      {dueDate === null ? 'No Due Date | ' : dueDate && `${dueDate} | `}
      {status === 'LOCKED' || status === 'PENDING' ? 'Pending' : null}
      {status === 'COMPLETED' ? (
        <Text variant="note" style={styles.completed}>
          Completed
        </Text>
      ) : null}
    </Text>
  );
}

function OwnProgress({ status }: CourseUnit) {
  if (status !== 'COMPLETED') return <Icon name="chevron-right" size={20} color={Theme.LIGHT_TXT_COLOR} />;
  return (
    <View role="img" aria-label="Completed">
      <Icon name="check" size={20} color={Palette.tick} />
    </View>
  );
}

function Lock({ item, isManualCourse, updateStateOnCallBack }: Props) {
  const [change, unlocking] = useSubmitOnce(async () => {
    await lockUnlockContent(item.locked ? 'UNLOCK' : 'LOCK', item.id);
    await updateStateOnCallBack?.();
  });
  return (
    <View style={styles.lock}>
      {unlocking ? (
        <Spinner />
      ) : (
        <IconButton
          icon={item.locked ? 'lock' : 'lock-open'}
          label={`${item.locked ? 'Unlock' : 'Lock'} ${item.name ?? ''}`}
          color={Theme.SECONDARY_COLOR}
          disabled={!isManualCourse}
          onPress={change}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_LARGE,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
  row: { flexDirection: 'row', borderBottomWidth: 1, borderColor: Theme.HAIRLINE_COLOR },
  unit: {
    flex: 1,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_LARGE,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_MEDIUM,
  },
  icon: { width: 22 },
  classTime: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Theme.SPACE_LARGE },
  completed: { color: Palette.tick },
  lock: { width: 56, alignItems: 'center', justifyContent: 'center' },
});
