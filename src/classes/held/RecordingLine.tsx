import { TextBolder } from '@/widgets';
import { PlayRecordingLink } from '../parts/PlayRecordingLink';
import type { ConductedClassDetails } from './api';

type Props = {
  details: ConductedClassDetails;
  recordingUrl: string | undefined;
  /** Called before the player opens. */
  onLeave: () => void;
};

export function RecordingLine({ details, recordingUrl, onLeave }: Props) {
  if (details.isRecordingDeleted === 'INACTIVE')
    return <TextBolder variant="body">Recording Deleted</TextBolder>;
  if (!details.recordingsList?.length) return null;

  const id = details.attendeeData?.[0]?.liveClassId;
  return (
    <PlayRecordingLink
      recording={{ id, courseTitle: details.topicName, recordingUrl }}
      needsUpgrade={details.testMemberForFreeLiveClass}
      onLeave={onLeave}
    />
  );
}
