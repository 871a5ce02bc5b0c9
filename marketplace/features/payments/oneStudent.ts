import { PRICING_TYPES } from '@/services/constants/EnquiryConstants';
import { signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  chargedOf,
  FEE_TERMS,
  feeRequests,
  formatTime,
  hoursOf,
  payee,
  paymentsOfStudent,
  requestsOfStudent,
  students,
} from '../../tables';
import { currencyOf, proposalDataOf, totalsOf, transfersOf, wallTime } from './figures';

export const oneStudent = handlers({
  STUDENT_GET_ALL_TRANSACTIONS: signedIn(({ world, account, params }) => {
    const student = students.own(world, account, params.number('attendeeId'));
    const requests = requestsOfStudent(world, student).reverse();
    const [latest] = requests;
    const proposalList = requests.map(({ hours, instalments }) => ({
      currencyCode: currencyOf(account).code,
      duration: hours,
      numberOfInstalments: instalments.length,
      instalments: instalments
        .flatMap(({ payment, amount }, place) => {
          if (!payment) return [];
          const paidDate = formatTime(account, payment.paidAt, 'DD MMM YYYY');
          return { paidDate, count: place + 1, refNum: payment.reference, amount };
        })
        .reverse(),
    }));
    return {
      type: latest && PRICING_TYPES[latest.pricing],
      remainingHours: hoursOf(world, student).left,
      processingPercentage: FEE_TERMS.percentage / 100,
      sendReminderMail: latest?.isReminderOn ?? true,
      proposalList: proposalList.filter(({ instalments }) => instalments.length > 0),
      pendingProposalData: latest && proposalDataOf(world, account, latest),
    };
  }),

  PAYMENT_REMINDER_PREF: signedIn(({ world, account, params }) => {
    const request = feeRequests
      .of(world, account)
      .find(({ instalments }) => instalments.some(({ id }) => id === params.number('instalmentId')));
    if (!request) return { success: false, message: 'This payment could not be found.' };
    request.isReminderOn = params.flag('sendReminderMail');
    return { success: true };
  }),

  PROVIDER_GET_SETTLEMENT_TRANSACTIONS: signedIn(({ world, account, params }) => {
    const payments = paymentsOfStudent(world, students.own(world, account, params.number('attendeeId')));
    const { fees, charges, earnings, tax, transferred } = totalsOf(world, account, payments);
    const { flatFeeAmount, percentage } = FEE_TERMS;
    const flatFee = Math.min(charges, FEE_TERMS.flatFee);
    const charged = chargedOf(payments);
    return {
      addBank: payee(account).bankAccount === null,
      gstAdded: payee(account).hasGstNumber,
      currencyCode: currencyOf(account).code,
      moraventSales: fees,
      moraventShare: charges,
      ...(fees > 0 && { flatFee, flatFeeAmount }),
      ...(charged > flatFeeAmount && {
        tutorChargePercentage: percentage,
        processingPercentage: percentage,
        processingPercentageAmount: charged - flatFeeAmount,
        processingPercentageFee: charges - flatFee,
      }),
      trainerShare: earnings,
      tcsShare: tax,
      paidToTrainer: transferred,
      transactions: transfersOf(world, account, payments).map(({ at, amount, reference, paid }) => ({
        transactionDate: wallTime(account, at),
        duration: paid.instalment.hours,
        refNum: reference,
        amount,
      })),
    };
  }),
});
