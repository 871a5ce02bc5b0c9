import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { NavigationService } from '@/services/navigation/NavigationService';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { goToStep } from '@/services/navigation/steps';
import { doneUnlessRefused } from '@/services/network/changes';
import { Refusal, tellFailure } from '@/services/network/RequestError';
import { Theme } from '@/theme';
import { ErrorLine, IconButton, LinkText, LogOutLink, layout, MultiLineInput } from '@/widgets';
import { sendSkipReason } from '../shared/api';
import { type SkipReason, SkipReasons, SkipSurveyFrame } from '../shared/SkipSurveyFrame';

const REASONS = [
  { code: 'WANT_TO_TALK', label: 'I want to talk to someone to understand Premium Membership benefits' },
  { code: 'OTHER_PAYMENT', label: 'I want other Payment options' },
  { code: 'MEMEBERSHIP_EXPENSIVE', label: 'Not enough information' },
  { code: 'NOT_LISTED', label: 'My reason is not listed' },
  { code: 'NOT_INTRESTED', label: 'I am not interested anymore' },
];

/** Leaves sign-up's payment step without a payment: `link` is for the header, `dialog` for the page. */
export function useSkipping() {
  const [isSkipping, setSkipping] = useState(false);
  /** A reason was chosen, whether or not it has reached the server: nobody is held back for another. */
  const [hasToldWhy, setToldWhy] = useState(false);
  const link = useMemo(
    () => (
      <>
        <LinkText onPress={() => setSkipping(true)} style={styles.skip}>
          Skip
        </LinkText>
        <LogOutLink />
      </>
    ),
    [],
  );

  async function onSent(nextStep: string | undefined) {
    if (nextStep) await goToStep(nextStep, { replace: true });
    // An enquiry may have led here, with no way back. The loading screen finds out what is due.
    else if (!NavigationService.isHomeOpen()) NavigationService.openAlone('AuthLoadingScreen');
    setSkipping(false);
  }

  return {
    skip: () => setSkipping(true),
    hasToldWhy,
    link,
    dialog: isSkipping ? (
      <SkipPaymentDialog onClose={() => setSkipping(false)} onTold={() => setToldWhy(true)} onSent={onSent} />
    ) : null,
  };
}

type Props = {
  onClose: () => void;
  onTold: () => void;
  onSent: (nextStep: string | undefined) => Promise<void>;
};

/** Mounted for each opening, so that it starts afresh. */
function SkipPaymentDialog({ onClose, onTold, onSent }: Props) {
  const [view, setView] = useState<'benefits' | 'reasons' | 'description'>('benefits');
  const [chosen, setChosen] = useState<SkipReason>();
  const [description, setDescription] = useState('');
  const [isValid, setValid] = useState(true);
  const isInFront = useIsInFront();

  const [saveUserSelection, isSubmitting] = useSubmitOnce(
    async ({ code, label }: SkipReason) => {
      onTold();
      const reasonText = code === 'NOT_LISTED' ? description : label;
      const reply = doneUnlessRefused(
        await sendSkipReason({ skipReason: code, reasonText, pageType: 'UPGRADE_PAGE' }),
      );
      if (isInFront()) await onSent(reply.nextStep);
    },
    (error) => {
      tellFailure(error);
      if (!(error instanceof Refusal)) setView('benefits');
    },
  );

  function choose(reason: SkipReason) {
    if (isSubmitting) return;
    setChosen(reason);
    if (reason.code === 'NOT_LISTED') setView('description');
    else saveUserSelection(reason);
  }

  function submit() {
    if (view === 'description' && description.trim() === '') setValid(false);
    else if (chosen) saveUserSelection(chosen);
  }

  return (
    <SkipSurveyFrame
      visible
      appeal={{
        title: 'Premium account gives you lots of benefits',
        text: 'Please make a payment to upgrade to premium.',
        keepLabel: 'Continue with Payment',
        declineLabel: "I Don't Need Premium Account",
      }}
      onKeep={onClose}
      onDecline={() => setView('reasons')}
      isAskingWhy={view !== 'benefits'}
      question="Please let us know your concern with Premium Membership"
      submit={{ label: 'SUBMIT', onPress: submit, isSubmitting, disabled: !chosen }}
      onClose={onClose}
      closeOnBackdrop={description === ''}
    >
      {view === 'description' ? (
        <>
          <IconButton
            icon="arrow-left"
            label="Back to the reasons"
            onPress={() => setView('reasons')}
            style={layout.atStart}
          />
          <MultiLineInput
            placeholder="Describe the problem"
            value={description}
            onChangeText={setDescription}
            autoCapitalize="none"
          />
          {isValid ? null : <ErrorLine message="Please describe your reason in brief" />}
        </>
      ) : (
        <SkipReasons reasons={REASONS} chosenCode={chosen?.code} onChoose={choose} />
      )}
    </SkipSurveyFrame>
  );
}

const styles = StyleSheet.create({ skip: { paddingHorizontal: Theme.SPACE_LARGE } });
