import { StyleSheet, View } from 'react-native';
import { sendEmailViaEmailApp } from '@/services/contactApps';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { signOut } from '@/services/session/signOut';
import { settings } from '@/services/settings';
import { Pictures } from '@/theme';
import { LinkText, LogOutLink, layout, TextBold } from '@/widgets';
import { AccountStateScreen } from './AccountStateScreen';
import { useProfilePage } from './useProfilePage';

export function IncompleteScreen() {
  const doCompleteProfile = useProfilePage('INCOMPLETE');
  return (
    <AccountStateScreen
      picture={Pictures.state_profile}
      text="Please complete your profile to receive enquiries from students."
      button={{ label: 'Complete Profile', ...doCompleteProfile }}
    >
      <LogOutLink />
    </AccountStateScreen>
  );
}

export function InactiveScreen() {
  const doCompleteProfile = useProfilePage('INACTIVE');
  return (
    <AccountStateScreen
      text="Your Profile is currently inactive. To reach out to students and respond to enquiries, please activate your profile."
      button={{ label: 'ACTIVATE YOUR PROFILE', ...doCompleteProfile }}
    >
      <LogOutLink />
    </AccountStateScreen>
  );
}

export function RejectScreen() {
  const writeToSupport = () =>
    sendEmailViaEmailApp(settings.SUPPORT_EMAIL, 'REGARDING PROFILE ACTIVATION', 'Write Here');
  return (
    <AccountStateScreen text="Your Profile has been Rejected.">
      <View style={styles.contact}>
        <TextBold variant="lead" tone="muted" style={layout.centred}>
          Please send an email to.
        </TextBold>
        <View style={styles.addressRow}>
          <LinkText onPress={writeToSupport} maxFontSizeMultiplier={1.4} variant="lead">
            {settings.SUPPORT_EMAIL}
          </LinkText>
          <TextBold variant="lead" tone="muted" style={layout.centred}>
            for more info.
          </TextBold>
        </View>
      </View>
      <LogOutLink />
    </AccountStateScreen>
  );
}

export function ProfileClosedScreen() {
  const [doLogOut, isSubmitting] = useSubmitOnce(() => signOut({ tellServer: true, waitForReply: true }));
  return (
    <AccountStateScreen
      text="Your Profile is currently closed. Please contact our customer support for more information."
      button={{ label: 'LOG OUT', onPress: doLogOut, isSubmitting }}
    />
  );
}

const styles = StyleSheet.create({
  contact: { alignSelf: 'stretch' },
  addressRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
  },
});
