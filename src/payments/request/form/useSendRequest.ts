import { useState } from 'react';
import { useLoaded } from '@/services/hooks/useLoaded';
import { tellFailedChange } from '@/services/network/changes';
import { Known } from '@/services/network/Known';
import { Refusal } from '@/services/network/RequestError';
import { loadCharges, loadFeeProposal, type Payer, savePaymentDetails } from '../api';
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
  // Of a student who has paid before, only the sum tells of another payment.
  const loadPaidSum = async () => (await loadCharges(payer, 0, { timeout: 5000 })).totalFeeCollected;
  const hadPaid = opened.previousChargeType && !opened.showProposal;
  const { data: paidBefore } = useLoaded(async () => (hadPaid ? loadPaidSum() : undefined));
  // The request goes out though this cannot be looked up.
  const hasPaidAgain = async () =>
    paidBefore !== undefined && ((await loadPaidSum().catch(() => undefined)) ?? 0) > paidBefore;

  return async (form: FeeForm) => {
    const [latest, isPaidAgain] = await Promise.all([loadFeeProposal(payer), hasPaidAgain()]);
    const { showProposal, previousChargeType, proposal, proposalData } = latest;
    // Once a student has paid, the charge type is fixed.
    const isPaid = showProposal
      ? paidSharesOf(latest) !== paidSharesOf(opened)
      : isPaidAgain || (previousChargeType && !opened.previousChargeType);
    if (isPaid || (opened.showProposal && !showProposal))
      return tellFailedChange(new Refusal(isPaid ? PAID : ENDED));
    if (known.isNews(termsOf(firstForm(latest)), termsOf(form))) throw new Refusal(ASKED_MEANWHILE);
    return savePaymentDetails(payer, requestOf(form, proposalData), showProposal ? proposal : undefined);
  };
}

const paidSharesOf = ({ showProposal, proposalData }: FeeProposal) =>
  (showProposal && proposalData?.paidInstalmet) || 0;
