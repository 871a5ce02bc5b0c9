import { Image, ScrollView, StyleSheet } from 'react-native';
import { Pictures, Theme } from '@/theme';
import { Button, Text, TextBigBolder } from '@/widgets';
import { goToStore } from './goToStore';

/** Stands in place of the whole app on an iPhone whose build may no longer be used. */
export function ForceUpdateScreen({ appVersion }: { appVersion: string }) {
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Image source={Pictures.brivolo_logo} aria-label="Brivolo" resizeMode="contain" style={styles.logo} />
      <Image source={Pictures.state_upgrade} aria-hidden resizeMode="contain" style={styles.picture} />
      <TextBigBolder role="heading">The current version of the app is not supported.</TextBigBolder>
      <Text variant="lead" tone="muted" style={styles.advice}>
        To continue, please update to the latest version: {appVersion}
      </Text>
      <Button containerStyle={styles.button} onPress={goToStore}>
        Update
      </Button>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Theme.PAGE_BACKGROUND },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 28 },
  logo: { width: 154, height: 49 },
  picture: { width: 200, height: 150, marginVertical: 24 },
  advice: { marginBottom: Theme.SPACE_SMALL, marginTop: 8, textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 24 },
});
