import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { parseDate } from '@/services/dates/DateUtils';
import { useLoaded } from '@/services/hooks/useLoaded';
import { navigate } from '@/services/navigation/NavigationService';
import { useCloseScreen, useOnReturn } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { settings } from '@/services/settings';
import { Theme } from '@/theme';
import { ArticleLink, BulletList, ButtonFullWidth, LinkText, LoadFrame, SectionCard, Text } from '@/widgets';
import { archiveStudent } from '@/widgets/students/archiveStudent';
import { useInvitation } from '@/widgets/students/useInvitation';
import { studentMoney, tidy } from '../amounts';
import { PaymentRow } from '../parts/PaymentRow';
import { loadTransactions, type StudentTransactions } from './api';
import { type PayingStudent, paymentLabel, showsBenefits } from './paymentRules';
import { RecentPayment } from './RecentPayment';
import { ReminderRow } from './ReminderRow';
import { SummaryLink } from './SummaryLink';

/** What one student was asked for and has paid. It does not scroll: the student's page does. */
export function StudentPaymentsTab({ enquiryItem: student }: { enquiryItem: PayingStudent }) {
  const { attendeeId, name } = student;
  const { status, data, message, reload, update } = useNews(useLoaded(() => loadTransactions(attendeeId)));
  const invitation = useInvitation(attendeeId, 'payment');
  const { isTransactionTutor } = useAccount();
  const closePage = useCloseScreen();
  useOnReturn(reload);
  if (!data) return <LoadFrame status={status} message={message} onRetry={reload} />;

  function goToRequestPaymentModal() {
    if (student.verificationPending) return invitation.invite();
    navigate('SendRequestPaymentPage', { attendeeId, studentName: name });
  }

  return (
    <View style={styles.tab}>
      <SectionCard style={styles.first}>
        <SummaryLink openAccTransfer={false} studentName={name} />
        <RecentPayment transactions={data} />
        <ReminderRow
          request={data.pendingProposalData}
          isOn={data.sendReminderMail ?? false}
          onChange={(sendReminderMail) => update((now) => ({ ...now, sendReminderMail }))}
        />
        {student.isStudentDeletedOrClosed ? null : (
          <ButtonFullWidth onPress={goToRequestPaymentModal}>Request Payment via Secure Pay</ButtonFullWidth>
        )}
        {showsBenefits(data, student, isTransactionTutor) ? (
          <Benefits feeShare={data.processingPercentage ?? 0} />
        ) : null}
        {student.isArchived ? null : (
          <Text variant="note" tone="muted" style={styles.archive}>
            {'If the student has stopped taking classes, you can '}
            <LinkText inline onPress={() => archiveStudent(attendeeId, closePage)}>
              Archive this student
            </LinkText>
          </Text>
        )}
      </SectionCard>
      {data.proposalList.length > 0 ? <PreviousPayments transactions={data} /> : null}
      {invitation.modal}
    </View>
  );
}

function Benefits({ feeShare }: { feeShare: number }) {
  return (
    <SectionCard rounded title="Benefits of Secure Pay" style={styles.benefits}>
      <BulletList
        lines={[
          <>
            {'Free usage of Brivolo LIVE tools to teach online. '}
            <ArticleLink url={settings.GUIDE_BRIVOLO_LIVE}>Learn more.</ArticleLink>
          </>,
          `Small Transaction Fee of ${tidy(100 * feeShare)}%.`,
        ]}
      />
    </SectionCard>
  );
}

function PreviousPayments({ transactions: { type, proposalList } }: { transactions: StudentTransactions }) {
  return (
    <SectionCard title="Previous Payments">
      {/* A list for each request, with keys of its own: one transaction may pay several. */}
      {proposalList.map(({ instalments = [], duration, numberOfInstalments = 1, currencyCode }) =>
        instalments.map(({ paidDate, count = 1, refNum = '', amount }) => (
          <PaymentRow
            key={`${refNum} ${paidDate} ${count}`}
            date={parseDate(paidDate, 'DD MMM YYYY')}
            title={paymentLabel(type, duration)}
            details={[`Installment ${count} of ${numberOfInstalments}`, `Ref# ${refNum}`]}
            amount={studentMoney(currencyCode)(amount)}
          />
        )),
      )}
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  tab: { backgroundColor: Theme.LIGHT_GREY_COLOR },
  first: { gap: Theme.SPACE_MEDIUM, paddingTop: Theme.SPACE_SMALL },
  benefits: { marginTop: Theme.SPACE_MEDIUM, backgroundColor: Theme.LIST_BACKGROUND_COLOR },
  archive: { marginTop: Theme.SPACE_SMALL },
});
