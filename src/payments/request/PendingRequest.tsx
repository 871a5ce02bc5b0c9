import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { Theme } from '@/theme';
import { Button, DoneMark, FormFooter, FormPage, layout, ValueRow, WhiteButton } from '@/widgets';
import { plainMoney } from '../amounts';
import { sendPaymentReminder } from './api';
import type { FeeProposal } from './FeeProposal';
import { PRICE_LABELS, pendingChargeType } from './feeForm';
import { PaymentLink } from './PaymentLink';

/** A request of which something is still to be paid. */
export function PendingRequest({ proposal, onEdit }: { proposal: FeeProposal; onEdit: () => void }) {
  const { proposalData: request = {}, classType, tutorCurrencyCode = 'INR' } = proposal;
  const { discount, paidAmount, paidInstalmet } = request;
  const money = plainMoney(tutorCurrencyCode);
  const isGroupClass = classType?.name === 'GROUP_CLASS';
  const [isReminded, setReminded] = useState(false);
  const [remind, isReminding] = useSubmitOnce(async () => {
    await sendPaymentReminder(proposal.proposal);
    setReminded(true);
  });

  return (
    <FormPage contentContainerStyle={layout.lines}>
      <ValueRow label="Requested On">{request.created}</ValueRow>
      {classType && classType.name !== 'UNKNOWN' ? (
        <ValueRow label="Type of Class">{isGroupClass ? 'Group Class' : '1-on-1 Class'}</ValueRow>
      ) : null}
      <ValueRow label="Class Fees for">{proposal.courseList?.[0]?.courseName}</ValueRow>
      {isGroupClass ? <ValueRow label="Maximum Students in a Class">{proposal.maxStudents}</ValueRow> : null}
      <ValueRow label="Number of Hours">{request.duration}</ValueRow>
      <ValueRow label={PRICE_LABELS[pendingChargeType(proposal)]}>{money(request.perClassPricing)}</ValueRow>
      {discount ? (
        <>
          <ValueRow label="Discount">{money(discount)}</ValueRow>
          <ValueRow label="Net Fee">{money(request.totalNetFee)}</ValueRow>
        </>
      ) : null}
      {request.paymentType === 'PARTIAL' && paidAmount ? (
        <ValueRow label="Partial Payment Received">
          {money(paidAmount) + (paidInstalmet ? ` (Paid in ${paidInstalmet} installment)` : '')}
        </ValueRow>
      ) : null}
      {paidAmount ? (
        <ValueRow isTotal label="Remaining Amount">
          {money(request.remainingAmount)}
        </ValueRow>
      ) : null}
      <PaymentLink label="Payment link" link={request.shortUrl} copiedText="Link Copied" />
      <FormFooter>
        <View style={styles.controls}>
          <WhiteButton containerStyle={styles.edit} onPress={onEdit}>
            Edit
          </WhiteButton>
          <View style={[layout.fill, isReminded && styles.centred]}>
            {isReminded ? (
              <DoneMark>Reminder Sent</DoneMark>
            ) : (
              <Button onPress={remind} isSubmitting={isReminding}>
                Send a Reminder
              </Button>
            )}
          </View>
        </View>
      </FormFooter>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  controls: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_LARGE },
  edit: { minWidth: '32%' },
  centred: { alignItems: 'center' },
});
