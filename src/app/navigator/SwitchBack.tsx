import { useNavigationState } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { NavigationService, navigate } from '@/services/navigation/NavigationService';
import { Theme } from '@/theme';
import { LinkText } from '@/widgets';

/** Home's menu leads an administrator back from the member they act for; wherever home is not open, this does. */
export function SwitchBack() {
  const { memberId, adminMemberId } = useAccount();
  const isNeeded = useNavigationState(
    ({ routes }) => !NavigationService.isHomeOpen() && routes.at(-1)?.name !== 'SwitchBackToAdminPage',
  );
  if (!adminMemberId || adminMemberId === memberId || !isNeeded) return null;
  return (
    <LinkText onPress={() => navigate('SwitchBackToAdminPage')} style={styles.link}>
      Switch Back
    </LinkText>
  );
}

const styles = StyleSheet.create({ link: { paddingHorizontal: Theme.SPACE_XLARGE, textAlign: 'right' } });
