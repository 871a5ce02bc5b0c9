import { StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useOnReturn } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { Theme } from '@/theme';
import { LoadFrame, layout, SectionCard, Text } from '@/widgets';
import { studentMoney } from '../amounts';
import { BankAccountPrompt } from '../parts/BankAccountPrompt';
import { NO_TRANSFERS, PaymentRow } from '../parts/PaymentRow';
import { loadSettlement } from './api';
import { PaymentQuestions } from './PaymentQuestions';
import type { PayingStudent } from './paymentRules';
import { Settlement } from './Settlement';
import { SummaryLink } from './SummaryLink';

/** How one student's fees reach the provider's bank. It does not scroll: the student's page does. */
export function StudentAccountTransferTab({ enquiryItem: student }: { enquiryItem: PayingStudent }) {
  const { status, data, message, reload } = useNews(useLoaded(() => loadSettlement(student.attendeeId)));
  useOnReturn(reload);
  if (!data) return <LoadFrame status={status} message={message} onRetry={reload} />;

  const { addBank, transactions = [] } = data;
  return (
    <View style={styles.tab}>
      {addBank === false ? (
        <SectionCard style={styles.first}>
          <SummaryLink openAccTransfer studentName={student.name} />
          <Settlement summary={data} />
        </SectionCard>
      ) : null}
      {addBank ? (
        <SectionCard style={styles.prompt}>
          <BankAccountPrompt />
        </SectionCard>
      ) : (
        <SectionCard>
          {transactions.map(({ transactionDate, duration = 0, refNum = '', amount }, place) => (
            <PaymentRow
              // biome-ignore lint/suspicious/noArrayIndexKey: one transfer may hold two equal fees
              key={place}
              date={transactionDate}
              title={`${duration} Hours of Classes`}
              details={[`Ref# ${refNum}`]}
              amount={studentMoney(data.currencyCode ?? '₹')(amount)}
            />
          ))}
          {transactions.length === 0 ? (
            <Text variant="body" tone="muted" style={layout.centred}>
              {NO_TRANSFERS}
            </Text>
          ) : null}
        </SectionCard>
      )}
      <PaymentQuestions />
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { backgroundColor: Theme.LIGHT_GREY_COLOR },
  first: { gap: Theme.SPACE_MEDIUM, paddingTop: Theme.SPACE_SMALL },
  prompt: { padding: 0 },
});
