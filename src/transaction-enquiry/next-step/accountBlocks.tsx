import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { StepText } from '@/enquiry-detail';
import { APPLY_FOR_PARTNERSHIP } from '@/services/account/constants';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { goToStep } from '@/services/navigation/steps';
import { Icon, Theme } from '@/theme';
import { BulletList, Button, TextBolder } from '@/widgets';
import { loadProfileStep } from '../api';
import type { StepProps } from './stepProps';

// What the provider's own account still lacks before any student can be contacted.

export const openPartnershipPlans = () => navigate('BuyMoreCoinsPage');

const MESSAGE_AND_CALL = 'Send a Message and Call this Student.';
const COLLECT_FEES = 'Collect Class Fees and start Teaching!';

export function BuildProfile() {
  const isInFront = useIsInFront();
  const [goToCreateProfile, isSubmitting] = useSubmitOnce(async () => {
    const { nextStep } = await loadProfileStep();
    if (isInFront()) await goToStep(nextStep);
  });
  return (
    <Offer title="Create your Profile to contact">
      <BulletList mark="check" lines={[MESSAGE_AND_CALL, 'Conduct a Demo Class.', COLLECT_FEES]} />
      <Button onPress={goToCreateProfile} isSubmitting={isSubmitting}>
        Create your Profile
      </Button>
    </Offer>
  );
}

export function BecomePartner({ detail }: StepProps) {
  return (
    <Offer title="Become a Tutor Partner to Contact">
      <BulletList
        lines={[
          'Message or Call the Student to discuss requirements.',
          'Conduct a Demo Class to show your teaching style.',
          detail.shortOnboardTestForApp
            ? 'Earn upto ₹ 80,000 per month.*'
            : 'Collect Payment and start Teaching!',
        ]}
      />
      <Button onPress={openPartnershipPlans}>{APPLY_FOR_PARTNERSHIP}</Button>
    </Offer>
  );
}

export function Upgrade() {
  return (
    <Offer title="Upgrade to Premium Membership to Contact">
      <BulletList mark="check" lines={[MESSAGE_AND_CALL, 'Conduct a Demo Class', COLLECT_FEES]} />
      <Button onPress={() => navigate('UpgradePlanPage', { planType: 'UPGRADE' })}>Upgrade</Button>
    </Offer>
  );
}

export function AddInformation({ header, detail: { buttonMessage, buttonUrl } }: StepProps) {
  return (
    <View style={styles.box}>
      <Icon name="error" size={32} color={Theme.NEGETIVE_COLOR} style={styles.centred} />
      <StepText>
        You have not yet filled out all the required information for {header.categoryName ?? 'this category'}
      </StepText>
      {buttonMessage && buttonUrl ? (
        <Button onPress={() => openUrl(buttonUrl)}>{buttonMessage}</Button>
      ) : null}
    </View>
  );
}

export function BookTraining() {
  const book = () => navigate('CalendlyScreen', { showCalendly: true });
  return (
    <>
      <StepText style={styles.urgent}>
        You need to complete Brivolo Live Training session before you can contact this Student.
      </StepText>
      <Button onPress={book}>Book a Live Training Session</Button>
    </>
  );
}

export function AttendTraining({ header }: StepProps) {
  return (
    <>
      <StepText style={styles.urgent}>
        You can contact this Student once you have attended the Training Session which is booked on{' '}
        {header.trainingTimings}
      </StepText>
      <StepText style={styles.quiet}>
        The link to join the Training has been sent to your registered email.
      </StepText>
    </>
  );
}

function Offer({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.box}>
      <TextBolder role="heading" variant="subtitle">
        {title}
      </TextBolder>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: Theme.SPACE_LARGE,
    padding: Theme.SPACE_XLARGE,
    borderRadius: 12,
    backgroundColor: Theme.BLUE_BACKGROUND,
  },
  centred: { alignSelf: 'center' },
  urgent: { color: Theme.ERROR_TEXT_COLOR },
  quiet: { color: Theme.TEXT_LIGHT_COLOR },
});
