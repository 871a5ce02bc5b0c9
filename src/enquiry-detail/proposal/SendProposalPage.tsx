import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { classLocationOf } from '@/services/constants/EnquiryConstants';
import { useLoaded } from '@/services/hooks/useLoaded';
import { rupees } from '@/services/money';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { text } from '@/services/network/fields';
import { showSnackBarMessage } from '@/services/snackBar';
import { Theme } from '@/theme';
import {
  ButtonFullWidth,
  DetailItem,
  ErrorLine,
  FormFooter,
  FormPage,
  figureField,
  Input,
  LoadFrame,
  TextBolder,
} from '@/widgets';
import {
  type BookingPricingPlan,
  type EnquiryId,
  loadProposal,
  type ProposalDetails,
  sendProposal,
} from '../api';
import { FeePlans } from './FeePlans';
import { usePaymentLink } from './usePaymentLink';

/** Sends the student a link to pay the course fee, less a discount. */
export function SendProposalPage({
  params: { studentName, needId, branchId },
}: ScreenProps<'SendProposalPage'>) {
  const { status, data: proposal, message, reload } = useLoaded(() => loadProposal(needId, branchId));
  useHeader({ title: `Send Course Fee Link to ${studentName ?? 'the student'}` });
  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      {proposal ? <ProposalForm needId={needId} proposal={proposal} /> : null}
    </LoadFrame>
  );
}

function ProposalForm({ needId, proposal }: { needId: EnquiryId | undefined; proposal: ProposalDetails }) {
  const { needDetailsMap = {}, pricingType, bookingPricingPlansList: plans = [] } = proposal;
  const [plan, setPlan] = useState<BookingPricingPlan>(plans[0] ?? {});
  const [discount, setDiscount] = useState('');
  const { providerType } = useAccount();
  const [send, isSubmitting] = usePaymentLink(`course ${needId}`, 'Proposal sent.');

  const price = plan.withDiscountAmount ?? 0;
  const wholeDiscount = Math.trunc(Number(discount)) || 0;
  const netFee = price - wholeDiscount;
  const isDiscountTooHigh = discount !== '' && netFee <= 0;

  function sendFeeLink() {
    if (isDiscountTooHigh) return showSnackBarMessage('', 'please reduce the discount');
    send(() => sendProposal(needId, proposal, plan, wholeDiscount));
  }

  return (
    <FormPage contentContainerStyle={styles.content}>
      {Object.entries(needDetailsMap).map(([label, value]) => (
        <DetailItem key={label} label={label}>
          {label === 'Class Location' ? classLocationOf(text(value), providerType).label : text(value)}
        </DetailItem>
      ))}
      <FeePlans pricingType={pricingType} plans={plans} chosen={plan} onChoose={setPlan} />
      <DetailItem label="Discount">
        <Input
          placeholder="Enter Discount"
          {...figureField(discount, setDiscount, String(price).length)}
          keyboardType="number-pad"
          style={styles.discount}
        />
        {isDiscountTooHigh ? (
          <ErrorLine message="The discount amount entered by you is higher than the base price" />
        ) : null}
      </DetailItem>
      <DetailItem label="Net Fee">
        <TextBolder aria-live="polite" variant="figure" style={styles.netFee}>
          {rupees(netFee)}
        </TextBolder>
      </DetailItem>
      <FormFooter>
        <ButtonFullWidth onPress={sendFeeLink} isSubmitting={isSubmitting}>
          Send Course Fee Link
        </ButtonFullWidth>
      </FormFooter>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  // Each `DetailItem` brings the space above it.
  content: { gap: 0, paddingTop: 0 },
  discount: { width: '50%', minWidth: 160, marginTop: Theme.SPACE_SMALL },
  netFee: { marginBottom: Theme.SPACE_SMALL },
});
