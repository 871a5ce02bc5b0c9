import { navigate } from '@/services/navigation/NavigationService';
import { layout, PopupCard, Text } from '@/widgets';

/** Shown in the place of a recording that the provider's membership does not cover. */
export function RecordingUpgradePopup({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  function upgrade() {
    onClose();
    navigate('UpgradePlanPage', { fromRecording: true, planType: 'UPGRADE' });
  }

  return (
    <PopupCard
      visible={visible}
      title="Premium Membership Required!"
      closeIcon
      buttons={[{ label: 'Upgrade Now', onPress: upgrade }]}
      onClose={onClose}
    >
      <Text variant="body" tone="muted" style={layout.centred}>
        You can access Class Recordings only with an Active Membership. Upgrade now to unlock this feature.
      </Text>
    </PopupCard>
  );
}
