import { amount, list, number, record, text, type ValueOf } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export type ReferAndEarnReply = ValueOf<typeof server.rows.REFER_AND_EARN>;
export type ReferredStudentItem = ValueOf<typeof readReferredStudent>;
export type ReferralHistoryItem = ValueOf<typeof readHistoryEntry>;

const bankFields = { bankAccountName: text, bankAccountNumber: text };

const readReferredStudent = record({
  stuName: text,
  imageData: record({ imageUrl: text, colorCode: text }),
  source: text,
  created: text,
  amount: text,
});

const readHistoryEntry = record({
  ...bankFields,
  amount,
  created: text,
  message: text,
  stuName: text,
  topicName: text,
  paidTutorName: text,
  utr_number: text,
});

export const server = requestsOf({
  REFER_AND_EARN: record({
    ...bankFields,
    currencySymbol: text,
    referralMaxAmount: amount,
    studentsReferred: number,
    potentialEarnings: amount,
    lifetimeEarnings: amount,
    currentBalance: text,
    referralLink: text,
    tutorReferralLink: text,
    topRferralEarnersResults: list(record({ name: text, imageurl: text, seoLink: text })),
    totalStudentsReferred: text,
    totalEarningsGenerated: amount,
  }),
  /** The first element is the list. */
  STUDENTS_REFERRED: list(list(readReferredStudent)),
  REFERRAL_HISTORY: record({ referralData: list(readHistoryEntry) }),
});

export const loadReferandEarn = () => server.get('REFER_AND_EARN');

export const loadStudentReferred = async () => (await server.get('STUDENTS_REFERRED'))[0] ?? [];

export const loadReferralHistory = async () => (await server.get('REFERRAL_HISTORY')).referralData ?? [];
