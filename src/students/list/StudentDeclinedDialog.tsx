import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { tellRefusal } from '@/services/network/outcome';
import { tellFailure } from '@/services/network/RequestError';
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
      const { isDone, refusal } = await markHired(enquiryId);
      setSuccess(isDone);
      if (refusal) tellRefusal({ refusal: 'Unable to make student hired' });
    },
    (error) => {
      close();
      tellFailure(error);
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
