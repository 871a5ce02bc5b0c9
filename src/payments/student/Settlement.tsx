import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { getFormattedCurrency } from '@/services/money';
import { navigate } from '@/services/navigation/NavigationService';
import { Theme } from '@/theme';
import { InfoPopover, layout, TextBolder } from '@/widgets';
import { studentMoney } from '../amounts';
import { AmountLine, PartLine } from '../parts/AmountLine';
import { TcsFootnote } from '../parts/TcsFootnote';
import type { SettlementSummary } from './api';

/** One student's fees, the platform's charges on them, and what is left for the provider. */
export function Settlement({ summary }: { summary: SettlementSummary }) {
  const { moraventSales: fees = 0, discount = 0, trainerShare: earnings = 0, paidToTrainer = 0 } = summary;
  const { flatFeeAmount, processingPercentage, groupPercentage } = summary;
  const { isInternationalTutor } = useAccount();
  const money = studentMoney(summary.currencyCode);
  return (
    <>
      <View>
        <AmountLine label="Total Fees">{money(fees)}</AmountLine>
        {discount > 0 && fees > 0 ? (
          <>
            <PartLine label="Discount from Brivolo">{money(discount)}</PartLine>
            <PartLine label="Fees paid by Student">{money(fees - discount)}</PartLine>
          </>
        ) : null}
      </View>
      <View style={styles.group}>
        <AmountLine
          label={<ChargesLabel rate={summary.moraventShare ? summary.tutorChargePercentage : undefined} />}
        >
          {money(summary.moraventShare)}
        </AmountLine>
        {flatFeeAmount === undefined ? null : (
          <PartLine label={`Flat Fee (for upto ${money(flatFeeAmount)})`}>{money(summary.flatFee)}</PartLine>
        )}
        {processingPercentage === undefined ? null : (
          <PartLine label={`${processingPercentage}% of ${money(summary.processingPercentageAmount)}`}>
            {money(summary.processingPercentageFee)}
          </PartLine>
        )}
        {groupPercentage === undefined ? null : (
          <PartLine label={`${groupPercentage}% of ${getFormattedCurrency(fees)} (Group Class charges)`}>
            {money((groupPercentage * fees) / 100)}
          </PartLine>
        )}
      </View>
      <View style={[styles.group, styles.earnings]}>
        <AmountLine label="Your Earnings">{money(earnings)}</AmountLine>
        {isInternationalTutor ? null : <PartLine label="TCS Deducted #">{money(summary.tcsShare)}</PartLine>}
        <PartLine label="Transferred to your Bank account">{money(paidToTrainer)}</PartLine>
        <PartLine label="Yet to be Transferred">{money(earnings - paidToTrainer)}</PartLine>
      </View>
      {isInternationalTutor ? null : <TcsFootnote hasGstNumber={summary.gstAdded} />}
    </>
  );
}

function ChargesLabel({ rate }: { rate: number | undefined }) {
  const label = rate === undefined ? 'Brivolo Charges' : `Brivolo Charges (${rate}%)`;
  return (
    <InfoPopover
      label={label}
      icon={rate === undefined ? null : 'info'}
      text="Student Transaction Fee doesn't change even though your account level Transaction Fee may change over time. See Your"
      link={{ label: 'Fee Level.', onPress: () => navigate('MyMembershipPage') }}
      style={styles.chargesLabel}
    >
      <TextBolder variant="body" style={layout.shrink}>
        {label}
      </TextBolder>
    </InfoPopover>
  );
}

const styles = StyleSheet.create({
  group: { borderTopWidth: 1, borderTopColor: Theme.HAIRLINE_COLOR },
  earnings: { paddingTop: Theme.SPACE_MEDIUM },
  chargesLabel: { justifyContent: 'flex-start' },
});
