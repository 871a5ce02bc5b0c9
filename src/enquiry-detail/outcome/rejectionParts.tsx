import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { NavigationService, navigate } from '@/services/navigation/NavigationService';
import { Pictures, Theme } from '@/theme';
import {
  Button,
  type FieldHandle,
  FormFooter,
  LabelledInput,
  LinkText,
  PersonAvatar,
  Text,
  TextBolder,
} from '@/widgets';
import { QuestionPage } from '../pages/QuestionPage';

export function RejectionForm({
  isSending,
  onReject,
}: {
  isSending: boolean;
  onReject: (message: string) => void;
}) {
  const field = useRef<FieldHandle>(null);
  const [message, setMessage] = useState('');
  const [wasTried, setTried] = useState(false);

  function reject() {
    setTried(true);
    if (message === '') field.current?.focus();
    else onReject(message);
  }

  return (
    <>
      <LabelledInput
        label="Please include a message for the student"
        isRequired
        ref={field}
        multiline
        readOnly={isSending}
        placeholder="Please mention the reason to reject this demo request."
        value={message}
        onChangeText={setMessage}
        isValid={!wasTried || message !== ''}
        errorMessage="Please enter reason"
        textInputStyle={styles.input}
      />
      <FormFooter>
        <Button onPress={reject} isSubmitting={isSending}>
          Reject this Demo
        </Button>
      </FormFooter>
    </>
  );
}

/** After an accepted demo was cancelled. */
export function SentRejection({ message }: { message: string }) {
  const { user } = useAccount();
  return (
    <View style={styles.sent}>
      <View style={styles.bubble}>
        <Text variant="body" numberOfLines={3}>
          {message}
        </Text>
      </View>
      <PersonAvatar name={user?.firstName} imageUrl={user?.memberPhotoURL} />
      <FormFooter>
        <Button onPress={NavigationService.popToTop}>Continue</Button>
      </FormFooter>
    </View>
  );
}

/** After a demo was turned down before it had been accepted. */
export function DemoRejected() {
  return (
    <QuestionPage onClose={NavigationService.popToTop}>
      <View style={styles.done}>
        <Image source={Pictures.rsz_tick1} resizeMode="contain" style={styles.tick} />
        <TextBolder role="heading" variant="headline">
          Demo Class Rejected
        </TextBolder>
        <Text variant="lead" style={styles.centred}>
          Students book demos based on the availability you have specified on your Brivolo Calendar
        </Text>
        <Text variant="body" tone="muted" style={styles.centred}>
          You can change your availability by going to the Brivolo Calendar. If you are not available to
          provide demo classes, you can even turn off your availability. Note that Brivolo Coins are deducted
          for every demo request.
        </Text>
        <LinkText onPress={() => navigate('DemoAvailability')}>Review and change your availability</LinkText>
      </View>
      <FormFooter>
        <Button onPress={NavigationService.popToTop}>Okay</Button>
      </FormFooter>
    </QuestionPage>
  );
}

const styles = StyleSheet.create({
  input: { minHeight: 104, textAlignVertical: 'top' },
  sent: { flexDirection: 'row', alignItems: 'flex-end', gap: Theme.SPACE_MEDIUM },
  bubble: { flex: 1, padding: Theme.SPACE_LARGE, borderRadius: 10, backgroundColor: Theme.OFF_WHITE_COLOR },
  done: { alignItems: 'center', gap: Theme.SPACE_LARGE },
  tick: { width: 64, height: 64 },
  centred: { textAlign: 'center' },
});
