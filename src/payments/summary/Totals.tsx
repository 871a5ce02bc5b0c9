import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { Theme } from '@/theme';
import { LinkText, SectionCard, Text, ValueRow } from '@/widgets';
import { summaryMoney } from '../amounts';
import { AmountLine, PartLine } from '../parts/AmountLine';
import { openBankAccountPage } from '../parts/BankAccountPrompt';
import { TcsFootnote } from '../parts/TcsFootnote';
import type { StudentPaymentHeader } from './api';
import { nextTransferOf } from './summaryRules';

type Props = {
  header: StudentPaymentHeader;
  /** The figures are those of the period that was chosen before. */
  isOutdated: boolean;
  /** The choice of the period. */
  children: ReactNode;
};

export function Totals({ header, isOutdated, children }: Props) {
  const { isInternationalTutor } = useAccount();
  const money = summaryMoney(header.tutorCurrencySymbol);
  const next = nextTransferOf(header, isInternationalTutor);
  return (
    <>
      <SectionCard style={styles.totals}>
        {children}
        <View aria-busy={isOutdated} style={isOutdated && styles.outdated}>
          <AmountLine label="Total Fees *">{money(header.studentPayment)}</AmountLine>
          <PartLine label="Brivolo Charges">{`- ${money(header.totalBrivoloFees)}`}</PartLine>
          <AmountLine label="Your Earnings">{money(header.myEarnings)}</AmountLine>
          {isInternationalTutor ? null : <PartLine label="TCS Deducted #">{money(header.tcsShare)}</PartLine>}
          <PartLine label="Transferred to your Bank account">{money(header.amountTransferred)}</PartLine>
          <PartLine label="Yet to be Transferred">{money(header.amountPending)}</PartLine>
        </View>
        <Text variant="caption" tone="muted">
          * This is the total amount of payments since Aug 22, 2020. All data on this page is from the same
          date.
        </Text>
        {isInternationalTutor ? null : <TcsFootnote hasGstNumber={header.gstInAdded} />}
      </SectionCard>
      {header.pendingWeekData ? (
        <SectionCard title={`Next Account Transfer on ${header.nextPaymentDate ?? ''}`}>
          <Text variant="body" tone="muted" style={styles.bank}>
            {header.bankAccountName ? `Bank Account: ${header.bankAccountName} ` : 'Bank Account: '}
            <LinkText inline onPress={openBankAccountPage}>
              {header.bankAccountName ? header.bankAccountNumber : 'Add'}
            </LinkText>
          </Text>
          <ValueRow label="Ready to be transferred:">{money(next.ready)}</ValueRow>
          {next.tcs === undefined ? null : <ValueRow label="TCS Deducted">{money(next.tcs)}</ValueRow>}
          <ValueRow label="Brivolo Charges">{money(next.charges)}</ValueRow>
          <ValueRow isTotal label="Your Earnings">
            {money(next.earnings)}
          </ValueRow>
        </SectionCard>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  totals: { gap: Theme.SPACE_SMALL, paddingTop: 0 },
  outdated: { opacity: 0.35 },
  bank: { marginBottom: Theme.SPACE_SMALL },
});
