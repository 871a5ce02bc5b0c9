import { ImageBackground, ScrollView, StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/dialogs';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Pictures } from '@/theme';
import { Button, layout, SpinnerWithLabel, Text, TextBigBolder } from '@/widgets';
import { isSiteUp } from '../api';
import { Logo } from '../Logo';

export function PerformingUpgradeScreen() {
  const [checkSiteStatus, showSpinner] = useSubmitOnce(async () =>
    showAlert((await isSiteUp()) ? 'It worked' : 'It timed out'),
  );
  return (
    <ImageBackground source={Pictures.gray_bg} style={layout.fill} imageStyle={styles.groundPicture}>
      <ScrollView contentContainerStyle={styles.body}>
        <Logo style={styles.logo} />
        <TextBigBolder role="heading">
          We are performing an Upgrade... Please wait while we come back..
        </TextBigBolder>
        {showSpinner ? (
          <SpinnerWithLabel
            label="Please wait... while we check whether the upgrade is finished or not"
            style={styles.check}
          />
        ) : (
          <Button onPress={checkSiteStatus} containerStyle={styles.check}>
            CHECK SITE STATUS
          </Button>
        )}
      </ScrollView>
    </ImageBackground>
  );
}

export function NoInternetConnectionScreen() {
  return (
    <View style={[layout.fill, styles.centred]}>
      <Text>NoInternetConnection</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  groundPicture: { width: '100%', height: '100%' },
  body: { padding: 24, paddingTop: 72 },
  logo: { width: '60%', height: 100, alignSelf: 'center', marginBottom: 32 },
  check: { flexGrow: 0, minHeight: 50, marginTop: 20 },
});
