import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { openUrl } from '@/services/links/InAppBrowser';
import type { ScreenProps } from '@/services/navigation/routes';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { goToStep } from '@/services/navigation/steps';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { settings } from '@/services/settings';
import { ArticleLink, CheckBox, FormPage, LinkText, layout, Text } from '@/widgets';
import { NumberedPoints } from '@/widgets/partnership/explainerParts';
import { ConsentButton } from '../../onboarding/ConsentButton';
import { StepTitle } from '../../onboarding/StepTitle';
import { loadExistingMembership, migrateToPartnership } from '../api';
import { partnerRules } from '../points';
import { ApplicationFrame } from './ApplicationFrame';
import { greetingOf, loadTermsToAgree } from './consent';
import { ExistingMembership } from './ExistingMembership';

export function BecomePartner({ params: { fromDashboard } }: ScreenProps<'BecomePartner'>) {
  const { tutorType, adminMemberId } = useAccount();
  const terms = useLoaded(loadTermsToAgree);
  const { data: membership } = useLoaded(loadExistingMembership);
  const [agreeTerms, setAgreeTerms] = useState(false);
  const [agreeMigration, setAgreeMigration] = useState(false);
  const isInFront = useIsInFront();
  const [becomeTutorPartner, isSubmitting] = useSubmitOnce(async () => {
    const { nextStep } = await migrateToPartnership();
    if (isInFront()) await goToStep(nextStep);
  });

  if (!terms.data) return <ApplicationFrame loaded={terms} />;
  const { percentage, v1tov2Migrated } = terms.data;
  const greeting = greetingOf({ v1tov2Migrated, fromDashboard, tutorType });
  const isMigration = v1tov2Migrated || fromDashboard === true;
  // Only the provider can agree, never an administrator in their name.
  const isAdminLoggedin = Boolean(adminMemberId);

  return (
    <FormPage>
      <StepTitle>{greeting.title}</StepTitle>
      <Text variant="body" tone="muted" style={layout.centred}>
        {greeting.text}
      </Text>
      <NumberedPoints points={partnerRules(percentage)} />
      {v1tov2Migrated ? <ExistingMembership {...membership} /> : null}
      <TermsBox checked={agreeTerms} onPress={setAgreeTerms} />
      {isMigration ? (
        <CheckBox checked={agreeMigration} onPress={setAgreeMigration} containerStyle={styles.box}>
          I understand that once my account is a Partner account, it can not be migrated back to the earlier
          subscription based account.
        </CheckBox>
      ) : null}
      <ConsentButton
        label="Become A Brivolo Partner"
        isActive={agreeTerms && (agreeMigration || !isMigration) && !isAdminLoggedin}
        isSubmitting={isSubmitting}
        onPress={becomeTutorPartner}
      />
      <Text variant="caption" tone="faint" style={layout.centred}>
        If you have any questions, please contact{' '}
        <LinkText inline onPress={() => void openUrl('/general/helpCenter')}>
          Customer Support
        </LinkText>
      </Text>
    </FormPage>
  );
}

function TermsBox(box: { checked: boolean; onPress: (checked: boolean) => void }) {
  return (
    <CheckBox {...box} containerStyle={styles.box}>
      I understand and agree to the <ArticleLink url={ApiEndpoints.TERMS_LINK}>Terms of Use</ArticleLink> and{' '}
      <ArticleLink url={settings.BRIVOLO_ASSURED_GUIDELINES}>Code of conduct</ArticleLink> of the Brivolo
      Partnership.
    </CheckBox>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'flex-start', paddingVertical: 0 } });
