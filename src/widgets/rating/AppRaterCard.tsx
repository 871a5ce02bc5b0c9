import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { askForStoreReview } from '@/platform/outside/storeUpdate';
import { useTimers } from '@/services/clock';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { inBackground } from '@/services/log';
import { accepted, errorMarkup } from '@/services/network/readReply';
import { AppIcon, Pictures, Theme } from '@/theme';
import { ButtonInMiddle } from '../buttons/buttons';
import { IconButton } from '../buttons/IconButton';
import { Touchable } from '../buttons/Touchable';
import { InputWithErrorBlock } from '../inputs/inputs';
import { passesValidation } from '../inputs/inputValidations';
import { Spinner } from '../status/Spinner';
import { Text, TextBold, TextBolder } from '../text/Text';
import { declineToRate, type ReactionReply, sendProductFeedback, sendReaction } from './api';

export type AppRaterCardProps = {
  /** Closes the card. With `later`, the host has the server ask again some day. */
  toggleShowAppRaterModal: (later: boolean, forOneDay?: boolean) => void;
  fireUpTheEvent: (name: string, value: number) => void;
};

const FACES = [
  { reaction: 'bad', caption: 'Bad', picture: Pictures.face_bad, event: 'Sad_Icon_Clicked' },
  { reaction: 'ok', caption: 'Ok', picture: Pictures.face_ok, event: 'Okay_Icon_Clicked' },
  { reaction: 'good', caption: 'Good', picture: Pictures.face_good, event: 'Smile_Icon_Clicked' },
] as const;

const DOUBLE_TAP_TIME = 400;

type Face = (typeof FACES)[number];

/** Asks how the app is going. "Good" leads to the store's review; the other faces ask what is wrong. */
export function AppRaterCard({ toggleShowAppRaterModal, fireUpTheEvent }: AppRaterCardProps) {
  const [view, setView] = useState<'faces' | 'feedback' | 'thanks'>('faces');
  const [issue, setIssue] = useState('');
  const [error, setError] = useState('');
  // "Submit" and "Cancel" appear under the finger that pressed a face, and must not take its second tap.
  const [takesTaps, setTakesTaps] = useState(false);
  const timers = useTimers();
  const recordId = useRef<ReactionReply['id']>(undefined);
  // Both halves of a double tap can come before the next draw.
  const done = useRef({ rating: false, closing: false }).current;

  const close = (...args: Parameters<typeof toggleShowAppRaterModal>) => {
    if (done.closing) return false;
    done.closing = true;
    toggleShowAppRaterModal(...args);
    return true;
  };
  const decline = () => close(false) && inBackground(declineToRate());

  const rate = ({ reaction, event }: Face) => {
    if (done.rating) return;
    done.rating = true;
    fireUpTheEvent(event, 1);
    inBackground(sendReaction(reaction).then(({ id }) => (recordId.current = id)));
    timers.after(DOUBLE_TAP_TIME, () => setTakesTaps(true));
    if (reaction !== 'good') setView('feedback');
    else if (close(true, false)) inBackground(askForStoreReview());
  };

  const [send, isSending] = useSubmitOnce(async () => {
    const reply = await sendProductFeedback(issue, recordId.current);
    if (!accepted(reply)) return setError(errorMarkup({ message: reply.message }));
    setView('thanks');
    // What the provider wrote is for our server only.
    fireUpTheEvent('Submit_Feedback', issue.length);
  });
  const submit = () => {
    const isValid = passesValidation('notEmpty', issue);
    setError(isValid ? '' : 'Please enter your feedback');
    if (isValid) send();
  };

  if (isSending) return <Spinner size={36} style={styles.spinner} />;
  if (view === 'faces') return <Faces onRate={rate} onClose={decline} />;
  if (view === 'thanks') {
    return (
      <View style={[styles.card, styles.centred]}>
        <Title>Thanks for your feedback!</Title>
        <AppIcon name="verified" size={40} color={Theme.POSITIVE_COLOR} />
        <ButtonInMiddle onPress={() => close(false)}>OK</ButtonInMiddle>
      </View>
    );
  }
  return (
    <View style={styles.card}>
      <Title>How can we improve?</Title>
      <InputWithErrorBlock
        multiline
        aria-label="Your feedback"
        placeholder="Suggest us what went wrong  and we'll work on it"
        value={issue}
        onChangeText={setIssue}
        isValid={error === ''}
        errorMessage={error}
      />
      <View style={[styles.centred, !takesTaps && styles.untouchable]}>
        <ButtonInMiddle onPress={submit}>Submit</ButtonInMiddle>
        <Touchable onPress={decline} style={styles.cancel}>
          <TextBold variant="body" tone="muted">
            Cancel
          </TextBold>
        </Touchable>
      </View>
    </View>
  );
}

function Faces({ onRate, onClose }: { onRate: (face: Face) => void; onClose: () => void }) {
  return (
    <View style={[styles.card, styles.belowCross]}>
      <Title>How has been your experience with us?</Title>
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
      <IconButton
        icon="close"
        label="Close"
        size={Theme.FONT_SIZE_LARGE}
        onPress={onClose}
        style={styles.cross}
      />
    </View>
  );
}

function Title({ children }: { children: string }) {
  return (
    <TextBolder role="heading" variant="subtitle" style={styles.title}>
      {children}
    </TextBolder>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: Theme.SPACE_XLARGE,
    margin: Theme.SPACE_SMALL,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: 20,
    borderRadius: 10,
    backgroundColor: Theme.WHITE_COLOR,
  },
  belowCross: { paddingTop: 40 },
  centred: { alignItems: 'center' },
  untouchable: { pointerEvents: 'none' },
  title: { textAlign: 'center' },
  cross: { position: 'absolute', top: 0, right: 0 },
  faces: { flexDirection: 'row', justifyContent: 'center', gap: 40 },
  face: { alignItems: 'center', gap: 6 },
  picture: { width: 45, height: 45 },
  cancel: { minWidth: 100, minHeight: 44, marginTop: 9, alignItems: 'center', justifyContent: 'center' },
  spinner: { alignSelf: 'center', width: 100, height: 100, marginVertical: 60 },
});
