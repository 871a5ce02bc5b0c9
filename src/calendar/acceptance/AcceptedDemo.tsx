import { StyleSheet, View } from 'react-native';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { settings } from '@/services/settings';
import { Pictures, Theme } from '@/theme';
import {
  Button,
  FormFooter,
  FormPage,
  LinkText,
  NumberedPoint,
  RemoteImage,
  Text,
  TextBolder,
} from '@/widgets';
import { openVideo } from '@/widgets/video/openVideo';
import { openCalendarTab, openDemoAvailability } from '../ways';

export function AcceptedDemo({ onOkay }: { onOkay: () => void }) {
  return (
    <FormPage>
      <View style={styles.done}>
        <RemoteImage source={Pictures.rsz_tick1} style={styles.tick} />
        <TextBolder role="alert" variant="headline">
          Demo Class Accepted
        </TextBolder>
      </View>
      <TextBolder role="heading" variant="title">
        How Demo Class works?
      </TextBolder>
      <NumberedPoint number={1} headline="Online Demo classes are conduted using Brivolo LIVE tools">
        <Text variant="body" tone="muted">
          <LinkText inline onPress={() => openVideo('howBrivoloWorks/resheduleDemo.mp4')}>
            Watch this Video
          </LinkText>{' '}
          to learn how to Join a scheduled Demo Class on Brivolo. If Student likes your Demo class, you must
          send a payment request via Brivolo to collect fees and start classes.
        </Text>
      </NumberedPoint>
      <NumberedPoint
        number={2}
        headline="Students book demos based on availability you have specified on your Brivolo Calendar"
      >
        <Text variant="body" tone="muted">
          You can change your availability by{' '}
          <LinkText inline onPress={openCalendarTab}>
            going to the Brivolo Calendar.
          </LinkText>{' '}
          If you are not available to demo classes, you can even{' '}
          <LinkText inline onPress={openDemoAvailability}>
            turn off your availability.
          </LinkText>{' '}
          Note that Brivolo Coins are deducted for every demo request.
        </Text>
        <LinkText onPress={() => openVideo('howBrivoloWorks/howToSetUpDemoAvailability.mp4')}>
          Learn how to specify your availability.
        </LinkText>
      </NumberedPoint>
      <NumberedPoint
        number={3}
        headline="Missing a scheduled Demo Class results in your Brivolo Account getting Deactivated"
      >
        <Text variant="body" tone="muted">
          Never miss a scheduled demo. If you have trouble attending demo class at this time, you can cancel
          or reschedule the demo by talking to the Student.
        </Text>
        <LinkText onPress={() => void openDirectLink(settings.RESCHEDULE_DEMO_ARTICLE)}>
          Learn how to Cancel or reschedule a Demo class
        </LinkText>
      </NumberedPoint>
      <FormFooter>
        <Button onPress={onOkay}>Okay</Button>
      </FormFooter>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  done: { alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  tick: { width: 64, height: 64 },
});
