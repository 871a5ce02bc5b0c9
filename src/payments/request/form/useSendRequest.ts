import { useState } from 'react';
import { Known } from '@/services/network/Known';
import { tellRefusal } from '@/services/network/outcome';
import { tellNews } from '@/services/news';
import { loadFeeProposal, type Payer, savePaymentDetails } from '../api';
import type { FeeProposal } from '../FeeProposal';
import { type FeeForm, firstForm, requestOf, termsOf } from '../feeForm';

const ASKED_MEANWHILE =
  'A payment request to this student is there already. Press again to change it to this one.';
const PAID = 'The student has paid meanwhile. No request was sent.';
/** The server does not tell which, once a student has paid before. */
const ENDED = 'This request was paid or cancelled meanwhile. No request was sent.';

/**
 * Sends the form, after a look at what is pending by now: that is changed, so the student is not asked twice. It may be
 * this form's own, from a save without an answer. Of any other the provider is told first.
 * Nothing is sent, and nothing comes back, if the student has paid since the form was opened, or its request has ended.
 */
export function useSendRequest(payer: Payer, opened: FeeProposal) {
  const [known] = useState(() => new Known().add(termsOf(firstForm(opened))));

  return async (form: FeeForm) => {
    const latest = await loadFeeProposal(payer);
    const { showProposal, previousChargeType, proposal, proposalData } = latest;
    // Once a student has paid, the charge type is fixed.
    const isPaid = showProposal
      ? paidSharesOf(latest) !== paidSharesOf(opened)
      : previousChargeType && !opened.previousChargeType;
    if (isPaid) return tellRefusal({ refusal: PAID });
    if (opened.showProposal && !showProposal) return tellRefusal({ refusal: ENDED });
    if (known.isNews(termsOf(firstForm(latest)), termsOf(form))) {
      tellNews();
      return { isDone: false, refusal: ASKED_MEANWHILE, confirmation: {} };
    }
    return savePaymentDetails(payer, requestOf(form, proposalData), showProposal ? proposal : undefined);
  };
}

const paidSharesOf = ({ showProposal, proposalData }: FeeProposal) =>
  (showProposal && proposalData?.paidInstalmet) || 0;
