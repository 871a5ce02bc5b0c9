import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { Id } from '@/services/navigation/routes';
import { Theme } from '@/theme';
import { Button, CheckBox, ErrorLine, MultiLineInput, RadioButton, Text, TextBolder } from '@/widgets';
import { submitTutorClaim } from './api';
import { PolicyLink } from './PolicyLink';

type Props = { sessionAttendeeId: Id; onClaimed: () => void; onDecline: () => void };

export function ClaimForm({ sessionAttendeeId, onClaimed, onDecline }: Props) {
  const [claims, setClaims] = useState(true);
  const [reason, setReason] = useState('');
  const [consents, setConsents] = useState(false);
  const [lacksReason, setLacksReason] = useState(false);

  const [submit, isSubmitting] = useSubmitOnce(async () => {
    if (!claims) return onDecline();
    setLacksReason(reason === '');
    if (reason === '') return;
    await submitTutorClaim(sessionAttendeeId, reason);
    onClaimed();
  });

  return (
    <>
      <Text variant="body" tone="muted">
        If the class was scheduled and conducted as per the <PolicyLink />, you can claim this to be a Paid
        Class
      </Text>
      <TextBolder variant="body">Do you want to claim this as a Paid Class?</TextBolder>
      <View role="radiogroup" style={styles.choices}>
        {[true, false].map((choice) => (
          <RadioButton key={String(choice)} checked={claims === choice} onPress={() => setClaims(choice)}>
            {choice ? 'Yes' : 'No'}
          </RadioButton>
        ))}
      </View>
      {claims ? (
        <>
          <MultiLineInput
            label="Please tell us your reason"
            placeholder="Type your reason here"
            numberOfLines={4}
            value={reason}
            onChangeText={setReason}
          />
          <CheckBox checked={consents} onPress={setConsents}>
            <Text variant="note" tone="muted" style={styles.terms}>
              I understand that Student will be notified about this change and the Student will have 5 days to
              dispute or accept this claim. In case of a dispute, Brivolo will resolve this as per the{' '}
              <PolicyLink>Brivolo Policy</PolicyLink>. Until this is cleared by the Student or Brivolo,
              payment for this class will be on hold.
            </Text>
          </CheckBox>
        </>
      ) : null}
      {/* Not pinned to the foot: on a small phone it would hide the terms that it waits for. */}
      {claims && lacksReason && reason === '' ? <ErrorLine message="Please enter a reason" /> : null}
      <Button onPress={submit} isSubmitting={isSubmitting} disabled={claims && !consents}>
        Submit
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', gap: Theme.SPACE_XXLARGE },
  terms: { flexShrink: 1 },
});
