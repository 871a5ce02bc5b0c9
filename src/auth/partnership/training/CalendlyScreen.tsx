import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useBackStep, useCloseScreen, useHeader, useIsInFront } from '@/services/navigation/screenHooks';
import { goToStep } from '@/services/navigation/steps';
import { tellNews } from '@/services/news';
import { Theme } from '@/theme';
import { Button, FormPage, LinkText, layout } from '@/widgets';
import { loadPartnershipTerms, skipTraining } from '../api';
import { PartnershipExplainer } from '../PartnershipExplainer';
import { TRAINEE_POINTS } from '../points';
import { TrainingBookingView } from './TrainingBookingView';

/** Explains the partnership and books its live training, in onboarding and afterwards. */
export function CalendlyScreen({ params }: ScreenProps<'CalendlyScreen'>) {
  const { profileStatus, isInternationalTutor } = useAccount();
  const { data: terms } = useLoaded(loadPartnershipTerms);
  const [showCalendly, setShowCalendly] = useState(params.showCalendly === true);
  const close = useCloseScreen();
  const isInFront = useIsInFront();
  useHeader({ title: 'Register for training' });
  const backToExplainer = () => setShowCalendly(false);
  useBackStep(backToExplainer);

  const [putOff, isPuttingOff] = useSubmitOnce(async () => {
    const nextStep = terms?.v1tov2Migrated ? (await skipTraining()).nextStep : 'DASHBOARD';
    if (isInFront()) await goToStep(nextStep);
  });

  const [goHome] = useSubmitOnce(() => goToStep('DASHBOARD'));

  function bookingDone() {
    tellNews();
    const isOnboarding = params.isFromOnboardingFlow || profileStatus === 'ENROLLMENT';
    // As a session's first screen it has nothing to go back to.
    if (isOnboarding || !NavigationService.isHomeOpen()) return goHome();
    params.updateStateOnBack?.();
    close();
  }

  if (showCalendly) {
    return <TrainingBookingView bookingDone={bookingDone} onGiveUp={backToExplainer} />;
  }
  return (
    <FormPage>
      <PartnershipExplainer
        video="howBrivoloWorks/What is Brivolo Partnership new end.mp4"
        points={TRAINEE_POINTS}
        showsEarnings={!isInternationalTutor}
        closingLine="To learn more about Brivolo Tutor Partnership."
      />
      <View style={styles.choices}>
        <Button onPress={() => setShowCalendly(true)}>Book a Live Training Session</Button>
        <LinkText disabled={isPuttingOff} onPress={putOff} style={layout.centred}>
          I will do this later
        </LinkText>
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({ choices: { gap: Theme.SPACE_MEDIUM } });
