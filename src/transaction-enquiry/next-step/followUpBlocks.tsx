import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StepAction, StepRow, StepText } from '@/enquiry-detail';
import { sendPaymentReminder } from '@/payments';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Icon, Theme } from '@/theme';
import { Button, WhiteButton } from '@/widgets';
import type { StepProps } from './stepProps';

// The steps from the first contact to the first payment.

export function CallStudent(props: StepProps) {
  const purpose = 'the Student, understand requirements and offer a free demo class.';
  if (props.hasInternationalNumber) {
    return <StepAction text={`Send a message to ${purpose}`} button="Message" onPress={props.onMessage} />;
  }
  return (
    <>
      <StepText>Call {purpose}</StepText>
      <CallButton {...props} label="Call" />
    </>
  );
}

export function FollowUpMessage({ onMessage }: StepProps) {
  return (
    <StepAction
      text="If you have not received a response for more than 2 days, try sending a follow-up message."
      button="Message"
      onPress={onMessage}
    />
  );
}

export function RescheduleDemo(props: StepProps) {
  return (
    <>
      <StepText>{'Contact the student to Reschedule \nthe demo class at another time.'}</StepText>
      <StepRow>
        <CallButton {...props} label="Call to Reschedule" />
        <WhiteButton onPress={props.onMessage}>Message</WhiteButton>
      </StepRow>
    </>
  );
}

export function RequestPayment({ onRequestPayment }: StepProps) {
  return (
    <StepAction
      text={'Send a Payment Link to the Student to \nstart the classes.'}
      button="Send Payment Request"
      onPress={onRequestPayment}
    />
  );
}

export function FollowUpPayment(props: StepProps) {
  const { daysPayReq = 0, transProposalID } = props.detail;
  const [reminderSent, setReminderSent] = useState(false);
  const [remind] = useSubmitOnce(async () => {
    await sendPaymentReminder(transProposalID);
    setReminderSent(true);
  });
  return (
    <>
      <StepText>
        It has been {Math.round(daysPayReq)} days since you sent the payment request. It will be good to
        follow up.
      </StepText>
      <StepRow>
        <CallButton {...props} label="Call now" />
        {reminderSent ? (
          <View style={styles.sent}>
            <Icon name="check-circle-filled" size={20} color={Theme.POSITIVE_COLOR} />
            <StepText role="status">{' Reminder Sent'}</StepText>
          </View>
        ) : (
          <WhiteButton onPress={remind}>Send a Reminder</WhiteButton>
        )}
      </StepRow>
    </>
  );
}

function CallButton({ label, onCall, isCalling }: StepProps & { label: string }) {
  return (
    <Button onPress={onCall} isSubmitting={isCalling}>
      {label}
    </Button>
  );
}

const styles = StyleSheet.create({
  sent: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
