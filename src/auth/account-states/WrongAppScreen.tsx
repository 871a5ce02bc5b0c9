import { ScrollView, StyleSheet, View } from 'react-native';
import { isIos } from '@/platform/device';
import { openLink } from '@/platform/outside/otherApps';
import { useAccount } from '@/services/account/storedAccount';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { tellFailure } from '@/services/network/RequestError';
import { settings } from '@/services/settings';
import { Icon, Palette, Theme } from '@/theme';
import {
  LinkText,
  LogOutLink,
  PersonAvatar,
  Spinner,
  Text,
  TextBolder,
  TopBar,
  Touchable,
  WhiteButton,
} from '@/widgets';

const STORES = {
  ios: {
    icon: 'app-store',
    lead: 'Download on the',
    name: 'App Store',
    page: settings.LEARNER_APP_STORE_URL,
  },
  android: {
    icon: 'play-store',
    lead: 'Get it on',
    name: 'Google Play',
    page: settings.LEARNER_PLAY_STORE_URL,
  },
} as const;

/** Stops a learner's account: this app is for providers. */
export function WrongAppScreen() {
  const { user, memberId, adminMemberId } = useAccount();
  if (!user) return <Spinner size={30} />;
  const isAdmin = adminMemberId !== undefined && adminMemberId === memberId;

  return (
    <>
      <TopBar title="Wrong App" right={<LogOutLink />} />
      <ScrollView style={styles.page} contentContainerStyle={styles.body}>
        <TextBolder role="heading" variant="headline" style={styles.heading}>
          Oops, you are on the wrong app!
        </TextBolder>

        <View style={styles.card}>
          <View style={styles.member}>
            <PersonAvatar name={user.firstName} imageUrl={user.memberPhotoURL} size={50} />
            <View style={styles.names}>
              <TextBolder variant="subtitle">{user.firstName}</TextBolder>
              <Text variant="body" tone="muted">
                {user.mobileNumber}
              </Text>
            </View>
          </View>
          <Text variant="body" tone="muted">
            You have logged-in with a Learner account, but this is the Brivolo App for Tutors. Please download
            the Brivolo App for Learners and login.
          </Text>
          <TextBolder variant="body" style={styles.offer}>
            Download the Brivolo app for Learners
          </TextBolder>
          <StoreBadge />
        </View>

        <View style={styles.card}>
          <TextBolder variant="subtitle">Created wrong account?</TextBolder>
          <Text variant="body" tone="muted">
            In case you created a Learner account by mistake, and would like to convert it to a Tutor account,
            chat with support team to get your account converted.
          </Text>
          <TextBolder variant="body" style={styles.offer}>
            Chat with the Support Team
          </TextBolder>
          <WhiteButton onPress={() => void openUrl('/general/helpCenter')} containerStyle={styles.chat}>
            Chat
          </WhiteButton>
          <Text variant="caption" tone="faint" style={styles.hours}>
            8am to 10pm IST
          </Text>
        </View>

        {isAdmin ? (
          <LinkText
            onPress={() => navigate('SwitchUserAdmin', { isFromStudentAdmin: true })}
            style={styles.switchLink}
          >
            Login as another member
          </LinkText>
        ) : null}
      </ScrollView>
    </>
  );
}

function StoreBadge() {
  const store = STORES[isIos() ? 'ios' : 'android'];
  return (
    <Touchable
      role="link"
      label={`${store.lead} ${store.name}`}
      onPress={() => void openLink(store.page).catch(tellFailure)}
      style={styles.badgeArea}
    >
      <View style={styles.badge}>
        <Icon name={store.icon} size={26} color={Theme.WHITE_COLOR} />
        <View>
          <Text allowFontScaling={false} variant="tag" tone="white" style={styles.badgeLead}>
            {store.lead}
          </Text>
          <TextBolder allowFontScaling={false} variant="subtitle" tone="white" style={styles.badgeName}>
            {store.name}
          </TextBolder>
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Theme.LIST_BACKGROUND_COLOR },
  body: { gap: 14, padding: 16 },
  heading: { marginTop: 6 },
  card: {
    gap: 6,
    padding: 16,
    borderWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    borderRadius: 12,
    backgroundColor: Theme.WHITE_COLOR,
  },
  member: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  names: { flex: 1 },
  offer: { marginTop: 8 },
  chat: { alignSelf: 'flex-start', minWidth: 150, marginTop: 4 },
  hours: { lineHeight: 22 },
  switchLink: { textAlign: 'center' },
  badgeArea: { width: 150, height: 70, marginTop: -4, marginBottom: -8, justifyContent: 'center' },
  badge: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 8,
    backgroundColor: Palette.black,
  },
  badgeLead: { lineHeight: 13 },
  badgeName: { lineHeight: 20 },
});
