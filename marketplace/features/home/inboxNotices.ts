import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { FEW_COINS, standing } from '../../tables';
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
  }),
};
