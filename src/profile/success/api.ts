import {
  amount,
  flag,
  number,
  oneOf,
  page,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export type TopTutorItem = ValueOf<typeof readTopTutor>;
export type FeedFigures = Omit<ValueOf<typeof server.rows.FETCH_TUTOR_SUCCESS_COUNT>, 'dataList'>;

const tutorFields = {
  tutorName: text,
  imageUrl: text,
  tutorSeoUrl: text,
  partnershipTier: text,
  ratings: number,
};

const readTopTutor = record({
  ...tutorFields,
  rank: number,
  isTutorCertified: oneOf(0, 1),
  reviewsCount: number,
});

const readPayment = record({
  ...tutorFields,
  date: textOrNumber,
  studentName: text,
  title: text,
  isCertified: flag,
  reviews: number,
});

export const server = requestsOf({
  FETCH_TUTOR_SUCCESS_COUNT: record({
    dataList: required(page(readPayment)),
    totalAmount: amount,
    conversionRate: text,
    top100TutorsLink: text,
  }),
  GET_LIST_OF_TOP_PERFORMING_TUTORS: record({ result: required(page(readTopTutor)) }),
});

const PAGE_SIZE = 10;

/** Rows come without ids, and tutors may share a rank: a row is known by its place in the whole list. */
export const placeOf = ({ place }: { place: number }) => place;

const placed = <Row>(rows: Row[] & { sentCount: number }, offset: number) => ({
  rows: rows.map((row, at) => ({ ...row, place: offset + at })),
  isLast: rows.sentCount < PAGE_SIZE,
});

export async function loadFeedPage({ pageNumber }: { pageNumber: number }) {
  const offset = pageNumber * PAGE_SIZE;
  const { dataList, ...extra } = await server.get('FETCH_TUTOR_SUCCESS_COUNT', { offset });
  return { ...placed(dataList, offset), extra };
}

export async function loadTopTutors(status: string, pageNumber = 0) {
  const offset = pageNumber * PAGE_SIZE;
  return placed((await server.get('GET_LIST_OF_TOP_PERFORMING_TUTORS', { status, offset })).result, offset);
}
