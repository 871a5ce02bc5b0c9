import { Image, StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { Pictures, Theme } from '@/theme';
import { LinkText, TextBigBolder } from '@/widgets';

export function ThankyouFeedbackPage() {
  return (
    <View style={styles.page}>
      <Image source={Pictures.rsz_tick1} style={styles.tick} />
      <TextBigBolder role="heading">Thank you! We value your feedback.</TextBigBolder>
      <LinkText onPress={() => navigate('DashboardNavigationDrawer')}>View Dashboard</LinkText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Theme.SPACE_XLARGE,
    padding: Theme.SPACE_XXLARGE,
  },
  tick: { width: 80, height: 80 },
});
