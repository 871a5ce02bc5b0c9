import { StyleSheet, View } from 'react-native';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { getVideoUrl } from '@/services/network/mediaAddresses';
import { Icon, Theme } from '@/theme';
import { LinkText, Text } from '@/widgets';

const ABOUT_DEMOS = 'howBrivoloWorks/All_about_Demo_classes.mp4';

export function AboutDemos() {
  return (
    <View>
      <Text variant="body" tone="muted">
        Please setup some time slots on your calendar when Students can book a Demo class. Make sure you are
        actually available at these times, to be able to conduct a demo class. To learn more about Demo
        classes,
      </Text>
      <View style={styles.video}>
        <LinkText onPress={() => void openDirectLink(getVideoUrl(ABOUT_DEMOS))}>Watch this Video</LinkText>
        <Icon name="play-circle" size={20} color={Theme.SECONDARY_COLOR} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  video: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_SMALL },
});
