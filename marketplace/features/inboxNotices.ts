import { type Feature, signedIn } from '../core/feature';
import { handlers } from '../core/handlers';
import { defineAccountFields } from '../world/accounts';
import { HOUR } from '../world/clock';
import type { World } from '../world/world';
import { FIRST_NAMES, LAST_NAMES, nth, TOPICS } from './enquiries/catalogue';
import { FEW_COINS, standing } from './membership';

const EXPIRY_NOTICE_DAYS = 21;
const SUCCESS_COUNT = 45;

const notices = defineAccountFields(
  {
    lacksAdCredits: false,
    /** The success card that the newer home shows once. */
    successNews: null as 'payment' | 'referral' | 'tutorReferral' | null,
  },
  { autoapply: { lacksAdCredits: true }, newhome: { successNews: 'payment' } },
);

/** What stands above and over the inbox's rows. */
export const inboxNotices: Feature = {
  endpoints: handlers({
    WARNING_BARS: signedIn(({ account }) => {
      const hasPlan = account.MembershipType !== null;
      return {
        isNewSubscriptionForCompany: !hasPlan,
        isNewSubscriptionForV2: !hasPlan,
        isPlanExpired: hasPlan && account.isPlanExpired,
        isPlanAboutToExpire21days: hasPlan && standing(account).planDaysLeft <= EXPIRY_NOTICE_DAYS,
        isCoinsRenewal: hasPlan && account.coins < FEW_COINS,
        isCertificateRenewal: account.needRenewForCertification,
        isBuyAdCredits: notices(account).lacksAdCredits,
      };
    }),

    FETCH_PAYMENT_POP_UP: signedIn(({ world, account }) => {
      const news = notices(account).successNews;
      notices(account).successNews = null;
      return {
        transactionPopup: news !== null,
        isReferral: [news === 'referral'],
        isTutorReferral: news === 'tutorReferral',
        referralMaxAmount: standing(account).referralMaxAmount,
        dataList: { dataList: [storyOf(world, 3)] },
      };
    }),

    FETCH_TUTOR_SUCCESS_COUNT: signedIn(({ world, params }) => ({
      dataList: Array.from({ length: params.flag('fromDashboard') ? 1 : SUCCESS_COUNT }, (_, place) => ({
        ...storyOf(world, place),
        title: nth(TOPICS, place).topic.topicName,
        tutorSeoUrl: `${world.origin}/tutors/${place + 1}`,
        partnershipTier: nth(['ASSURED', 'STANDARD', 'SUPER_TUTOR'], place),
        isCertified: place % 2 === 0,
        ratings: nth([5, 4.5, 4], place),
        reviews: nth([24, 8, 1, 57], place),
      })),
    })),
  }),
};

/** Another provider's success; the further down, the longer ago. */
function storyOf(world: World, place: number) {
  return {
    date: new Date(world.clock.now() - (2 + 5 * place) * HOUR).toISOString(),
    tutorName: `${nth(FIRST_NAMES, place + 6)} ${nth(LAST_NAMES, place + 11)}`,
    studentName: nth(FIRST_NAMES, place + 13),
    imageUrl: `${world.origin}/assets/app/providerApp/portrait-${(place % 8) + 1}.png`,
  };
}
