import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { tellRefusalAs } from '@/services/network/changes';
import { Refusal } from '@/services/network/RequestError';
import { Pictures } from '@/theme';
import { LinkText, PopupCard, Spinner, Text } from '@/widgets';
import { markHired } from '@/widgets/students/api';

type StudentDeclinedDialogProps = {
  enquiryId: number | string;
  /** Closes the dialog. */
  showDeclineDialogue: () => void;
};

/** Asks a student who declined to confirm once more that they were taken on. */
export function StudentDeclinedDialog({ enquiryId, showDeclineDialogue }: StudentDeclinedDialogProps) {
  const [success, setSuccess] = useState(false);

  // A failure that comes late must not close the dialog that was opened since.
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const close = () => {
    if (isOpen.current) showDeclineDialogue();
  };

  const [doMakeStudentHired, loading] = useSubmitOnce(
    async () => {
      await markHired(enquiryId);
      setSuccess(true);
    },
    (error) => {
      if (!(error instanceof Refusal)) close();
      tellRefusalAs('Unable to make student hired')(error);
    },
  );

  const dialog = { visible: true, onClose: close };
  if (success) {
    return (
      <PopupCard {...dialog} title="Confirmation Request Sent" buttons={[{ label: 'Okay', onPress: close }]}>
        <Image source={Pictures.rsz_tick1} resizeMode="contain" style={styles.tick} />
      </PopupCard>
    );
  }
  return (
    <PopupCard {...dialog} title="Your request has been declined by the student">
      {loading ? (
        <Spinner size={36} style={styles.spinner} />
      ) : (
        <Text>
          If student declined by mistake,{' '}
          <LinkText inline onPress={doMakeStudentHired}>
            Click here
          </LinkText>{' '}
          to send confirmation request again.
        </Text>
      )}
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  tick: { alignSelf: 'center', width: 50, height: 50 },
  spinner: { minHeight: 48 },
});
