import { amount, flag, list, number, record, text, textOrNumber } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

const referralFields = { date: textOrNumber, tutorName: text, studentName: text, imageUrl: text };

export const server = requestsOf({
  FETCH_PAYMENT_POP_UP: record({
    transactionPopup: flag,
    /** Only the first counts. */
    isReferral: list(flag),
    isTutorReferral: flag,
    referralMaxAmount: amount,
    dataList: record({ dataList: list(record(referralFields)) }),
  }),
  FETCH_TUTOR_SUCCESS_COUNT: record({
    dataList: list(
      record({
        ...referralFields,
        title: text,
        tutorSeoUrl: text,
        partnershipTier: text,
        isCertified: flag,
        ratings: number,
        reviews: number,
      }),
    ),
  }),
});

export const loadSuccessPopup = () => server.get('FETCH_PAYMENT_POP_UP');

export const loadLatestPayment = async () =>
  (await server.get('FETCH_TUTOR_SUCCESS_COUNT', { fromDashboard: true })).dataList?.[0];
