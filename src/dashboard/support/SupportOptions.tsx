import { StyleSheet, View } from 'react-native';
import { callNumber, sendEmailViaEmailApp } from '@/services/contactApps';
import { navigate } from '@/services/navigation/NavigationService';
import { settings } from '@/services/settings';
import { Theme } from '@/theme';
import { layout, Text, TextBolder, Touchable } from '@/widgets';
import { useIsSupportOnline } from '../menu/SupportOfflineTag';

export function SupportOptions({ phoneNumber }: { phoneNumber: string | undefined }) {
  const openChat = () => navigate('ZendeskSupport', { showChatWindow: true });
  return (
    <View style={styles.options}>
      <Text variant="lead">
        Sorry, I didn't quite understand that. Please use one of the following options to get support
      </Text>
      <OfficeOption label="Live Chat" onPress={openChat} />
      {phoneNumber ? <OfficeOption label="Phone Support" onPress={() => callNumber(phoneNumber)} /> : null}
      <Touchable onPress={() => sendEmailViaEmailApp(settings.SUPPORT_EMAIL)} style={styles.option}>
        <TextBolder variant="body" tone="link">
          Email Support
        </TextBolder>
      </Touchable>
    </View>
  );
}

function OfficeOption({ label, onPress }: { label: string; onPress: () => void }) {
  const isOnline = useIsSupportOnline('support');
  return (
    <Touchable disabled={!isOnline} onPress={onPress} style={styles.option}>
      <TextBolder variant="body" tone={isOnline ? 'link' : 'muted'}>
        {isOnline ? label : `${label} Offline`}
      </TextBolder>
      <Text variant="caption" tone={isOnline ? 'muted' : 'error'} style={layout.centred}>
        Available 9:30am to 5:30pm IST
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  options: { gap: Theme.SPACE_MEDIUM, paddingBottom: Theme.SPACE_SMALL },
  option: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    padding: Theme.SPACE_MEDIUM,
    borderWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    borderRadius: 10,
    backgroundColor: Theme.WHITE_COLOR,
  },
});
