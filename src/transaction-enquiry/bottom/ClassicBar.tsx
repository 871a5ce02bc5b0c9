import { BottomActionBar, BuyCoinsBar } from '@/enquiry-detail';
import { APPLY_FOR_PARTNERSHIP } from '@/services/account/constants';
import { openPartnershipPlans } from '../next-step/accountBlocks';
import type { Contacting } from '../page/useContacting';
import type { classicBarOf } from './bottomRules';

export function ClassicBar({
  bar,
  contacting,
}: {
  bar: ReturnType<typeof classicBarOf>;
  contacting: Contacting;
}) {
  if (bar === 'becomePartner')
    return <BottomActionBar label={APPLY_FOR_PARTNERSHIP} onPress={openPartnershipPlans} />;
  if (bar === 'buyCoins') return <BuyCoinsBar />;
  if (bar !== 'contact') return null;
  return (
    <BottomActionBar
      spendsCoins={contacting.spendsCoins}
      label="Contact"
      onPress={() => contacting.handleApplyOrContact()}
      isSubmitting={contacting.isContacting}
    />
  );
}
