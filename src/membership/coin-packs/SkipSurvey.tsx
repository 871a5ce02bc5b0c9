import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { NavigationService } from '@/services/navigation/NavigationService';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { MultiLineInput } from '@/widgets';
import { sendSkipReason } from '../shared/api';
import { SkipReasons, SkipSurveyFrame } from '../shared/SkipSurveyFrame';
import type { Offer } from './offerRules';

type Survey = ReturnType<typeof useSkipSurvey>;

/** While the server asks for it, the survey stands before leaving the page and before the free plan. */
export function useSkipSurvey(offer: Offer) {
  const [isOver, setOver] = useState(false);
  const isDue = offer.showSkipReasonPopup === true && !isOver;
  // What it holds up goes with it when it closes, so a later Back can never take the free plan.
  const [opened, setOpened] = useState<{ takeFreePlan?: () => void }>();
  const closePage = useCloseScreen();
  const close = () => setOpened(undefined);

  return {
    isDue,
    isOpen: opened !== undefined,
    close,
    beforeFreePlan: (takeFreePlan: () => void) => (isDue ? setOpened({ takeFreePlan }) : takeFreePlan()),
    /** False where there is no page to go back to. */
    beforeLeaving() {
      const hasPageBelow = NavigationService.openScreens().length > 1;
      if (isDue) setOpened({});
      else closePage();
      return isDue || hasPageBelow;
    },
    keepPaying() {
      if (opened?.takeFreePlan) setOver(true);
      close();
    },
    /** A reason was given, whether or not it reaches the server: nobody is held back for another. */
    noteReason: () => setOver(true),
    goOn() {
      if (!opened) return;
      close();
      (opened.takeFreePlan ?? closePage)();
    },
  };
}

const PARTNERSHIP = { subject: 'Tutor Partnership', helps: 'helps', toUnderstand: 'Tutor Partnership' };
const COINS = { subject: 'Brivolo Coins', helps: 'help', toUnderstand: 'Brivolo Coins benefits' };

export function SkipSurvey({ offer, survey }: { offer: Offer; survey: Survey }) {
  const [isAskingWhy, setAskingWhy] = useState(false);
  const [skipReason, setSkipReason] = useState('');
  const [reasonText, setReasonText] = useState('');
  const { subject, helps, toUnderstand } = offer.view === 'partnership' ? PARTNERSHIP : COINS;
  // The survey may have been closed by the time the reply comes.
  const goOn = useStableCallback(survey.goOn);

  const [submitDetails, isSubmitting] = useSubmitOnce(async () => {
    survey.noteReason();
    await sendSkipReason({ skipReason, pageType: offer.skipPageStr, reasonText });
    goOn();
  });

  function close() {
    survey.close();
    setAskingWhy(false);
  }

  return (
    <SkipSurveyFrame
      visible={survey.isOpen}
      appeal={{
        title: `${subject} ${helps} you find Students`,
        text: 'You need to make this initial investment to start your tutoring career',
        keepLabel: 'Continue with the Payment',
        declineLabel: `I don't need ${subject}`,
      }}
      onKeep={survey.keepPaying}
      onDecline={() => setAskingWhy(true)}
      isAskingWhy={isAskingWhy}
      question={`Please let us know the reason for not buying ${subject}`}
      submit={{ label: 'Submit', onPress: submitDetails, isSubmitting, disabled: !skipReason }}
      onClose={close}
      closeIcon
      closeOnBackdrop={false}
    >
      <SkipReasons
        reasons={[
          { code: 'WANT_TO_TALK', label: `I want to talk to someone to understand ${toUnderstand}` },
          { code: 'OTHER_PAYMENT', label: 'I want other Payment options' },
          { code: 'BRIVOLO_COINS_EXPENSIVE', label: `I find ${subject} too expensive` },
          { code: 'NOT_INTRESTED', label: 'I am not interested anymore' },
          { code: 'NOT_LISTED', label: 'My reason is not listed' },
        ]}
        chosenCode={skipReason}
        onChoose={({ code }) => setSkipReason(code)}
      />
      {skipReason === 'NOT_LISTED' ? (
        <MultiLineInput
          placeholder="Tell us the reason..."
          value={reasonText}
          onChangeText={setReasonText}
          autoCapitalize="none"
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          clearButtonMode="while-editing"
          textInputStyle={styles.reason}
        />
      ) : null}
    </SkipSurveyFrame>
  );
}

const styles = StyleSheet.create({
  reason: { minHeight: 60 },
});
