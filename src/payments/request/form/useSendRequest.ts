import { useRef } from 'react';
import { tellNews } from '@/services/news';
import { loadFeeProposal, type Payer, savePaymentDetails } from '../api';
import type { FeeProposal } from '../FeeProposal';
import { type FeeForm, requestOf } from '../feeForm';

const ASKED_MEANWHILE =
  'A payment request to this student is there already. Press again to change it to this one.';

/**
 * Sends the form, after a look at what is pending by now: that is changed, so the student is not asked twice. It may be
 * this form's own, from a save without an answer. Of any other the provider is told first.
 */
export function useSendRequest(payer: Payer, opened: FeeProposal) {
  const known = useRef(opened);
  const isUnsure = useRef(false);

  return async (form: FeeForm) => {
    const latest = await loadFeeProposal(payer);
    const isNews = latest.showProposal && termsOf(latest) !== termsOf(known.current);
    if (latest.showProposal) known.current = latest;
    if (isNews && !isUnsure.current) {
      tellNews();
      return { isDone: false, refusal: ASKED_MEANWHILE, confirmation: {} };
    }
    const { showProposal, proposal, proposalData } = known.current;
    isUnsure.current = true;
    const sent = await savePaymentDetails(
      payer,
      requestOf(form, proposalData),
      showProposal ? proposal : undefined,
    );
    isUnsure.current = false;
    return sent;
  };
}

const termsOf = ({ proposal, proposalData: request = {} }: FeeProposal) =>
  JSON.stringify([proposal, request.totalNetFee, request.duration, request.instalmentlist]);
