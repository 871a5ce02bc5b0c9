import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { isIos } from '@/platform/device';
import { askForStoreReview } from '@/platform/outside/storeUpdate';
import { useSubmitOnce, useTellRefusalBy } from '@/services/hooks/useSubmitOnce';
import { inBackground } from '@/services/log';
import { AppIcon, Pictures, Theme } from '@/theme';
import {
  ButtonInMiddle,
  InputWithErrorBlock,
  PopupCard,
  passesValidation,
  Spinner,
  Text,
  TextBold,
  Touchable,
} from '@/widgets';
import { declineToRate, type ReactionReply, sendProductFeedback, sendReaction } from './api';

type AppRaterCardProps = {
  isAside?: boolean;
  /** Closes the card. With `later`, the host has the server ask again some day. */
  toggleShowAppRaterModal: (later: boolean, forOneDay?: boolean) => void;
  /** Back, or a tap beside the card. */
  onClose: () => void;
  fireUpTheEvent: (name: string, value: number) => void;
};

const FACES = [
  { reaction: 'bad', caption: 'Bad', picture: Pictures.face_bad, event: 'Sad_Icon_Clicked' },
  { reaction: 'ok', caption: 'Ok', picture: Pictures.face_ok, event: 'Okay_Icon_Clicked' },
  { reaction: 'good', caption: 'Good', picture: Pictures.face_good, event: 'Smile_Icon_Clicked' },
] as const;

type Face = (typeof FACES)[number];

/** Asks how the app is going. "Good" leads to the store's review; the other faces ask what is wrong. */
export function AppRaterCard({
  isAside,
  toggleShowAppRaterModal,
  onClose,
  fireUpTheEvent,
}: AppRaterCardProps) {
  const [view, setView] = useState<'faces' | 'feedback' | 'thanks'>('faces');
  const [issue, setIssue] = useState('');
  const [error, setError] = useState('');
  const recordId = useRef<ReactionReply['id']>(undefined);

  function decline() {
    toggleShowAppRaterModal(false);
    inBackground(declineToRate());
  }

  function rate({ reaction, event }: Face) {
    fireUpTheEvent(event, 1);
    inBackground(sendReaction(reaction).then(({ id }) => (recordId.current = id)));
    if (reaction !== 'good') return setView('feedback');
    toggleShowAppRaterModal(true, false);
    inBackground(askForStoreReview());
  }

  const [send, isSending] = useSubmitOnce(async () => {
    await sendProductFeedback(issue, recordId.current);
    setView('thanks');
    // What the provider wrote is for our server only.
    fireUpTheEvent('Submit_Feedback', issue.length);
  }, useTellRefusalBy(setError));
  const submit = () => {
    const isValid = passesValidation('notEmpty', issue);
    setError(isValid ? '' : 'Please enter your feedback');
    if (isValid) send();
  };

  const dialog = {
    visible: !isAside,
    onClose,
    label: 'Rate the app',
    placement: isIos() ? 'center' : 'bottom',
  } as const;
  if (view === 'faces') {
    return (
      <PopupCard {...dialog} title="How has been your experience with us?" onCloseIcon={decline}>
        <Faces onRate={rate} />
      </PopupCard>
    );
  }
  if (view === 'thanks') {
    return (
      <PopupCard
        {...dialog}
        title="Thanks for your feedback!"
        buttons={[{ label: 'OK', onPress: () => toggleShowAppRaterModal(false) }]}
      >
        <View style={styles.centred}>
          <AppIcon name="verified" size={40} color={Theme.POSITIVE_COLOR} />
        </View>
      </PopupCard>
    );
  }
  if (isSending) {
    return (
      <PopupCard {...dialog} closeIcon={false}>
        <Spinner size={36} style={styles.spinner} />
      </PopupCard>
    );
  }
  const answers = (
    <View style={styles.centred}>
      <ButtonInMiddle onPress={submit}>Submit</ButtonInMiddle>
      <Touchable onPress={decline} style={styles.cancel}>
        <TextBold variant="body" tone="muted">
          Cancel
        </TextBold>
      </Touchable>
    </View>
  );
  return (
    <PopupCard {...dialog} title="How can we improve?" closeIcon={false} footer={answers}>
      <InputWithErrorBlock
        multiline
        aria-label="Your feedback"
        placeholder="Suggest us what went wrong  and we'll work on it"
        value={issue}
        onChangeText={setIssue}
        isValid={error === ''}
        errorMessage={error}
      />
    </PopupCard>
  );
}

function Faces({ onRate }: { onRate: (face: Face) => void }) {
  return (
    <View style={styles.faces}>
      {FACES.map((face) => (
        <Touchable key={face.reaction} onPress={() => onRate(face)} style={styles.face}>
          <Image source={face.picture} style={styles.picture} />
          <Text variant="body" tone="muted">
            {face.caption}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center' },
  faces: { flexDirection: 'row', justifyContent: 'center', gap: 40 },
  face: { alignItems: 'center', gap: 6 },
  picture: { width: 45, height: 45 },
  cancel: { minWidth: 100, minHeight: 44, marginTop: 9, alignItems: 'center', justifyContent: 'center' },
  spinner: { alignSelf: 'center', width: 100, height: 100, marginVertical: 60 },
});
