import type { ReferralHistoryItem } from '@/profile/referrals/api';
import { type Feature, signedIn } from '../../core/feature';
import { handlers, type Written } from '../../core/handlers';
import { nth, payee, standing, sumOf, TOPICS } from '../../tables';
import type { Account } from '../../world/accounts';
import { DAY } from '../../world/clock';
import { defineTable, type World } from '../../world/world';
import { otherTutor } from './success';

const SHARE = 0.1;
const LEAST_PAYOUT = 500;
const PAYOUT_DELAY = 5 * DAY;

/** A student whom the provider brought, and what they paid another tutor ten days later. */
type Referral = { name: string; source: string; joinedAt: number; paid: number };

const referred = defineTable((world) => {
  const referral = (name: string, source: string, daysAgo: number, paid: number) => ({
    name,
    source,
    joinedAt: world.clock.now() - daysAgo * DAY,
    paid,
  });
  const seeds: Referral[] = [
    referral('Sneha Kapoor', 'FROM_ADD_STUDENT_TAB', 120, 3200),
    referral('Imran Sheikh', 'FROM_REFERRAL_LINK', 75, 9000),
    referral('Tara Venkatesan', 'FROM_WRITE_REVIEW', 30, 1850),
    referral('Kabir Malhotra', 'FROM_REFERRAL_LINK', 4, 0),
  ];
  return new Map(
    world.name === 'empty' ? [] : ['tutor', 'newhome', 'autoapply'].map((name) => [name, seeds]),
  );
});

const referralsOf = (world: World, account: Account) => referred(world).get(account.name) ?? [];

const earnedFrom = (account: Account, { paid }: Referral) =>
  Math.min(Math.round(paid * SHARE), standing(account).referralMaxAmount);

export const referrals: Feature = {
  endpoints: handlers({
    REFER_AND_EARN: signedIn(({ world, account }) => {
      const own = referralsOf(world, account);
      const { referralMaxAmount } = standing(account);
      const { bankAccount } = payee(account);
      return {
        currencySymbol: '₹',
        referralMaxAmount,
        studentsReferred: own.length,
        potentialEarnings: own.length * referralMaxAmount,
        lifetimeEarnings: sumOf(own, (referral) => earnedFrom(account, referral)),
        currentBalance: String(referralLedgerOf(world, account).balance),
        bankAccountName: bankAccount?.name ?? '',
        bankAccountNumber: bankAccount?.number,
        referralLink: `${world.origin}/tutors/${account.memberId}/invite`,
        tutorReferralLink: `${world.origin}/tutors/${account.memberId}/join`,
        topRferralEarnersResults: [0, 1, 2, 3].map((place) => {
          const { tutorName, imageUrl } = otherTutor(world, place + 4);
          return { name: tutorName, imageurl: imageUrl, seoLink: `/tutors/${place + 5}` };
        }),
        totalStudentsReferred: '18420',
        totalEarningsGenerated: 4_286_500,
      };
    }),

    STUDENTS_REFERRED: signedIn(({ world, account }) => [
      referralsOf(world, account)
        .map((referral, place) => ({
          stuName: referral.name,
          imageData: { imageUrl: '', colorCode: nth(['#0072ff', '#ff7331', '#00a67d', '#7b61ff'], place) },
          source: referral.source,
          created: new Date(referral.joinedAt).toISOString(),
          amount: String(earnedFrom(account, referral)),
        }))
        .reverse(),
    ]),

    REFERRAL_HISTORY: signedIn(({ world, account }) => ({
      referralData: referralLedgerOf(world, account).entries,
    })),
  }),
};

/** Newest first. A balance that is large enough goes to the bank account, if one was on file by then. */
export function referralLedgerOf(world: World, account: Account) {
  const { bankAccount } = payee(account);
  const entries: Written<ReferralHistoryItem>[] = [];
  let balance = 0;
  for (const [place, referral] of referralsOf(world, account).entries()) {
    const amount = earnedFrom(account, referral);
    if (amount === 0) continue;
    const paidAt = referral.joinedAt + 10 * DAY;
    balance += amount;
    entries.unshift({
      amount,
      created: new Date(paidAt).toISOString(),
      message: 'Referral earning',
      stuName: referral.name,
      topicName: nth(TOPICS, place).topic.topicName,
      paidTutorName: otherTutor(world, place).tutorName,
    });
    if (!bankAccount || bankAccount.addedAt > paidAt || balance < LEAST_PAYOUT) continue;
    entries.unshift({
      amount: -balance,
      created: new Date(paidAt + PAYOUT_DELAY).toISOString(),
      message: 'Transferred to your bank',
      bankAccountName: bankAccount.name,
      bankAccountNumber: bankAccount.number,
      utr_number: `DSB${account.memberId}${4100 + place}`,
    });
    balance = 0;
  }
  return { entries, balance };
}
