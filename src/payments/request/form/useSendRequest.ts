import { useRef } from 'react';
import { loadFeeProposal, type Payer, savePaymentDetails } from '../api';
import type { FeeProposal } from '../FeeProposal';
import { type FeeForm, requestOf } from '../feeForm';

/**
 * Sends the form. A save without an answer may have got through, so the next one looks first: what is
 * pending by then is changed, and the student is not asked twice.
 */
export function useSendRequest(payer: Payer, opened: FeeProposal) {
  const isUnsure = useRef(false);

  return async (form: FeeForm) => {
    const latest = isUnsure.current ? await loadFeeProposal(payer) : opened;
    const { showProposal, proposal, proposalData } = latest.showProposal ? latest : opened;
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
