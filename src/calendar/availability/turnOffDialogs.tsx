import { StyleSheet, View } from 'react-native';
import { Icon, Pictures, Theme } from '@/theme';
import { BulletList, layout, PopupCard, RemoteImage, Text, TextBolder } from '@/widgets';

const NO_NEW_REQUESTS = 'You will not receive any new Demo Class requests from potential Students.';
const TURNED_OFF = 'Demo Availability has been Turned Off';

type Dialog = { visible: boolean; onClose: () => void };

export function TurnOffQuestion({
  onTurnOff,
  isSaving,
  ...dialog
}: Dialog & { onTurnOff: () => void; isSaving: boolean }) {
  return (
    <PopupCard
      {...dialog}
      title="Are you sure you want to turn off Demo Availability?"
      buttons={[
        { label: 'Yes, turn off', outlined: !isSaving, isSubmitting: isSaving, onPress: onTurnOff },
        { label: 'No, go back', disabled: isSaving, onPress: dialog.onClose },
      ]}
    >
      <BulletList
        lines={[NO_NEW_REQUESTS, 'Your ranking will reduce impacting your visibility among students.']}
      />
    </PopupCard>
  );
}

export function TurnedOffNotice(dialog: Dialog) {
  return (
    <PopupCard {...dialog} label={TURNED_OFF} buttons={[{ label: 'Okay, got it!', onPress: dialog.onClose }]}>
      <View style={styles.notice}>
        <RemoteImage source={Pictures.rsz_tick1} style={styles.tick} />
        <TextBolder role="heading" variant="title" style={layout.centred}>
          {TURNED_OFF}
        </TextBolder>
        <Text variant="body" tone="muted" style={layout.centred}>
          {NO_NEW_REQUESTS}
        </Text>
        <View style={styles.delay}>
          <Icon name="error" size={20} color={Theme.NEGETIVE_COLOR} />
          <Text variant="note" style={layout.fill}>
            This change will take 24 hours to reflect. You may still get some Demo Requests for next 24 hours.
          </Text>
        </View>
      </View>
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  notice: { gap: Theme.SPACE_LARGE },
  tick: { width: 56, height: 56, alignSelf: 'center' },
  delay: {
    flexDirection: 'row',
    gap: Theme.SPACE_MEDIUM,
    padding: Theme.SPACE_LARGE,
    borderRadius: 10,
    backgroundColor: Theme.PALE_YELLOW_COLOR,
  },
});
