import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import {
  BulletList,
  Button,
  ErrorLine,
  FormFooter,
  FormPage,
  InputWithErrorBlock,
  Labelled,
  NoticeStrip,
  Text,
} from '@/widgets';
import { useSaveThen } from '../shared/useSaveThen';
import { saveTagline } from './api';

const FEWEST_WORDS = 5;
const POINTS = [
  'Class conducted by you',
  'Total number of teaching experience',
  'Educational background related to your teaching',
];
const SAMPLES = [
  'E.g.: "IT Professional Trainer with 15 years of experience in IT Industry"',
  'or',
  '"Experienced & certified Dance instructor from Lotus Steps Academy, Chennai"',
];

export function ProfileTagline({ params }: ScreenProps<'ProfileTagline'>) {
  useHeader({ title: 'Profile Tagline' });
  const [tagline, setTagline] = useState('');
  const [wasTooShort, setTooShort] = useState(false);
  const wordCount = tagline.match(/\S+/g)?.length ?? 0;
  const [send, isSaving] = useSaveThen(saveTagline, () => navigate('TutorPartnershipEligibility'));

  function save() {
    setTooShort(wordCount < FEWEST_WORDS);
    if (wordCount >= FEWEST_WORDS) send(tagline);
  }

  return (
    <FormPage>
      <Text variant="lead">Give your profile a unique identity by adding a tagline.</Text>
      <Labelled label="Enter a Tagline" isRequired>
        <InputWithErrorBlock
          isValid
          aria-label="Tagline"
          placeholder={params.profileTagline || 'E.g.: IT Professional Trainer with 15 years of exp...(Min 5'}
          value={tagline}
          onChangeText={setTagline}
        />
        <Text variant="caption" tone="muted" style={styles.atRight}>{`${wordCount}/${FEWEST_WORDS}`}</Text>
        {wasTooShort ? <ErrorLine message="Please enter at least 5 words" style={styles.atRight} /> : null}
      </Labelled>
      <NoticeStrip kind="info">
        Your Tagline must be unique that would catch student's attention (Max 100 characters)
      </NoticeStrip>
      <BulletList lines={POINTS} />
      <Text variant="note" tone="muted">
        {SAMPLES.join('\n')}
      </Text>
      <FormFooter>
        <Button isSubmitting={isSaving} onPress={save}>
          Save Changes
        </Button>
      </FormFooter>
    </FormPage>
  );
}

const styles = StyleSheet.create({ atRight: { marginTop: Theme.SPACE_SMALL, textAlign: 'right' } });
