import { StyleSheet, View } from 'react-native';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { Icon, Theme } from '@/theme';
import { LinkText, layout, Text } from '@/widgets';

export const contactSupport = () => navigate('ZendeskSupport', { showChatWindow: true });

/** The marketplace itself has blocked the student's account. */
export function BlockedAccountNotice({ blocked }: { blocked: 'messages' | 'calls' }) {
  return (
    <View style={styles.notice}>
      <Icon name="block" size={48} color={Theme.NEGETIVE_COLOR} />
      <Text variant="body" style={layout.centred}>
        {`We have found some suspicious activity with this user account. For your safely, we have blocked all ${blocked} from this account. Please `}
        <LinkText inline onPress={contactSupport}>
          contact us
        </LinkText>{' '}
        for any further assistance.
      </Text>
      <Text variant="body" style={layout.centred}>
        Your Safety is our priority. Please ready on how we{' '}
        <LinkText inline onPress={() => void openUrl('/safety')}>
          Promote safety on Brivolo.
        </LinkText>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 12 },
});
