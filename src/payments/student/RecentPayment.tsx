import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { accountText } from '@/services/dates/accountClock';
import { getOrdinalSuffix } from '@/services/textFormats';
import { Icon, Theme } from '@/theme';
import { layout, Text, TextBolder, ValueRow } from '@/widgets';
import { type Money, plainMoney, ungrouped } from '../amounts';
import type { ProposalData } from '../request/FeeProposal';
import type { StudentTransactions } from './api';
import { getHoursRemainingColor } from './paymentRules';

/** The latest fee request, beside the paid hours that are left. */
export function RecentPayment({ transactions }: { transactions: StudentTransactions }) {
  const { type, remainingHours = 0, proposalList, pendingProposalData } = transactions;
  const request = pendingProposalData?.duration === undefined ? undefined : pendingProposalData;
  const { currencySymbol } = useAccount();
  // The reply names a currency only once something was paid.
  const money = plainMoney(proposalList[0]?.currencyCode ?? (currencySymbol || '₹'));
  return (
    <View>
      <TextBolder role="heading" variant="subtitle">
        Recent Payment
      </TextBolder>
      <View style={styles.beside}>
        <View style={layout.fill}>
          <ValueRow label="Payment Type">{request ? type : 'Hourly'}</ValueRow>
          <ValueRow label="Total Hours">{ungrouped(request?.duration)}</ValueRow>
          <ValueRow label="Total Fees">{money(request?.totalNetFee)}</ValueRow>
        </View>
        <View style={styles.hours}>
          <View
            style={[
              styles.badge,
              { backgroundColor: getHoursRemainingColor(remainingHours, request?.duration) },
            ]}
          >
            <TextBolder variant="title" tone="white">
              {ungrouped(remainingHours)}
            </TextBolder>
          </View>
          <Text variant="caption" tone="muted" style={layout.centred}>
            {'Hours of Paid \nClasses Remaining'}
          </Text>
        </View>
      </View>
      {request ? <Instalments request={request} money={money} /> : null}
    </View>
  );
}

function Instalments({ request, money }: { request: ProposalData; money: Money }) {
  const { paymentType, instalmentlist = [] } = request;
  const isSingle = paymentType === 'FULL' && instalmentlist.length === 1;
  return instalmentlist.map(({ id, amount, paidDate, dueDate }, place) => {
    const when = (
      <Text key={id ?? place} variant="note" tone="muted">
        {`${paidDate ? 'Paid on' : 'Due on'} ${accountText(paidDate ?? dueDate, 'DD MMM, YYYY')}`}
      </Text>
    );
    if (isSingle) return when;
    const label = (
      <>
        <View style={styles.name}>
          <Text variant="body">{`${getOrdinalSuffix(place + 1)} installment`}</Text>
          {paidDate ? <Icon name="check-circle-filled" size={16} color={Theme.POSITIVE_COLOR} /> : null}
        </View>
        {when}
      </>
    );
    return (
      <ValueRow key={id ?? place} label={label}>
        {money(amount)}
      </ValueRow>
    );
  });
}

const styles = StyleSheet.create({
  beside: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_XLARGE,
    marginVertical: Theme.SPACE_SMALL,
  },
  hours: { alignItems: 'center', gap: Theme.SPACE_SMALL },
  badge: {
    minWidth: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Theme.SPACE_MEDIUM,
    borderRadius: 26,
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_SMALL },
});
