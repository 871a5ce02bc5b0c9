import { groupByLocale } from '@/services/money';
import type { ReferralHistoryItem } from './api';

export const studentInvitation = (link: string) =>
  `Join LIVE Online and Interactive Classes on Brivolo. Brivolo is the largest platform for 1-to-1 and small group-based learning from a personal Tutor. Use this unique link to get a Rs. 250 discount ${link}`;

export const tutorInvitation = (link: string) =>
  `Brivolo is the largest Online Platform for Tutoring.Earn 400 Brivolo coins when you activate you become Tutor partner with Brivolo. Use this unique link : ${link}`;

/** `maximum` comes with its currency. */
export const studentTerms = (maximum: string) => [
  'For a student payment to be considered eligible for your referral payout, that payment must be made via Brivolo Payment Links.',
  'Only student payments within 12 months of registration will be eligible for calculating referral payouts.',
  'Once your referral amount reaches 2000, we will initiate a transfer to the bank account provided by you. Transfers are initiated once a week on Wednesdays.',
  `You receive 10% of the payments made by the Students towards classes on Brivolo, upto a maximum of ${maximum}.`,
  'In case of any suspicious activity designed to fraudulently collect referral payouts, any referral payout may be canceled by Brivolo at its sole discretion.',
];

export const TUTOR_TERMS = [
  'In order to receive the referral benefit, your referred tutors must fully activate their account and purchase the Starter Membership to receive additional 400 Brivolo coins in their account.',
  "As the referrer, you will receive a free 1-month Starter Plan, along with 800 Brivolo coins, in case you don't have a premium membership already. If you already have a premium tutor membership, you will receive an additional 800 Brivolo coins as a bonus for each tutor you refer.",
];

/** "" without an account. */
export function maskAccount(account: { bankAccountName?: string; bankAccountNumber?: string }) {
  const { bankAccountName, bankAccountNumber = '' } = account;
  return bankAccountName ? `${bankAccountName} A/C *****${bankAccountNumber.slice(-3)}` : '';
}

export function wayOfJoining(source: string | undefined) {
  if (source === 'FROM_ADD_STUDENT_TAB') return 'Joined as your Student';
  return source === 'FROM_WRITE_REVIEW' ? 'Joined to Write a Review' : 'Joined via Referral Link';
}

/** The lines under an entry's headline. */
export function historyDetails(entry: ReferralHistoryItem) {
  const { stuName, topicName, paidTutorName = '', utr_number } = entry;
  const topic =
    topicName === 'Invalid Referrals' ? topicName : topicName && `${topicName} with ${paidTutorName}`;
  return [stuName, topic, maskAccount(entry), utr_number && `UTR# ${utr_number}`].filter(Boolean);
}

export const signedRupees = (amount = 0) => `${amount < 0 ? '- ' : ''}₹ ${groupByLocale(Math.abs(amount))}`;
