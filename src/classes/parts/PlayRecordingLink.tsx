import { useState } from 'react';
import { navigate } from '@/services/navigation/NavigationService';
import type { RouteParams } from '@/services/navigation/routes';
import { IconLink } from '@/widgets';
import { RecordingUpgradePopup } from './RecordingUpgradePopup';

type Props = {
  recording: RouteParams['RecordingsView'];
  needsUpgrade?: boolean;
  isLow?: boolean;
  /** Called before the player opens. */
  onLeave?: () => void;
};

export function PlayRecordingLink({ recording, needsUpgrade, isLow, onLeave }: Props) {
  const [asksToUpgrade, setAsksToUpgrade] = useState(false);

  function play() {
    if (needsUpgrade) return setAsksToUpgrade(true);
    onLeave?.();
    navigate('RecordingsView', recording);
  }

  return (
    <>
      <IconLink isLow={isLow} icon="play-circle" onPress={play}>
        Play Recording
      </IconLink>
      <RecordingUpgradePopup visible={asksToUpgrade} onClose={() => setAsksToUpgrade(false)} />
    </>
  );
}
