import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { type CourseUnit, CourseUnitRow, unitsOf } from '@/live';
import { Refresh } from '@/platform/controls/Refresh';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { openDirectLink, openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { useOnReturn } from '@/services/navigation/screenHooks';
import { withQuery } from '@/services/network/query';
import { accepted } from '@/services/network/readReply';
import { useNews } from '@/services/news';
import { showToast } from '@/services/showToast';
import { Theme } from '@/theme';
import { Button, EmptyState, LoadFrame, NoticeStrip, TextBolder } from '@/widgets';
import { ProgressHeader } from '../parts/ProgressHeader';
import { DetailLine } from '../parts/studentLines';
import type { PageStudent } from '../routes';
import { loadCourseProgress, loadSharedFile } from './api';
import { LockBand } from './LockBand';
import { RecordingRow, type TypedTitles } from './RecordingRow';

/** What the student may open: the course's units, and the recordings of their classes. */
export function StudentContentTab({ student }: { student: PageStudent }) {
  const { attendeeId, isStudentDeletedOrClosed: isClosed } = student;
  const {
    data: course,
    status,
    message,
    reload,
    refresh,
  } = useNews(useLoaded(() => loadCourseProgress(attendeeId)));
  const [pull, isPulled] = useSubmitOnce(refresh);
  const [openUnit] = useSubmitOnce(openContent);
  const [typedTitles] = useState<TypedTitles>(() => new Map());
  useOnReturn(reload);
  if (!course) return <LoadFrame status={status} message={message} onRetry={reload} />;

  const addContent = () => void openUrl(withQuery('/course2Api/editStudentContent', { attendeeId }));
  const units = unitsOf(course);
  const recordings = course.newRecordingList ?? [];
  const isManualCourse = course.courseSequence === 'MANUAL';
  return (
    <FlatList
      data={recordings}
      // A class that was launched twice has two recordings.
      keyExtractor={({ sessionId, liveClassId }) => `${sessionId} ${liveClassId}`}
      keyboardShouldPersistTaps="handled"
      refreshControl={<Refresh refreshing={isPulled} onRefresh={pull} />}
      ListHeaderComponent={
        <>
          {course.expired ? (
            <NoticeStrip kind="error" style={styles.expired}>
              You do not have access to this course. Please contact the trainer for more information.
            </NoticeStrip>
          ) : null}
          <ProgressHeader
            title="Course Content"
            progress={course.progress}
            link={isClosed ? undefined : { label: 'Add Content', onPress: addContent }}
          >
            <DetailLine>{`${course.completedUnits ?? 0} of ${course.totalUnits ?? 0} units completed`}</DetailLine>
          </ProgressHeader>
          {isManualCourse ? <LockBand course={course} student={student} reload={reload} /> : null}
          {units.map((unit, place) => (
            <CourseUnitRow
              key={unit.id ?? `place-${place}`}
              item={unit}
              isManualCourse={isManualCourse}
              isStudentDeletedOrClosed={isClosed}
              onPressItem={() => openUnit(unit)}
              updateStateOnCallBack={reload}
            />
          ))}
          {units.length === 0 ? (
            <EmptyState title="Class content not Available">
              {isClosed ? null : <Button onPress={addContent}>Add Content</Button>}
            </EmptyState>
          ) : null}
          {recordings.length > 0 ? (
            <TextBolder role="heading" variant="body" style={styles.heading}>
              Class Recordings
            </TextBolder>
          ) : null}
        </>
      }
      renderItem={({ item }) => (
        <RecordingRow
          item={item}
          category={student.category}
          needsUpgrade={course.testForAccessRecording}
          typedTitles={typedTitles}
          fetchData={reload}
        />
      )}
    />
  );
}

/** Only what was shared through the chat opens here. */
async function openContent({ sharedViaChat, type, name, liveClassId, unitId }: CourseUnit) {
  if (!sharedViaChat || type === 'Section') return;
  if (type === 'ClassRecording') return navigate('RecordingsView', { id: liveClassId, courseTitle: name });
  const reply = await loadSharedFile(unitId);
  if (accepted(reply)) void openDirectLink(reply.url);
  else showToast('You cannot access this file');
}

const styles = StyleSheet.create({
  expired: { paddingHorizontal: Theme.SPACE_XLARGE, paddingBottom: Theme.SPACE_MEDIUM },
  heading: {
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_LARGE,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
});
