import { useEffect, useState } from 'react';
import { useLatest } from '@/services/hooks/useLatest';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { logFailure } from '@/services/log';
import { type FeeCalculation, loadCharges, type Payer } from '../api';
import { chargedAmountOf, type FeeForm } from '../feeForm';

export type Charges = { calculation?: FeeCalculation; hasFailed?: boolean };

/** The platform's charges, asked for whenever the price or the discount changes, and at no other change. */
export function useCharges(payer: Payer, form: FeeForm): Charges {
  const [charges, setCharges] = useState<Charges>({});
  const begin = useLatest();

  const onTotalAmountTextChange = useStableCallback(async () => {
    const isLatest = begin();
    const amount = chargedAmountOf(form);
    if (amount === undefined) return setCharges({});
    try {
      const calculation = await loadCharges(payer, amount);
      if (isLatest()) setCharges({ calculation });
    } catch (error) {
      logFailure('Calculating the charges failed', error);
      if (isLatest()) setCharges({ hasFailed: true });
    }
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: these two are what starts a calculation
  useEffect(() => void onTotalAmountTextChange(), [form.price, form.discount]);
  return charges;
}
