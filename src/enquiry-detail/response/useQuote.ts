import { useState } from 'react';
import { chargeTypes } from '@/services/constants/EnquiryConstants';
import { useForm } from '@/widgets';
import type { EnquiryDetail } from '../records/EnquiryDetail';

const { NOT_ENOUGH_INFO, PER_MONTH } = chargeTypes;
const USUAL_DISCLAIMER = 'This quote may change based on understanding of the requirement.';

export type Quote = ReturnType<typeof useQuote>;

/** The fee that a provider names with a response. It lives on while the message is being written. */
export function useQuote(detail: EnquiryDetail) {
  // Empty is an enquiry without a charge type, and passes; absent is the picker's placeholder, and does not.
  const [chargeType, setChargeType] = useState<string | undefined>(detail.chargeType ?? '');
  const [lacksChargeType, setLacksChargeType] = useState(false);
  const [isEditingDisclaimer, setEditingDisclaimer] = useState(false);
  const form = useForm({
    quote: { validation: 'moneyValidate', value: String(detail.chargeRate ?? '') },
    numberOfClasses: { validation: 'wholeNumber', value: String(detail.numOfClasses ?? '') },
    disclaimer: { validation: 'notEmpty', value: detail.disclaimer || USUAL_DISCLAIMER },
  });

  const shown = {
    quote: chargeType !== NOT_ENOUGH_INFO.value,
    numberOfClasses: chargeType === PER_MONTH.value,
    disclaimer: isEditingDisclaimer,
  };
  const rate = shown.quote ? form.values.quote : '';

  return {
    form,
    shown,
    chargeType,
    lacksChargeType,
    options: Object.values(chargeTypes).filter(
      (type) => type.value === detail.chargeType || type === NOT_ENOUGH_INFO,
    ),
    /** "Rs. 1500 per month" */
    summary: `${rate && `Rs. ${rate} `}${(chargeType ?? '').replaceAll('_', ' ').toLowerCase()}`,
    /** What the quote adds to the response. The number of classes is asked for, but not sent. */
    fields: { chargeType, rate, disclaimer: form.values.disclaimer },

    editDisclaimer: () => setEditingDisclaimer(true),
    choose(chosen: string | undefined) {
      setChargeType(chosen);
      if (chosen === NOT_ENOUGH_INFO.value) form.setValue('quote', '');
    },
    validate() {
      setLacksChargeType(chargeType === undefined);
      const only = (['quote', 'numberOfClasses', 'disclaimer'] as const).filter((field) => shown[field]);
      return form.validateInput({ only }) && chargeType !== undefined;
    },
  };
}
