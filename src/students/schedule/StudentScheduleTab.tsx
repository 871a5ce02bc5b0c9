import { useEffect, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { openClassForm } from '@/classes';
import { Refresh } from '@/platform/controls/Refresh';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { useOnReturn } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { Button, EmptyState, IconTabBar, LoadFrame } from '@/widgets';
import { useInvitation } from '@/widgets/students/useInvitation';
import type { PageStudent } from '../routes';
import { loadCourseSummary, loadPastClasses, loadUpcomingClasses } from './api';
import { CourseSummary } from './CourseSummary';
import { PolicyFooter, StorageNotice } from './listNotes';
import { StudentClassRow } from './StudentClassRow';

type Props = { student: PageStudent; wanted: { openPastClassTab?: boolean } | undefined };

/** The student's hours over their past or upcoming classes. All of it scrolls, for a small phone's sake. */
export function StudentScheduleTab({ student, wanted }: Props) {
  const { attendeeId } = student;
  const summary = useNews(useLoaded(() => loadCourseSummary(attendeeId)));
  const past = useNews(useLoaded(() => loadPastClasses(attendeeId)));
  const upcoming = useNews(useLoaded(() => loadUpcomingClasses(attendeeId)));
  const [isPast, setPast] = useState(Boolean(wanted?.openPastClassTab));
  const shown = isPast ? past : upcoming;
  const invitation = useInvitation(attendeeId, 'scheduling');
  const [pull, isPulled] = useSubmitOnce(shown.refresh);
  useOnReturn(refreshData);
  // A notification can ask for the past classes of a page that is open already.
  useEffect(() => {
    if (wanted?.openPastClassTab) setPast(true);
  }, [wanted]);

  /** A class that was changed may move to the other list, and changes the hours. */
  function refreshData() {
    for (const each of [summary, past, upcoming]) void each.reload();
  }

  function scheduleClass() {
    if (student.verificationPending) return invitation.invite();
    const { name: attendeeName, imageUrl, category: courseName, phoneNumber: phone } = student;
    const hours = { completedHours: summary.data?.classesCompleted, totalHours: summary.data?.totalClasses };
    openClassForm({ attendeeId, attendeeName, imageUrl, courseName, phone, hideDelete: true, ...hours });
  }

  function select(tab: string) {
    setPast(tab === 'Past');
    void (tab === 'Past' ? past : upcoming).reload();
  }

  if (!summary.data)
    return <LoadFrame status={summary.status} message={summary.message} onRetry={summary.reload} />;
  const [pastClasses, upcomingClasses] = [past.data?.pastActivities, upcoming.data?.upcomingActivities];
  const tabs = [
    { name: 'Past', count: pastClasses?.length },
    { name: 'Upcoming', count: upcomingClasses?.length },
  ];
  return (
    <>
      <FlatList
        data={isPast ? pastClasses : upcomingClasses}
        keyExtractor={({ sessionId }) => String(sessionId)}
        refreshControl={<Refresh refreshing={isPulled} onRefresh={pull} />}
        contentContainerStyle={styles.filled}
        ListHeaderComponent={
          <>
            <CourseSummary summary={summary.data} onSchedule={scheduleClass} />
            <IconTabBar tabs={tabs} selected={isPast ? 'Past' : 'Upcoming'} onSelect={select} />
            {isPast ? <StorageNotice {...past.data} /> : null}
          </>
        }
        renderItem={({ item }) => (
          <StudentClassRow
            item={item}
            attendeeId={attendeeId}
            isPastScreen={isPast}
            needsUpgrade={past.data?.testMemberForAccessRecording}
            refreshData={refreshData}
          />
        )}
        ListEmptyComponent={
          <LoadFrame status={shown.status} message={shown.message} onRetry={shown.reload}>
            <EmptyState title="No Classes scheduled yet">
              {student.isStudentDeletedOrClosed ? null : (
                <Button onPress={scheduleClass}>Schedule a Class</Button>
              )}
            </EmptyState>
          </LoadFrame>
        }
        ListFooterComponent={!isPast && upcoming.data ? <PolicyFooter /> : null}
      />
      {invitation.modal}
    </>
  );
}

const styles = StyleSheet.create({ filled: { flexGrow: 1 } });
