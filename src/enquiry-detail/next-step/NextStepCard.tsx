import { StyleSheet } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { Fonts } from '@/theme';
import { BulletList, Button, SectionCard } from '@/widgets';
import { BottomActionBar, BuyCoinsBar } from '../footer/footers';
import type { EnquiryRecords } from '../records/useEnquiry';
import {
  AutoAppliedBlock,
  BuyCoinsBlock,
  ClosedEnquiryBlock,
  CONTACT_THIS_STUDENT,
  ContactBlock,
  HiredBlock,
  StartedClassesBlock,
  VerifyEmailBlock,
  VerifyIdBlock,
} from './blocks';
import { type NextStep, nextStepOf } from './nextStep';
import { NextStepFrame, StepColumn, StepText, type WaysOut } from './stepParts';

export type StepActions = WaysOut & {
  onContact: () => void;
  /** "Contact" asks for no message first. */
  spendsCoins: boolean;
  onContactLater: () => void;
  onHaveCalled: () => void;
  isContacting: boolean;
};

type Props = { enquiry: EnquiryRecords; actions: StepActions };

const TITLES: Partial<Record<NextStep, string>> = {
  verifyEmail: CONTACT_THIS_STUDENT,
  buyCoins: CONTACT_THIS_STUDENT,
  verifyId: CONTACT_THIS_STUDENT,
  contact: CONTACT_THIS_STUDENT,
  hired: 'Start Teaching',
};

/** The one thing to do next with an enquiry that is not yet answered. */
export function NextStepCard({ enquiry, actions: { onHaveCalled, ...actions } }: Props) {
  const step = nextStepOf(enquiry);
  if (!step) return null;
  const { header, detail } = enquiry;
  const block = {
    verifyEmail: <VerifyEmailBlock />,
    buyCoins: <BuyCoinsBlock />,
    verifyId: <VerifyIdBlock {...actions} />,
    contact: <ContactBlock detail={detail} {...actions} />,
    hired: <HiredBlock header={header} />,
    upgrade: <UpgradeBlock title={detail.buttonMessage} />,
    closed: <ClosedEnquiryBlock offersCoins={header.coinBalance === 0} />,
    autoApplied: <AutoAppliedBlock {...actions} onContact={onHaveCalled} />,
    startedClasses: <StartedClassesBlock />,
  }[step];
  const title = TITLES[step];
  return <SectionCard>{title ? <NextStepFrame title={title}>{block}</NextStepFrame> : block}</SectionCard>;
}

/** The same step as one button, for the bottom of a scrolled page. */
export function NextStepBar({ enquiry, actions: { onContact, spendsCoins, isContacting } }: Props) {
  const upgrade = useUpgrade();
  const step = nextStepOf(enquiry);
  if (enquiry.detail.buttonType === 'UPGRADE') return <BottomActionBar label="Upgrade" onPress={upgrade} />;
  if (step === 'buyCoins') return <BuyCoinsBar />;
  if (step !== 'contact') return null;
  return (
    <BottomActionBar
      spendsCoins={spendsCoins}
      label="Contact"
      onPress={onContact}
      isSubmitting={isContacting}
    />
  );
}

const PLAN_BENEFITS = [
  "Get instant access to Student's phone number.",
  'Get email and SMS alerts for new student enquiries.',
  'Various plans available based on your budget and requirement.',
];

function UpgradeBlock({ title }: { title?: string }) {
  const upgrade = useUpgrade();
  return (
    <StepColumn>
      {title ? (
        <StepText variant="subtitle" style={styles.title}>
          {title}
        </StepText>
      ) : null}
      <BulletList lines={PLAN_BENEFITS} />
      <Button onPress={upgrade}>Upgrade</Button>
    </StepColumn>
  );
}

/** Institutes buy their plans on the web site. */
function useUpgrade() {
  const { isCompany } = useAccount();
  return () =>
    isCompany ? openUrl('/provider/upgradeComp') : navigate('UpgradePlanPage', { planType: 'UPGRADE' });
}

const styles = StyleSheet.create({
  title: { fontFamily: Fonts.medium },
});
