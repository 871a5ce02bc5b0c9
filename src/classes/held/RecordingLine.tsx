import { useState } from 'react';
import { navigate } from '@/services/navigation/NavigationService';
import { PopupCard, Text, TextBolder } from '@/widgets';
import { IconLink } from '../parts/IconLink';
import { layout } from '../parts/layout';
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

  function upgrade() {
    setAsksToUpgrade(false);
    navigate('UpgradePlanPage', { fromRecording: true, planType: 'UPGRADE' });
  }

  return (
    <>
      <IconLink icon="play-circle" onPress={play}>
        Play Recording
      </IconLink>
      <PopupCard
        visible={asksToUpgrade}
        title="Premium Membership Required!"
        closeIcon
        buttons={[{ label: 'Upgrade Now', onPress: upgrade }]}
        onClose={() => setAsksToUpgrade(false)}
      >
        <Text variant="body" tone="muted" style={layout.centred}>
          You can access Class Recordings only with an Active Membership. Upgrade now to unlock this feature.
        </Text>
      </PopupCard>
    </>
  );
}
