import { withoutAbsent } from '@/services/isEmpty';
import {
  amount,
  flag,
  list,
  number,
  page,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';
import type { PageLoader } from '@/services/paging/PagedList';
import type { PeriodFilter } from './periods';

export type StudentPaymentHeader = ValueOf<typeof readHeader>;
export type StudentPaymentRow = ValueOf<typeof readPayment>;
export type MoneyRow = { id: string } & (
  | ({ kind: 'payment' } & StudentPaymentRow)
  | ({ kind: 'transfer' } & ValueOf<typeof readTransfer>)
);
type MoneyPages = PageLoader<MoneyRow, { addBank: boolean }>;

const headerFields = {
  studentPayment: amount,
  totalBrivoloFees: amount,
  myEarnings: amount,
  tcsShare: amount,
  amountTransferred: amount,
  amountPending: amount,
  gstInAdded: flag,
  nextPaymentDate: text,
  bankAccountName: text,
  bankAccountNumber: text,
  /** The next transfer: the provider's share before tax, and the platform's. */
  pendingWeekData: record({ totalTrainer: amount, totalMoravent: amount }),
  tutorCurrencySymbol: text,
};
const readHeader = record(headerFields);

const rowFields = {
  date: textOrNumber,
  fullName: text,
  topicName: text,
  refId: text,
  currencyCode: text,
  /** Its query holds the student's `id`. */
  link: text,
};

const readPayment = record({
  ...rowFields,
  classData: record({ totalClasses: number }),
  instalmentData: record({ instalmentsCase: flag, instalmentString: text }),
  moneyReceived: amount,
  brivoloFee: amount,
  earnings: amount,
  tcsShare: amount,
  transferred: amount,
  pending: amount,
});
const readTransfer = record({ ...rowFields, amount });

export const server = requestsOf({
  GET_STUDENT_PAYMENT_HEADER: record({ ...headerFields, result: list(readHeader) }),
  GET_ALL_STUDENTS_TRANSACTIONS: record({ dataList: required(page(readPayment)), nextOffset: number }),
  GET_ALL_ACCOUNT_TRANSFER_TRANSACTIONS: record({ result: list(readTransfer), addBank: flag }),
});

export async function loadHeader(filter: PeriodFilter): Promise<StudentPaymentHeader> {
  const { result, ...ownFields } = await server.get('GET_STUDENT_PAYMENT_HEADER', filter);
  return { ...result?.[0], ...withoutAbsent(ownFields) };
}

/** The server says where each next page begins, and only an empty page ends the list. */
export function loadPaymentsOf(filter: PeriodFilter): MoneyPages {
  const starts = [0];
  return async ({ offset: rowsBefore, pageNumber }) => {
    const offset = starts[pageNumber] ?? rowsBefore;
    const { dataList, nextOffset } = await server.get('GET_ALL_STUDENTS_TRANSACTIONS', { offset, ...filter });
    starts[pageNumber + 1] = nextOffset ?? offset + dataList.sentCount;
    return {
      rows: dataList.map((row, place) => ({
        ...row,
        kind: 'payment',
        // One transaction may pay several instalments or courses.
        id: `payment ${row.refId || offset + place} ${row.link} ${row.topicName} ${row.instalmentData?.instalmentString}`,
      })),
      isLast: dataList.sentCount === 0,
    };
  };
}

/** All in one page. Several rows may share the reference of one bank transfer. */
export function loadTransfersOf(filter: PeriodFilter): MoneyPages {
  return async () => {
    const { result = [], addBank = false } = await server.get(
      'GET_ALL_ACCOUNT_TRANSFER_TRANSACTIONS',
      filter,
    );
    return {
      rows: addBank
        ? []
        : result.map((row, place) => ({ ...row, kind: 'transfer', id: `transfer ${place}` })),
      extra: { addBank },
      isLast: true,
    };
  };
}
