import { useState } from 'react';
import {
  AttendanceEditor,
  type AttendanceReply,
  ClassDuration,
  ClassFacts,
  classDay,
  HeldClassFacts,
  loadHeldClass,
  loadSessionEvent,
} from '@/classes';
import { clockText } from '@/services/dates/DateUtils';
import { useLoaded } from '@/services/hooks/useLoaded';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useOnLeave } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { FormPage, IconLink, LoadFrame, TopBar } from '@/widgets';
import { loadClaim } from './api';
import { ClaimForm } from './ClaimForm';
import { ClaimRefusal, ClaimStatus, claimHeading, minutesText } from './verdicts';

type Params = ScreenProps<'ClaimPaidClass'>['params'];
type ClaimedClass = Awaited<ReturnType<typeof loadClaimedClass>>;

async function loadClaimedClass({ showButton, sessionId = '', attendeeId, courseItem }: Params) {
  const [event, details, claim] = await Promise.all([
    loadSessionEvent(sessionId),
    loadHeldClass(sessionId, attendeeId),
    showButton === 'CLAIM_CLASS_PAID' ? undefined : loadClaim(courseItem?.sessionAttendeeInfo ?? ''),
  ]);
  return { event, details, claim, isPaid: Boolean(details.attendeeData?.[0]?.classPaid) };
}

export function ClaimPaidClass({ params }: ScreenProps<'ClaimPaidClass'>) {
  const { data, status, message, reload } = useLoaded(() => loadClaimedClass(params));
  const [verdict, setVerdict] = useState<AttendanceReply>();
  const close = useCloseScreen();
  // Attendance is saved before the claim, so the opener's list may be behind whichever way leads out.
  useOnLeave(() => params.updateStateOnBack?.());

  function attendanceSaved(reply: AttendanceReply) {
    setVerdict(reply);
    void reload();
  }

  function step(loaded: ClaimedClass) {
    if (loaded.claim) return <ClaimStatus claim={loaded.claim} isPaid={loaded.isPaid} onOk={close} />;
    if (!verdict) {
      return (
        <ConductedClassAttendance {...loaded} params={params} onSaved={attendanceSaved} onLeave={close} />
      );
    }
    return (
      <>
        <Facts {...loaded} />
        {verdict.allowClaim ? (
          <ClaimForm
            sessionAttendeeId={params.courseItem?.sessionAttendeeInfo ?? ''}
            onClaimed={close}
            onDecline={close}
          />
        ) : (
          <ClaimRefusal verdict={verdict} onOk={close} />
        )}
      </>
    );
  }

  const title = params.showButton === 'CLAIM_CLASS_PAID' ? 'Claim as Paid Class' : claimHeading(data?.claim);
  return (
    <>
      <TopBar title={title} onClose={close} />
      <LoadFrame status={status} message={message} onRetry={reload}>
        <FormPage key={verdict ? 'claim' : 'attendance'} contentContainerStyle={{ gap: Theme.SPACE_MEDIUM }}>
          {data ? step(data) : null}
        </FormPage>
      </LoadFrame>
    </>
  );
}

type AttendanceProps = ClaimedClass & {
  params: Params;
  onSaved: (reply: AttendanceReply) => void;
  /** Called before the player opens. */
  onLeave: () => void;
};

function ConductedClassAttendance({ event, details, isPaid, params, onSaved, onLeave }: AttendanceProps) {
  const { recordingUrl } = event;

  function play() {
    onLeave();
    const id = details.attendeeData?.[0]?.liveClassId;
    navigate('RecordingsView', { id, courseTitle: details.topicName, recordingUrl });
  }

  return (
    <>
      <HeldClassFacts event={event} details={details} />
      <ClassDuration hours={details.hours} isPaid={isPaid} />
      {recordingUrl ? (
        <IconLink icon="play-circle" onPress={play}>
          Play Recording
        </IconLink>
      ) : null}
      <AttendanceEditor
        sessionId={params.sessionId ?? ''}
        details={details}
        isDemo={event.trailClass}
        heading="Was the Student present?"
        submitLabel="Continue"
        onSaved={onSaved}
      />
    </>
  );
}

function Facts({ event, details, isPaid }: ClaimedClass) {
  return (
    <>
      <ClassFacts
        course={details.courseTitle}
        day={classDay(event.date)}
        times={[clockText(event.startTime, 'hh:mma'), minutesText(details.duration)]}
      />
      <ClassDuration hours={details.hours} isPaid={isPaid} />
    </>
  );
}
