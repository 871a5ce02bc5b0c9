import { useState } from 'react';
import type { EnquiryId } from '../api';
import type { EnquiryDetail } from '../records/EnquiryDetail';
import { useUnsent } from './useUnsent';

/** Everything that a provider types and chooses in the quote and message form. */
export type Answer = {
  /** Empty is an enquiry without a charge type, and passes; absent is the picker's placeholder, and does not. */
  chargeType: string | undefined;
  quote: string;
  numberOfClasses: string;
  disclaimer: string;
  isEditingDisclaimer: boolean;
  message: string;
  savePreviouseMessage: boolean;
  sharePhoneNumbers: boolean;
  bid?: number;
};

export type ChangeAnswer = (change: Partial<Answer>) => void;

/** The answer as the provider left it last time, or as the server suggests it. */
export function useAnswer(enquiryId: EnquiryId, detail: EnquiryDetail) {
  const unsent = useUnsent<Answer>('quotedAnswer', enquiryId);
  const [answer, setAnswer] = useState(() => unsent.value ?? suggestedAnswer(detail));

  const change: ChangeAnswer = (fields) => {
    const changed = { ...answer, ...fields };
    setAnswer(changed);
    unsent.keep(changed);
  };

  return { answer, change, markTaken: () => unsent.markTaken(answer) };
}

function suggestedAnswer(detail: EnquiryDetail): Answer {
  return {
    chargeType: detail.chargeType ?? '',
    quote: String(detail.chargeRate ?? ''),
    numberOfClasses: String(detail.numOfClasses ?? ''),
    disclaimer: detail.disclaimer || 'This quote may change based on understanding of the requirement.',
    isEditingDisclaimer: false,
    message: detail.previousMessage?.trim() ?? '',
    savePreviouseMessage: false,
    sharePhoneNumbers: true,
  };
}
