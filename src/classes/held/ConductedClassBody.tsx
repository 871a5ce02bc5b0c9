import { useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import { useForgetTyping } from '@/platform/common/halfTyped';
import { loadCurrentTimezone } from '@/services/account/api';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import type { Id } from '@/services/navigation/routes';
import { useNews } from '@/services/news';
import { studentCountText } from '@/services/textFormats';
import { Theme } from '@/theme';
import { DoneMark, FormPage, IconLink, LinkText, LoadFrame, layout, TopBar } from '@/widgets';
import { ClassDuration } from '../parts/ClassDuration';
import { ClassTitleLine } from '../parts/ClassTitleLine';
import type { SessionEvent } from '../records';
import { AttendanceEditor } from './AttendanceEditor';
import { AttendeeList } from './AttendeeList';
import { type Attendance, type ConductedClassDetails, loadHeldClass } from './api';
import { HeldClassFacts } from './HeldClassFacts';
import { RecordingLine } from './RecordingLine';

type Props = { event: SessionEvent; sessionId: Id; onClose: () => void };

/** A class after it has taken place. */
export function ConductedClassBody({ event, sessionId, onClose }: Props) {
  const [isEditing, setEditing] = useState(false);
  const held = useLoaded(() => loadHeldClass(sessionId));
  const {
    data: details,
    status,
    message,
    reload,
    refresh,
    update,
  } = useNews(held, isEditing ? 'no news' : 'all news');
  const zone = useLoaded(loadCurrentTimezone);
  const [typedTitle, setTypedTitle] = useState<string>();
  const forgetTyping = useForgetTyping();
  const isDemo = event.trailClass;
  const page = useRef<ScrollView>(null);

  // The editor sends every student's mark, and another phone may have corrected some since they were loaded.
  const [editAttendance, isOpeningEditor] = useSubmitOnce(async () => {
    await refresh();
    setEditing(true);
    // The link stands below the last student, and the editor's first question above them all.
    page.current?.scrollTo({ y: 0 });
  });

  function titleSaved(classTitle: string) {
    forgetTyping();
    setTypedTitle(undefined);
    update((before) => ({ ...before, classTitle }));
  }

  function attendanceSaved(attendance: Attendance) {
    forgetTyping();
    setEditing(false);
    update((before) => withAttendance(before, attendance));
  }

  const wasConducted = Boolean(details?.classConducted);
  const heading = isEditing
    ? { title: 'Edit Attendance' }
    : { title: titleOf(isDemo, wasConducted), wasConducted };
  return (
    <View style={layout.screen}>
      <TopBar {...(details && heading)} onClose={onClose} />
      <LoadFrame status={status} message={message} onRetry={reload}>
        {details ? (
          <FormPage ref={page} contentContainerStyle={{ gap: Theme.SPACE_SMALL }}>
            <HeldClassFacts event={event} details={details} timeZoneShort={zone.data?.timeZoneShort} />
            {isDemo ? null : <ClassDuration hours={details.hours} />}
            {wasConducted ? (
              <ClassTitleLine
                sessionId={sessionId}
                savedTitle={details.classTitle}
                title={typedTitle ?? details.classTitle ?? ''}
                onChange={setTypedTitle}
                onSaved={titleSaved}
              />
            ) : null}
            <RecordingLine details={details} recordingUrl={event.recordingUrl} onLeave={onClose} />
            {details.classSummaryAvailable ? (
              <SummaryLine
                sessionId={details.sessionId ?? sessionId}
                isShared={details.summarySharedWithStudent}
              />
            ) : null}
            {isEditing ? (
              <AttendanceEditor
                {...{ sessionId, details, isDemo }}
                heading={studentCountText(details.attendeeData?.length ?? 0)}
                submitLabel="Submit"
                onSaved={(_, attendance) => attendanceSaved(attendance)}
              />
            ) : (
              <AttendeeList details={details} isDemo={isDemo} />
            )}
            {!isEditing && !isDemo && details.attendeeData?.length ? (
              <LinkText onPress={editAttendance} disabled={isOpeningEditor}>
                Edit Attendance
              </LinkText>
            ) : null}
          </FormPage>
        ) : null}
      </LoadFrame>
    </View>
  );
}

function SummaryLine({ sessionId, isShared }: { sessionId: Id; isShared: boolean | undefined }) {
  return (
    <View style={[layout.wrappingRow, { columnGap: Theme.SPACE_LARGE }]}>
      <IconLink icon="document" onPress={() => navigate('ClassSummary', { sessionId })}>
        Class Summary
      </IconLink>
      {isShared ? <DoneMark>Shared</DoneMark> : null}
    </View>
  );
}

function titleOf(isDemo: boolean | undefined, wasConducted: boolean) {
  if (isDemo) return wasConducted ? 'Demo Class Conducted' : 'Demo Class Not Conducted';
  return wasConducted ? 'Class Conducted' : 'Not Conducted';
}

/** What the server has taken shows at once, and stays if the reload fails. */
function withAttendance(details: ConductedClassDetails, { classConducted, attendees }: Attendance) {
  const attendeeData = details.attendeeData?.map((attendee) => ({
    ...attendee,
    ...attendees?.find(({ attendeeId }) => attendeeId === attendee.attendeeId),
  }));
  return { ...details, classConducted, attendeeData };
}
