import { TUTOR_TYPE } from '@/services/account/constants';
import { RequestError } from '@/services/network/RequestError';
import { loadPartnershipTerms } from '../api';

const FEE_OF_MIGRATED_ACCOUNTS = 26;
const RULES_APPLY = 'The following Important Rules apply once you are a Brivolo Partner.';

/** Rejects without a fee: nobody can agree to terms that do not name one. */
export async function loadTermsToAgree() {
  const { data, v1tov2Migrated = false } = await loadPartnershipTerms();
  const percentage = v1tov2Migrated ? FEE_OF_MIGRATED_ACCOUNTS : data;
  if (percentage === undefined) throw new RequestError('unusable', 'The reply names no fee');
  return { percentage, v1tov2Migrated };
}

type Applicant = { v1tov2Migrated: boolean; fromDashboard?: boolean; tutorType?: string };

export function greetingOf({ v1tov2Migrated, fromDashboard, tutorType }: Applicant) {
  if (v1tov2Migrated) {
    return {
      title: 'Welcome to the all new Tutor partnership account!',
      text: 'We have activated a Free Trial for you for 1 Month and added 800 Brivolo coins to your account. The following rules apply to you as a Brivolo partner.',
    };
  }
  if (fromDashboard) return { title: 'Migrate your account to Brivolo Partnership', text: RULES_APPLY };
  const hasPaid = tutorType === TUTOR_TYPE.NEW_TUTOR;
  return { title: hasPaid ? 'We have received your payment' : 'Become a Brivolo Partner', text: RULES_APPLY };
}
