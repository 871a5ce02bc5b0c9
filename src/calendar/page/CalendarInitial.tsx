import { View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { inBackground } from '@/services/log';
import { useHeader } from '@/services/navigation/screenHooks';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { ButtonFullWidth, FormFooter, FormPage, NumberedPoint, Text, TextBolder } from '@/widgets';
import { openCalendarTab, openDemoAvailability } from '../ways';

const POINTS = [
  {
    headline: 'Manage all your Classes in one place',
    text: 'You can set your batches or 1-to-1 classes on your calendar. Students are automatically informed about any changes to the class schedule.',
  },
  {
    headline: 'Teach LIVE Online classes',
    text: 'Easily connect with your Students at the scheduled time to teach your Online Classes. Share recorded classes with Students for revision.',
  },
  {
    headline: 'Manage Student Attendance',
    text: 'Attendance is auto-marked based on who attended. Override attendance when required.',
  },
];

/** What the calendar is for, told once. */
export function CalendarInitial() {
  useHeader({ title: 'Calendar' });
  const { isTransactionTutor } = useAccount();

  function goToNextPage() {
    if (isTransactionTutor) return openDemoAvailability();
    inBackground(StorageUtils.setShowCalendarGetStarted(false), 'Ending the introduction of the calendar');
    openCalendarTab();
  }

  return (
    <FormPage>
      <View>
        <TextBolder role="heading" variant="subtitle">
          Welcome to the Calendar!
        </TextBolder>
        <Text variant="body" tone="muted">
          Calendar allows you to manage your schedule with Students across all your classes.
        </Text>
      </View>
      {POINTS.map(({ headline, text }, place) => (
        <NumberedPoint key={headline} number={place + 1} headline={headline}>
          <Text variant="body" tone="muted">
            {text}
          </Text>
        </NumberedPoint>
      ))}
      <FormFooter>
        <ButtonFullWidth onPress={goToNextPage}>Get Started</ButtonFullWidth>
      </FormFooter>
    </FormPage>
  );
}
