import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { Button, CheckBox, FormFooter, FormPage, layout, Text, TextBolder } from '@/widgets';
import { useSaveThen } from '../shared/useSaveThen';
import { markTipsRead } from './api';

const TIPS = [
  {
    title: 'Top Tutors Convert 1 in 25 Enquiries',
    text: 'Patience pays off - not every enquiry will convert, even for top tutors. Stay consistent',
  },
  {
    title: 'Always Follow Up',
    text: 'Follow up multiple times using both calls and messages. Persistence improves response rates.',
  },
  {
    title: 'Build a Strong Profile',
    text: 'Ensure your profile has at least 5 Positive\nReviews and an Intro Video.',
  },
];

export function LearnhowtogetPayingStudent({
  params: { enquiryId = '' },
}: ScreenProps<'LearnhowtogetPayingStudent'>) {
  useHeader({ title: 'Complete your Profile' });
  const [isChecked, setChecked] = useState(false);
  const [handleContinueButton, isSubmitting] = useSaveThen(
    () => markTipsRead(enquiryId),
    () => navigate('CompleteSteps', { enquiryId }),
  );

  return (
    <FormPage>
      <View style={layout.lines}>
        <TextBolder role="heading" variant="title">
          Learn how to get Paying Students
        </TextBolder>
        <Text variant="body" tone="muted">
          Follow these 3 tips to improve your chances of converting students.
        </Text>
      </View>
      {TIPS.map(({ title, text }, place) => (
        <View key={title} style={layout.lines}>
          <View style={layout.row}>
            <View style={styles.badge}>
              <TextBolder variant="note">{place + 1}</TextBolder>
            </View>
            <TextBolder variant="lead" style={layout.fill}>
              {title}
            </TextBolder>
          </View>
          <Text variant="body" tone="muted">
            {text}
          </Text>
        </View>
      ))}
      <FormFooter>
        <CheckBox checked={isChecked} onPress={setChecked}>
          I have read and understood this.
        </CheckBox>
        <Button disabled={!isChecked} isSubmitting={isSubmitting} onPress={handleContinueButton}>
          Continue
        </Button>
      </FormFooter>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  badge: {
    minWidth: 24,
    minHeight: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: Theme.OFF_WHITE_COLOR,
  },
});
