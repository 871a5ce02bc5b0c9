import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatest } from '@/services/hooks/useLatest';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { tellFailure } from '@/services/network/RequestError';
import { Theme } from '@/theme';
import { ButtonInMiddle, FormPage, LinkText, MultiLineInput, Text, TextBigBolder } from '@/widgets';
import { sendReason, sendScore } from './api';
import { ScoreScale } from './ScoreScale';

const PLACEHOLDER = 'Share your feedback here';

export function NpsPage({ params }: ScreenProps<'NpsPage'>) {
  const formId = params.data?.npsFormId;
  const [score, chooseScore] = useScore((rating) => sendScore(formId, rating));
  const [reason, setReason] = useState('');
  const [lacksReason, setLacksReason] = useState(false);

  const [finish, isFinishing] = useSubmitOnce(async (skip: boolean) => {
    if (!skip && reason.trim() === '') return setLacksReason(true);
    await sendReason(formId, reason, skip);
    navigate('ThankyouFeedbackPage');
  });

  return (
    <FormPage>
      <View accessible role="heading" style={styles.question}>
        <TextBigBolder variant="title">To get students Enquiries,</TextBigBolder>
        <TextBigBolder variant="title">how likely are you to recommend</TextBigBolder>
        <TextBigBolder variant="title">Brivolo to your friends?</TextBigBolder>
      </View>
      <ScoreScale onChoose={chooseScore} />
      {score === undefined ? null : (
        <>
          <TextBigBolder role="heading" variant="title" style={styles.why}>
            Thanks! Can you tell us why you chose {score}?
          </TextBigBolder>
          <MultiLineInput
            aria-label={PLACEHOLDER}
            placeholder={PLACEHOLDER}
            numberOfLines={5}
            value={reason}
            onChangeText={setReason}
          />
          {lacksReason ? (
            <Text role="alert" variant="note" tone="error">
              Please share your feedback
            </Text>
          ) : null}
          <ButtonInMiddle isSubmitting={isFinishing} onPress={() => finish(false)}>
            Submit
          </ButtonInMiddle>
          <LinkText variant="subtitle" onPress={() => finish(true)} style={styles.skip}>
            Skip
          </LinkText>
        </>
      )}
    </FormPage>
  );
}

/** The score that the server has taken. Another may be chosen while one is on its way; the same is not sent again. */
function useScore(send: (score: number) => Promise<unknown>) {
  const [score, setScore] = useState<number>();
  const underWay = useRef<number>(undefined);
  const begin = useLatest();

  async function choose(chosen: number) {
    if (chosen === (underWay.current ?? score)) return;
    underWay.current = chosen;
    const isLatest = begin();
    await send(chosen).then(() => isLatest() && setScore(chosen), tellFailure);
    if (isLatest()) underWay.current = undefined;
  }
  return [score, choose] as const;
}

const styles = StyleSheet.create({
  question: { marginTop: Theme.SPACE_XXLARGE },
  why: { alignSelf: 'center', maxWidth: 240 },
  skip: { textAlign: 'center', color: Theme.LIGHT_TXT_COLOR },
});
