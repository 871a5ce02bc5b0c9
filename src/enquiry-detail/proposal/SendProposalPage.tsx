import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { classLocationOf } from '@/services/constants/EnquiryConstants';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { rupees } from '@/services/money';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useHeader } from '@/services/navigation/screenHooks';
import { text } from '@/services/network/fields';
import { tellRefusal } from '@/services/network/outcome';
import { tellFailure } from '@/services/network/RequestError';
import { showSnackBarMessage } from '@/services/snackBar';
import { StoreActions, store } from '@/services/store/store';
import { Theme } from '@/theme';
import {
  ButtonFullWidth,
  confirm,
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
  const [mayHaveArrived, setMayHaveArrived] = useState(false);
  const { providerType } = useAccount();
  const close = useCloseScreen();

  const price = plan.withDiscountAmount ?? 0;
  const wholeDiscount = Math.trunc(Number(discount)) || 0;
  const netFee = price - wholeDiscount;
  const isDiscountTooHigh = discount !== '' && netFee <= 0;

  function showInConversation() {
    store.dispatch(StoreActions.updateMessageList({ type: 'REFRESH_THE_MESSAGE_LIST' }));
  }

  const [send, isSubmitting] = useSubmitOnce(
    async () => {
      const outcome = await sendProposal(needId, proposal, plan, wholeDiscount);
      if (!outcome.isDone) return tellRefusal(outcome);
      showSnackBarMessage('positive', 'Proposal sent.');
      showInConversation();
      close();
    },
    (error) => {
      tellFailure(error);
      setMayHaveArrived(true);
      showInConversation();
    },
  );

  function sendOnce() {
    if (isDiscountTooHigh) return showSnackBarMessage('', 'please reduce the discount');
    if (!mayHaveArrived) return send();
    // A second link would ask the student to pay twice.
    confirm({
      title: 'The student may have received your last link. Do you want to send another one?',
      answers: [{ label: 'YES', onPress: send }, { label: 'NO' }],
    });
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
        <ButtonFullWidth onPress={sendOnce} isSubmitting={isSubmitting}>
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
