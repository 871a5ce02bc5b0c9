import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Icon, Theme } from '@/theme';
import { layout, PopupCard, Text, TextBolder } from '@/widgets';
import { useInvitation } from '@/widgets/students/useInvitation';
import type { StudentItem } from './api';
import { StudentDeclinedDialog } from './StudentDeclinedDialog';
import type { DialogKind } from './useStudentList';

type Props = {
  kind: DialogKind;
  student: StudentItem;
  remind: (student: StudentItem) => void;
  isReminding: boolean;
  onClose: () => void;
};

/** Explains the mark that was pressed on a student's card. */
export function StudentDialog(props: Props) {
  const { kind, student, onClose } = props;
  if (kind === 'reminder') return <ReminderDialog {...props} />;
  if (kind === 'verification') return <VerificationDialog {...props} />;
  return <StudentDeclinedDialog enquiryId={student.enquiryId ?? ''} showDeclineDialogue={onClose} />;
}

function ReminderDialog({ student, remind, isReminding, onClose }: Props) {
  const button = { label: 'Send SMS Reminder', onPress: () => remind(student), isSubmitting: isReminding };
  return (
    <PopupCard
      visible
      closeIcon
      title="Waiting for Student's Confirmation"
      buttons={student.isToShowSmsReminder ? [button] : []}
      footer={student.reminderStatus ? <SentLine>{student.reminderStatus}</SentLine> : null}
      onClose={onClose}
    >
      <Text variant="body" tone="muted" style={layout.centred}>
        We are yet to receive a confirmation from the student about selecting you as a Tutor.
      </Text>
    </PopupCard>
  );
}

function VerificationDialog({ student, onClose }: Props) {
  const invitation = useInvitation(student.attendeeId);
  const [isSent, setSent] = useState(false);
  const [resend, isSubmitting] = useSubmitOnce(async () => setSent(await invitation.resend()));
  return (
    <PopupCard
      visible
      closeIcon
      title="Invitation Pending"
      buttons={isSent ? [] : [{ label: 'Resend Invitation', outlined: true, onPress: resend, isSubmitting }]}
      footer={isSent ? <SentLine>Invitation Sent</SentLine> : null}
      onClose={onClose}
    >
      <Text variant="body" tone="muted" style={layout.centred}>
        Student has not joined the course yet. By joining your course, Student will get access to class
        recordings as well as course content shared by you.
      </Text>
    </PopupCard>
  );
}

function SentLine({ children }: { children: string }) {
  return (
    <View style={[layout.row, styles.sent]}>
      <Icon name="check-circle-filled" size={20} color={Theme.POSITIVE_COLOR} />
      <TextBolder role="status" variant="body" tone="muted">
        {children}
      </TextBolder>
    </View>
  );
}

const styles = StyleSheet.create({ sent: { minHeight: 44, justifyContent: 'center' } });
