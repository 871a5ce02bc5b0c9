import { StyleSheet, View } from 'react-native';
import { isHalfTyped } from '@/platform/common/halfTyped';
import { copyToClipboard } from '@/platform/outside/otherApps';
import { openUrl } from '@/services/links/InAppBrowser';
import { inBackground } from '@/services/log';
import { NavigationService, navigate } from '@/services/navigation/NavigationService';
import { useStoreField } from '@/services/store/hooks';
import { Icon, Theme } from '@/theme';
import { Button, LinkText, layout, Text, TextBolder, Touchable, touchLine } from '@/widgets';

/** Or back, where something would be lost, such as the message for which the coins were bought. */
function moveToDashBoard() {
  const [home] = NavigationService.openScreens();
  if (NavigationService.isWorkBelow()) NavigationService.pop();
  // A new student, say, as far as the form was filled.
  else if (isHalfTyped(home?.key ?? '')) navigate('DashboardNavigationDrawer');
  else NavigationService.openAlone('DashboardNavigationDrawer');
}

export function WaysToRefer({ link }: { link: string }) {
  return (
    <>
      <View style={styles.panel}>
        <TextBolder role="heading" variant="lead" style={layout.centred}>
          Earn more coins by referring other tutors!
        </TextBolder>
        <Text variant="note" style={layout.centred}>
          For every tutor you refer, you will receive{' '}
          <TextBolder variant="note">800 Brivolo coins</TextBolder> when the person you referred becomes a
          Tutor Partner. Help grow the community and get rewarded!
        </Text>
        <Text variant="caption" tone="faint">
          Your Unique referral link
        </Text>
        <View style={styles.linkBox}>
          <Text selectable variant="caption" style={layout.fill}>
            {link}
          </Text>
          <Touchable
            onPress={() => inBackground(copyToClipboard(link), 'Copying the link')}
            style={touchLine}
          >
            <Icon name="copy" size={16} color={Theme.SECONDARY_COLOR} />
            <TextBolder variant="note" tone="link">
              Copy
            </TextBolder>
          </Touchable>
        </View>
      </View>
      <Button onPress={moveToDashBoard}>Continue to Dashboard</Button>
    </>
  );
}

export function PremiumBenefits() {
  return (
    <View style={styles.benefits}>
      <TextBolder role="heading" variant="body">
        Enjoy the premium benefits -
      </TextBolder>
      <IdentityDeadline />
      <Text variant="note" tone="muted">
        You can now respond to your enquiries from your{' '}
        <LinkText inline onPress={moveToDashBoard}>
          Dashboard
        </LinkText>
      </Text>
      <Text variant="note" tone="muted">
        Stand higher in your ranking by earning higher{' '}
        <LinkText inline onPress={() => openUrl('/register/standOutDetails')}>
          Velscore
        </LinkText>
      </Text>
      <Text variant="note" tone="muted">
        You can also Advertise your profile on Brivolo pages,{' '}
        <LinkText inline onPress={() => openUrl('/providerAd/profileAdvertise')}>
          Click here
        </LinkText>{' '}
        to set up your ADs
      </Text>
    </View>
  );
}

export function IdentityDeadline() {
  const isExpiryCheck = useStoreField('isExpiryCheck');
  const daysLeft = useStoreField('isExpiryDayRemaining');
  const lastDay = useStoreField('isExpiryDate');
  if (isExpiryCheck !== false) return null;
  return (
    <View style={styles.deadline}>
      <Text variant="note">
        <Text variant="note" tone="error">{`${daysLeft ?? 0} days left to verify ID. `}</Text>
        {`You won't be able to respond to enquiry without ID verification after ${lastDay ?? ''} . `}
      </Text>
      <LinkText onPress={() => openUrl('/newProvider/addIdentityDocument')}>Verify ID Now</LinkText>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    gap: Theme.SPACE_MEDIUM,
    padding: Theme.SPACE_XLARGE,
    borderRadius: 12,
    backgroundColor: Theme.BLUE_BACKGROUND,
  },
  linkBox: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_LARGE,
    paddingHorizontal: Theme.SPACE_LARGE,
    paddingVertical: Theme.SPACE_SMALL,
    borderRadius: 8,
    backgroundColor: Theme.WHITE_COLOR,
  },
  benefits: { gap: Theme.SPACE_MEDIUM, paddingTop: Theme.SPACE_MEDIUM },
  deadline: { alignItems: 'flex-start' },
});
