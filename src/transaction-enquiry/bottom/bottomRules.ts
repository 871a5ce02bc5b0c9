import type { EnquiryDetail, EnquiryRecords } from '@/enquiry-detail';
import { isFreeTutor, isInContact, needsCoins, type StepFacts, type StepName } from '../next-step/nextSteps';

type FooterName = 'reviewWait' | 'idCheck' | 'pendingApproval' | 'closed';

const FOOTERS = new Map<string | undefined, FooterName>([
  ['REVIEW', 'reviewWait'],
  ['CONTACT', 'idCheck'],
  ['APPLY', 'idCheck'],
  ['ID_VERIFY', 'idCheck'],
  ['PENDING_APPROVAL', 'pendingApproval'],
  ['NEED_CLOSED', 'closed'],
]);

export function footerOf(facts: StepFacts): FooterName | undefined {
  return isFreeTutor(facts) || facts.detail.isTrialClass ? undefined : FOOTERS.get(facts.detail.buttonType);
}

/** The step that the classic bar repeats once it has scrolled out of sight. */
export function classicBarOf(facts: StepFacts, step: StepName | undefined) {
  if (isFreeTutor(facts)) return 'becomePartner';
  if (step === 'buyCoins' && !facts.header.isTrialClass) return step;
  return step === 'contact' ? step : undefined;
}

export function oneClickLinkOf({ header, detail }: EnquiryRecords) {
  // The link would ask the server for a second paid contact.
  if (isInContact(header)) return undefined;
  if (detail.buttonType === 'UPGRADE' || needsCoins(detail) || !detail.userPartOfOneClick) return undefined;
  if (detail.userActivatedOneClick === undefined) return undefined;
  return detail.userActivatedOneClick ? 'withMessage' : 'setUpOneClick';
}

export function contactButtonOf({ header }: EnquiryRecords) {
  if (header.userPartOfOneClick && header.userActivatedOneClick) return 'oneClick';
  return header.userActivatedOneClick === false ? 'contact' : undefined;
}

export function owesProfileSteps({ v2RetentionData }: EnquiryDetail) {
  return Boolean(v2RetentionData?.isV2RetentionMember) && v2RetentionData?.isV2StepsCompleted === false;
}

export const coinsText = (coins: number) => `${coins} ${coins === 1 ? 'Coin' : 'Coins'}`;
