import { type MemberCall, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  atHour,
  courseOf,
  daysLater,
  formatTime,
  payee,
  paymentsOf,
  readTime,
  students,
  transferDayAfter,
  transferOf,
} from '../../tables';
import { currencyOf, type Paid, totalsOf, transfersOf, wallTime } from './figures';

const PAGE_SIZE = 5;

// A period takes in the payments made in it, and their transfers whenever those went: so all three agree.
export const summary = handlers({
  GET_STUDENT_PAYMENT_HEADER: signedIn((call) => {
    const { world, account } = call;
    const { bankAccount, hasGstNumber } = payee(account);
    const totals = totalsOf(world, account, paymentsInPeriod(call));
    const waiting = paymentsOf(world, account).filter((paid) => !transferOf(world, account, paid).isDone);
    const dayOf = (paid: Paid | undefined) =>
      (paid && transferOf(world, account, paid).at) ?? transferDayAfter(account, world.clock.now());
    const nextDay = dayOf(waiting.at(-1));
    const next = totalsOf(
      world,
      account,
      waiting.filter((paid) => dayOf(paid) === nextDay),
    );
    return {
      result: [
        {
          studentPayment: totals.fees,
          totalBrivoloFees: totals.charges,
          myEarnings: totals.earnings,
          tcsShare: totals.tax,
          amountTransferred: totals.transferred,
          amountPending: totals.pending,
        },
      ],
      gstInAdded: hasGstNumber,
      nextPaymentDate: formatTime(account, nextDay, 'DD MMM YYYY'),
      bankAccountName: bankAccount?.name,
      bankAccountNumber: bankAccount?.number,
      pendingWeekData: { totalTrainer: next.fees - next.charges, totalMoravent: next.charges },
      tutorCurrencySymbol: currencyOf(account).symbol,
    };
  }),

  GET_ALL_STUDENTS_TRANSACTIONS: signedIn((call) => {
    const { world, account, params } = call;
    // Counts pages: an app that adds up rows, in place of sending `nextOffset` back, misses the later ones.
    const offset = params.number('offset', 0);
    const dataList = paymentsInPeriod(call)
      .slice(offset * PAGE_SIZE, (offset + 1) * PAGE_SIZE)
      .map((paid) => {
        const { instalments } = paid.request;
        const { fees, charges, earnings, tax, transferred, pending } = totalsOf(world, account, [paid]);
        return {
          ...rowOf(call, paid, paid.paidAt, paid.reference),
          classData: { totalClasses: paid.instalment.hours },
          instalmentData: {
            instalmentsCase: instalments.length > 1,
            instalmentString: `Installment ${instalments.indexOf(paid.instalment) + 1} of ${instalments.length}`,
          },
          moneyReceived: fees,
          brivoloFee: charges,
          earnings,
          tcsShare: tax,
          transferred,
          pending,
        };
      });
    return { dataList, nextOffset: offset + 1 };
  }),

  GET_ALL_ACCOUNT_TRANSFER_TRANSACTIONS: signedIn((call) => ({
    addBank: payee(call.account).bankAccount === null,
    result: transfersOf(call.world, call.account, paymentsInPeriod(call)).map(
      ({ paid, at, reference, amount }) => ({
        ...rowOf(call, paid, at, reference),
        amount,
      }),
    ),
  })),
});

function rowOf({ world, account }: MemberCall, { request }: Paid, at: number, refId: string) {
  return {
    date: wallTime(account, at),
    fullName: students.own(world, account, request.studentId).person.name,
    topicName: courseOf(world, request).name,
    refId,
    currencyCode: currencyOf(account).code,
    link: `/student/details?id=${request.studentId}`,
  };
}

function paymentsInPeriod(call: MemberCall) {
  const [from = -Infinity, until = Infinity] = periodOf(call);
  return paymentsOf(call.world, call.account).filter(({ paidAt }) => paidAt >= from && paidAt < until);
}

function periodOf({ world, account, params }: MemberCall): [from?: number, until?: number] {
  const today = atHour(account, world.clock.now());
  const monthOf = (day: number) => daysLater(account, day, 1 - Number(formatTime(account, day, 'D')));
  const thisMonth = monthOf(today);
  const named: Record<string, [number, number?]> = {
    LAST_7_DAYS: [daysLater(account, today, -6)],
    LAST_30_DAYS: [daysLater(account, today, -29)],
    THIS_MONTH: [thisMonth],
    LAST_MONTH: [monthOf(daysLater(account, thisMonth, -1)), thisMonth],
  };
  const [first, last] = ['fromDate', 'toDate'].map((key) =>
    readTime(account, params.text(key), 'DD/MM/YYYY'),
  );
  return named[params.text('dateEnum')] ?? [first, last && daysLater(account, last, 1)];
}
