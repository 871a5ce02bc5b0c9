import { StyleSheet, View } from 'react-native';
import { openNotificationSettings } from '@/platform/messages/notifications';
import { canRequestNotificationPermission, requestNotificationPermission } from '@/platform/permissions';
import { clock } from '@/services/clock';
import { inBackground } from '@/services/log';
import { Theme } from '@/theme';
import { LinkText, layout, NoticeModal, Text, TextBolder } from '@/widgets';

export function NotificationReminder({ hideReminder }: { hideReminder: () => void }) {
  const canRequest = canRequestNotificationPermission();
  const enable = () => {
    hideReminder();
    inBackground(canRequest ? requestPermission() : openNotificationSettings(), 'Turning notifications on');
  };

  return (
    <NoticeModal
      visible
      onClose={hideReminder}
      title="Turn on Notifications"
      text="This way you will not miss important enquiries and messages from Students."
      buttonText="Enable Notifications"
      onButtonPress={enable}
    >
      {canRequest ? null : (
        <View style={styles.steps}>
          <Text style={layout.evenFigures}>
            1. Go to{' '}
            <LinkText inline onPress={enable}>
              Brivolo for Tutor App info screen
            </LinkText>
          </Text>
          <Text style={layout.evenFigures}>2. Tap on Notifications</Text>
          <Text style={layout.evenFigures}>
            3. Turn on <TextBolder>Show notifications</TextBolder>
          </Text>
        </View>
      )}
    </NoticeModal>
  );
}

async function requestPermission() {
  const askedAt = clock.moment();
  const answer = await requestNotificationPermission();
  // Where Android no longer asks, it answers at once. Whoever has just said "Don't allow" is led nowhere.
  if (answer === 'never_ask_again' && clock.moment() - askedAt < 1000) await openNotificationSettings();
}

const styles = StyleSheet.create({ steps: { marginTop: Theme.SPACE_LARGE, gap: Theme.SPACE_SMALL } });
