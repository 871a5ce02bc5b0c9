import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { useCloseScreen, useHeader } from '@/services/navigation/screenHooks';
import { settings } from '@/services/settings';
import { Theme } from '@/theme';
import { BulletList, Button, FormFooter, FormPage, LinkText, Text, TextBolder } from '@/widgets';
import { openDemoAvailability } from '../ways';

const endingInLink = (words: string, link: string, onPress: () => void) => (
  <>
    {words}
    <LinkText inline onPress={onPress}>
      {link}
    </LinkText>
  </>
);

const ANSWERS: Record<string, ReactNode[]> = {
  'What to expect in a Training Mode?': [
    'You will receiving only one demo request at a time.',
    'You will have 20 hours to accept the Demo request, otherwise it will get auto-rejected.',
    endingInLink(
      'Students schedule demos based on the Demo availability you set on the ',
      'Brivolo Calendar.',
      openDemoAvailability,
    ),
    'Brivolo Coins are deducted for each Demo request, even if the demo request is rejected.',
    'You will have to ensure that you attend the Demo class as scheduled and on time.',
    'In case Student has not joined, please call the student (using the provided virtual number) and reschedule the demo class.',
    "If the Student doesn't respond to your call, please stay in the demo class for first 10 minutes to ensure your attendance is marked as present.",
  ],
  'What if I miss accepted Demo classes?': [
    'Your account will be suspended for 7 days.',
    'If you keep on missing the accepted demos, your account will get permanently deactivated.',
  ],
  'How do I come out of the Training Mode?': [
    'Once you have attended 3 consecutive Demo classes, you are out of the Training Mode.',
    'You will then receive unlimited Demo requests.',
    'You can also decide to auto-accept all Demo requests.',
  ],
  'What are the Training Resource available for me to learn the Platform?': [
    endingInLink('Go through the Course on ', 'How Brivolo Platform works.', () => navigate('BrivoloCourse')),
    endingInLink(
      'Register for the ',
      'upcoming Live Q&A session.',
      () => void openDirectLink(settings.LIVE_QUESTIONS_BOOKING_PAGE),
    ),
  ],
};

export function TrainingModeInfo() {
  useHeader({ title: 'Training Mode' });
  const close = useCloseScreen();
  return (
    <FormPage>
      <View style={styles.section}>
        <TextBolder role="heading" variant="title">
          Your Brivolo Account is in Training Mode
        </TextBolder>
        <Text variant="body" tone="muted">
          To ensure that you completely learn the Brivolo product and hence create a great learning experience
          for Students, your account has been put in the Training Mode.
        </Text>
      </View>
      {Object.entries(ANSWERS).map(([question, lines]) => (
        <View key={question} style={styles.section}>
          <TextBolder role="heading" variant="lead">
            {question}
          </TextBolder>
          <BulletList lines={lines} tone="muted" />
        </View>
      ))}
      <FormFooter>
        <Button onPress={close}>Okay</Button>
      </FormFooter>
    </FormPage>
  );
}

const styles = StyleSheet.create({ section: { gap: Theme.SPACE_MEDIUM } });
