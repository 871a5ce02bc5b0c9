import { ScrollView, StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { navigate } from '@/services/navigation/NavigationService';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { BulletList, Button, Text, TextBolder } from '@/widgets';
import { PageHeading } from '../shared/PageHeading';
import { loadCoinOffer } from './api';

const ADVICE = [
  'Student watch your Intro Video before making a decision to contact you.',
  'Keep your video short & sweet between 2 mins.',
];

const IDEAS = [
  'Your Introduction',
  'Talk about the subject you teach.',
  'Talk about your achievements.',
  'Talk about the course.',
  'Finally talk about why should a student learn from you.',
];

export function IntroVideoInitial() {
  useHeader({ title: 'Intro Video' });
  return <Invitation offersCoins={useLoaded(loadCoinOffer).data?.showCoinMessage} />;
}

export function IntroVideoHeading({ title = 'Intro Video' }: { title?: string }) {
  return <PageHeading title={title} text="An Intro Video adds credibility to your profile." />;
}

export function UploadButton() {
  return <Button onPress={() => navigate('CategorySelection')}>Upload Intro Video</Button>;
}

/** Asks for the first intro video. */
export function Invitation({
  offersCoins,
  moreAdvice = [],
}: {
  offersCoins?: boolean;
  moreAdvice?: string[];
}) {
  return (
    <ScrollView>
      <IntroVideoHeading title={offersCoins ? 'Upload Intro Video and get 500 coins*' : undefined} />
      <View style={styles.block}>
        <TextBolder variant="subtitle">Upload a short Intro Video Block</TextBolder>
        <BulletList lines={[...ADVICE, ...moreAdvice]} />
        <UploadButton />
        {offersCoins ? (
          <Text variant="caption" tone="muted">
            * A one time credit of 500 Brivolo coins will be provided once your first Intro Video is approved.
          </Text>
        ) : null}
      </View>
      <View style={styles.block}>
        <TextBolder variant="subtitle">Some ideas on what to talk about in an Intro Video</TextBolder>
        <BulletList lines={IDEAS} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ block: { gap: Theme.SPACE_LARGE, padding: Theme.SPACE_XLARGE } });
