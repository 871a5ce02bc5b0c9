import { useState } from 'react';
import { IconLink } from '@/classes';
import { navigate } from '@/services/navigation/NavigationService';
import type { Id } from '@/services/navigation/routes';
import { RecordingUpgradePopup } from '@/widgets/students/RecordingUpgradePopup';

type Props = { liveClassId: Id | undefined; courseTitle?: string | null; needsUpgrade?: boolean };

export function PlayRecordingLink({ liveClassId, courseTitle, needsUpgrade }: Props) {
  const [asksToUpgrade, setAsksToUpgrade] = useState(false);
  const play = () =>
    needsUpgrade ? setAsksToUpgrade(true) : navigate('RecordingsView', { id: liveClassId, courseTitle });
  return (
    <>
      <IconLink icon="play-circle" onPress={play}>
        Play Recording
      </IconLink>
      <RecordingUpgradePopup visible={asksToUpgrade} onClose={() => setAsksToUpgrade(false)} />
    </>
  );
}

export function ViewChatLink({ liveClassId }: Pick<Props, 'liveClassId'>) {
  if (liveClassId === undefined) return null;
  return (
    <IconLink icon="message1" onPress={() => navigate('RecordingsChat', { id: liveClassId })}>
      View Chat
    </IconLink>
  );
}
