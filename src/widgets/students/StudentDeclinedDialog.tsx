import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { postJson } from '@/services/network/ApiUtil';
import { tellFailure } from '@/services/network/RequestError';
import { refused, type ServerReply } from '@/services/network/readReply';
import { showSnackBarMessage } from '@/services/snackBar';
import { Pictures, Theme } from '@/theme';
import { Button } from '../buttons/buttons';
import { Spinner } from '../status/Spinner';
import { LinkText } from '../text/LinkText';
import { Text, TextBolder } from '../text/Text';
import { DialogTitle } from './DialogTitle';

export type StudentDeclinedDialogProps = {
  enquiryId: number | string;
  /** Closes the dialog. */
  showDeclineDialogue: () => void;
  /** Called once the request has been sent again. */
  refreshHired?: () => void;
};

/** The inside of a modal: asks a student who declined to confirm once more that they were taken on. */
export function StudentDeclinedDialog({
  enquiryId,
  showDeclineDialogue,
  refreshHired,
}: StudentDeclinedDialogProps) {
  const [success, setSuccess] = useState(false);

  // Hosts invert a flag, so closing a dialog that has gone already would open it again.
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
      const reply = await postJson<ServerReply>(ApiEndpoints.CONTACTED_YES, { enquiryId });
      if (!refused(reply, 'success')) {
        setSuccess(true);
        refreshHired?.();
      } else if ('message' in reply) showSnackBarMessage('negetive', 'Unable to make student hired');
    },
    (error) => {
      close();
      tellFailure(error);
    },
  );

  if (loading) return <Spinner size={36} style={styles.spinner} />;
  if (success) {
    return (
      <View style={[styles.box, styles.sent]}>
        <Image source={Pictures.rsz_tick1} resizeMode="contain" style={styles.tick} />
        <TextBolder role="heading" style={styles.sentText}>
          Confirmation Request Sent
        </TextBolder>
        <Button onPress={close} containerStyle={styles.okay}>
          Okay
        </Button>
      </View>
    );
  }
  return (
    <View style={styles.box}>
      <DialogTitle onClose={close}>Your request has been declined by the student</DialogTitle>
      <Text style={styles.explanation}>
        If student declined by mistake,
        <LinkText inline onPress={doMakeStudentHired}>
          Click here
        </LinkText>{' '}
        to send confirmation request again.
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: 200,
    gap: Theme.SPACE_XLARGE,
    padding: 20,
    borderRadius: 14,
    backgroundColor: Theme.WHITE_COLOR,
  },
  sent: { alignItems: 'center', justifyContent: 'center' },
  explanation: { marginVertical: 'auto' },
  tick: { width: 50, height: 50 },
  sentText: { marginBottom: 0, fontSize: Theme.FONT_SIZE_LARGE, textAlign: 'center' },
  okay: { minWidth: 100 },
  spinner: { alignSelf: 'center', width: 100, height: 100, marginVertical: 50 },
});
