import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { EnquiryId } from '@/enquiry-detail';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Theme } from '@/theme';
import { Button, CheckBox, NumberedPoint, Text, TopBar } from '@/widgets';
import { acknowledgeContactPolicy } from '../api';

type Props = { enquiryId: EnquiryId; onRead: () => void; onClose: () => void };

/** What a tutor partner agrees to before writing to a student. */
export function ContactPolicy({ enquiryId, onRead, onClose }: Props) {
  const [dontShowAgain, setDontShowAgain] = useState(false);
  const [updatePolicyScreen, isSubmitting] = useSubmitOnce(async () => {
    await acknowledgeContactPolicy(enquiryId, dontShowAgain);
    onRead();
  });

  return (
    <>
      <TopBar title="Please Note" onClose={onClose} />
      <ScrollView contentContainerStyle={styles.content}>
        {RULES.map(({ title, text }, place) => (
          <NumberedPoint key={title} number={place + 1} headline={title}>
            <Text variant="body" tone="muted">
              {text}
            </Text>
          </NumberedPoint>
        ))}
        {WARNINGS.map((warning) => (
          <Text key={warning} variant="body" tone="muted">
            {warning}
          </Text>
        ))}
        <CheckBox checked={dontShowAgain} onPress={setDontShowAgain}>
          Don't show this again. I have understood this policy.
        </CheckBox>
        <Button onPress={updatePolicyScreen} isSubmitting={isSubmitting}>
          Continue
        </Button>
      </ScrollView>
    </>
  );
}

const RULES = [
  {
    title: 'All Communication with Enquiries and Students must happen via Brivolo',
    text: 'You call Students, and Students call you, through a virtual number. You can also chat on the Brivolo web site and in the app. Sharing a direct phone number or email violates the Terms of Use and gets your account deactivated.',
  },
  {
    title: 'All Student payments must be requested via Brivolo',
    text: 'Taking a direct payment from a Student violates the Terms of Use and gets your account permanently closed. Brivolo charges a transaction fee on every payment, but you earn Brivolo Coins for every rupee of that fee.',
  },
];

const WARNINGS = [
  'All messages and calls are audited. Sharing direct contact information deactivates your account, and activating it again takes 2000 Brivolo Coins.',
  'If a Student asks for your direct number or email, tell them that you can be reached by calls and messages through your profile on Brivolo.',
  'Every week, 50 to 70 Tutor accounts are deactivated for such violations.',
];

const styles = StyleSheet.create({
  content: { gap: Theme.SPACE_LARGE, padding: Theme.SPACE_XLARGE },
});
