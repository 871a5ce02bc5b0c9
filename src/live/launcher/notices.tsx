import { ScrollView, StyleSheet, View } from 'react-native';
import { sendEmailViaEmailApp } from '@/services/contactApps';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { settings } from '@/services/settings';
import { Icon, Pictures, Theme } from '@/theme';
import { ArticleLink, Button, EmptyState, LinkText, layout, Spinner, Text } from '@/widgets';
import { CoveringPage } from '../meeting/CoveringPage';

export function MasterClassAdvice() {
  return (
    <View style={styles.advice}>
      <Icon name="bulb" size={22} color={Theme.PRO} />
      <Text variant="note" style={layout.fill}>
        {
          'For a large class, we suggest that you mute all the participants as soon as you join and become the host. You can decide to unmute later or only allow Q&A over chat. '
        }
        <ArticleLink url={settings.WEBINAR_HELP_LINK}>Learn More</ArticleLink>
      </Text>
    </View>
  );
}

export function WaitingPopup({ onClose }: { onClose: () => void }) {
  return (
    <CoveringPage label="Preparing your Online Class." onClose={onClose}>
      <EmptyState icon="hourglass" title="Preparing your Online Class." text="Please wait...">
        <Spinner size={30} style={styles.spinner} />
      </EmptyState>
    </CoveringPage>
  );
}

export function SetUpFailure({ onRetry }: { onRetry: () => Promise<unknown> }) {
  const [retry, isRetrying] = useSubmitOnce(onRetry);
  const text = (
    <>
      {
        'We are experiencing higher than usual volume for Brivolo Live Classes. Please try starting the class again in some time. If problem persists, please write to '
      }
      <LinkText inline onPress={() => sendEmailViaEmailApp(settings.SUPPORT_EMAIL)}>
        {settings.SUPPORT_EMAIL}
      </LinkText>
    </>
  );
  return (
    <ScrollView contentContainerStyle={styles.fill}>
      <EmptyState picture={Pictures.state_error} title="Not able to start your Class!" text={text}>
        <Button onPress={retry} isSubmitting={isRetrying} containerStyle={styles.retry}>
          Try again
        </Button>
      </EmptyState>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  advice: {
    flexDirection: 'row',
    gap: Theme.SPACE_MEDIUM,
    padding: Theme.SPACE_LARGE,
    borderRadius: 8,
    backgroundColor: Theme.PALE_YELLOW_COLOR,
  },
  spinner: { minHeight: 44 },
  fill: { flexGrow: 1 },
  retry: { minWidth: 160 },
});
