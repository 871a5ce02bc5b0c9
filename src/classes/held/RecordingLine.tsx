import { useState } from 'react';
import { navigate } from '@/services/navigation/NavigationService';
import { TextBolder } from '@/widgets';
import { RecordingUpgradePopup } from '@/widgets/students/RecordingUpgradePopup';
import { IconLink } from '../parts/IconLink';
import type { ConductedClassDetails } from './api';

type Props = {
  details: ConductedClassDetails;
  recordingUrl: string | undefined;
  /** Called before the player opens. */
  onLeave: () => void;
};

export function RecordingLine({ details, recordingUrl, onLeave }: Props) {
  const [asksToUpgrade, setAsksToUpgrade] = useState(false);
  if (details.isRecordingDeleted === 'INACTIVE')
    return <TextBolder variant="body">Recording Deleted</TextBolder>;
  if (!details.recordingsList?.length) return null;

  function play() {
    if (details.testMemberForFreeLiveClass) return setAsksToUpgrade(true);
    onLeave();
    const id = details.attendeeData?.[0]?.liveClassId;
    navigate('RecordingsView', { id, courseTitle: details.topicName, recordingUrl });
  }

  return (
    <>
      <IconLink icon="play-circle" onPress={play}>
        Play Recording
      </IconLink>
      <RecordingUpgradePopup visible={asksToUpgrade} onClose={() => setAsksToUpgrade(false)} />
    </>
  );
}
