import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { Theme } from '@/theme';
import { Text, TextBolder } from '@/widgets';
import { plainMoney, summaryMoney, ungrouped } from '../amounts';
import { PaymentRow } from '../parts/PaymentRow';
import type { MoneyRow, StudentPaymentRow } from './api';
import { studentIdOf } from './summaryRules';

/** A payment or a transfer, which opens its student's page. */
export const MoneyListRow = memo(function MoneyListRow({ row }: { row: MoneyRow }) {
  const { date, fullName = '', topicName = '', refId = '' } = row;

  function openStudent() {
    const attendeeId = studentIdOf(row.link);
    if (attendeeId === undefined) return;
    const enquiryItem = { name: fullName, attendeeId, courseName: topicName };
    navigate('LiveStudentView', {
      headerTitle: `${fullName} - ${topicName}`,
      enquiryItem,
      initialRoute: 'INFO_STUDENT',
      openAccTransfer: row.kind === 'transfer',
    });
  }

  const frame = { date, title: fullName, onPress: openStudent };
  if (row.kind === 'transfer') {
    return (
      <PaymentRow
        {...frame}
        details={[topicName, `Ref# ${refId}`]}
        amount={summaryMoney(row.currencyCode)(row.amount)}
      />
    );
  }
  const { classData, instalmentData } = row;
  return (
    <PaymentRow
      {...frame}
      details={[
        topicName,
        `${ungrouped(classData?.totalClasses)} hours of classes`,
        instalmentData?.instalmentsCase && instalmentData.instalmentString,
        `Txn Id ${refId}`,
      ]}
    >
      <Amounts payment={row} />
    </PaymentRow>
  );
});

function Amounts({ payment }: { payment: StudentPaymentRow }) {
  const { currencyCode = '', tcsShare = 0 } = payment;
  const money = plainMoney(currencyCode);
  const lines = [
    `Brivolo Fee: - ${money(payment.brivoloFee)}`,
    `Earnings: ${money(payment.earnings)}`,
    tcsShare > 0 && `TCS Deducted: ${currencyCode}${ungrouped(tcsShare)}`,
    `Transferred: ${money(payment.transferred)}`,
    `Pending: ${money(payment.pending)}`,
  ];
  return (
    <Text variant="note" style={styles.amounts}>
      <TextBolder variant="note">{`Received: ${money(payment.moneyReceived)}\n`}</TextBolder>
      {lines.filter(Boolean).join('\n')}
    </Text>
  );
}

const styles = StyleSheet.create({
  amounts: { marginTop: Theme.SPACE_SMALL, textAlign: 'right', fontVariant: ['tabular-nums'] },
});
