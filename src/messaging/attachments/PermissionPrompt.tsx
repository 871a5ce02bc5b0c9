import { openAppSettings } from '@/platform/permissions';
import { useTimers } from '@/services/clock';
import { inBackground } from '@/services/log';
import { layout, PopupCard, Text } from '@/widgets';

export type PermissionKind = 'camera' | 'gallery';

const CLOSING_TIME = 1000;

export function PermissionPrompt({ kind, onClose }: { kind?: PermissionKind; onClose: () => void }) {
  const timers = useTimers();
  const subject = kind === 'camera' ? 'Camera' : 'Photo Gallery';

  function goToSettings() {
    onClose();
    timers.after(CLOSING_TIME, () => inBackground(openAppSettings(), 'Opening the settings'));
  }

  return (
    <PopupCard
      visible={kind !== undefined}
      onClose={onClose}
      title={`Allow ${subject} Access`}
      buttons={[
        { label: 'Go to Settings', onPress: goToSettings },
        { label: 'Cancel', outlined: true, onPress: onClose },
      ]}
    >
      <Text variant="lead" tone="muted" style={layout.centred}>
        {`We need access to your phone's ${subject}. Please allow the access by turning on the ${subject} permission in your Phone Settings.`}
      </Text>
    </PopupCard>
  );
}
