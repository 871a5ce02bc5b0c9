import { StyleSheet } from 'react-native';
import { sendEmailViaEmailApp } from '@/services/contactApps';
import { navigate } from '@/services/navigation/NavigationService';
import { settings } from '@/services/settings';
import { Theme } from '@/theme';
import { BulletList, LinkText, layout, PopupCard, Text } from '@/widgets';
import { popupStyles } from '../popups/popupStyles';

type Props = { visible: boolean; onClose: () => void };

const CRITICAL_ISSUES = [
  'Not able to join a class',
  'Not able to schedule a class',
  'Website or App is not working',
];

export function OfflinePopup(modal: Props) {
  return (
    <PopupCard
      {...modal}
      title="Currently Offline"
      buttons={[{ label: 'Ok, Got it!', onPress: modal.onClose }]}
    >
      <Text style={popupStyles.text}>
        We are currently offline. You can send us an email at{' '}
        <LinkText inline style={styles.address} onPress={() => sendEmailViaEmailApp(settings.SUPPORT_EMAIL)}>
          {settings.SUPPORT_EMAIL}
        </LinkText>{' '}
        and we will get back to you.
      </Text>
    </PopupCard>
  );
}

export function OfflineCriticalPopup(modal: Props) {
  const openChat = () => {
    modal.onClose();
    navigate('ZendeskSupport', { showChatWindow: true });
  };
  return (
    <PopupCard
      {...modal}
      title="Critical Issues Only!"
      buttons={[{ label: 'Yes, I have a critical issue', onPress: openChat }]}
      footer={
        <LinkText style={layout.centred} onPress={modal.onClose}>
          Cancel
        </LinkText>
      }
    >
      <Text style={popupStyles.text}>
        This support is only for critical issues that can't wait until the next regular support hours, such
        as:
      </Text>
      <BulletList lines={CRITICAL_ISSUES} style={styles.issues} />
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  address: { fontSize: Theme.FONT_SIZE_NOTE },
  issues: { alignSelf: 'center', maxWidth: '100%', marginTop: Theme.SPACE_XLARGE },
});
