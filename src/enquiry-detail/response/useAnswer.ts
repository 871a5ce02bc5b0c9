import { useState } from 'react';
import type { EnquiryDetail } from '../records/EnquiryDetail';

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
};

export type ChangeAnswer = (change: Partial<Answer>) => void;

/** It starts as the server suggests it. */
export function useAnswer(detail: EnquiryDetail) {
  const [answer, setAnswer] = useState(() => suggestedAnswer(detail));
  const change: ChangeAnswer = (fields) => setAnswer((before) => ({ ...before, ...fields }));
  return { answer, change };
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
