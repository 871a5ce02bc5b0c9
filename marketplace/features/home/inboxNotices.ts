import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { FEW_COINS, hasPlanEnded, planDaysLeftOf, standing } from '../../tables';
import { defineAccountFields } from '../../world/accounts';
import { storyOf } from '../ranking/success';

const EXPIRY_NOTICE_DAYS = 21;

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
    WARNING_BARS: signedIn(({ world, account }) => {
      const hasPlan = account.presentTier !== null;
      return {
        isNewSubscriptionForCompany: !hasPlan,
        isNewSubscriptionForV2: !hasPlan,
        isPlanExpired: hasPlanEnded(world, account),
        isPlanAboutToExpire21days: hasPlan && planDaysLeftOf(world, account) <= EXPIRY_NOTICE_DAYS,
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
  }),
};
