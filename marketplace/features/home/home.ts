import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { branchTopicIdOf, creditCoins } from '../../tables';
import { defineAccountFields } from '../../world/accounts';
import { DAY, HOUR } from '../../world/clock';
import { ladderOf, ranked } from '../ranking/ladder';

const DAILY_BONUS = 10;
const PROMOTION_ID = 301;
const INDIAN_TIME = 5.5 * HOUR;

// Only the account `popups` starts with anything due. Patch these fields to give it to another.
const due = defineAccountFields(
  {
    /** Whether the bonus of the world's first day is still to come. Every later day brings one. */
    isBonusDue: false,
    lastBonusDay: null as number | null,
    isBonusCardHidden: false,
    isPromotionDue: false,
    promotionAnswer: null as string | null,
    /** The category that lacks required information. */
    incompleteTopic: null as string | null,
  },
  { popups: { isBonusDue: true, isPromotionDue: true, incompleteTopic: 'Class 10 Tuition' } },
);

const profile = defineAccountFields(
  { reviews: 4.6, customercarePhoneNumber: '08000054321' },
  {
    partner: { reviews: 4.8 },
    newhome: { reviews: 4.9 },
    institute: { reviews: 4.4 },
    free: { reviews: 0 },
  },
);

export const home: Feature = {
  endpoints: handlers({
    SHOW_COINS_POPUP: signedIn(({ world, account }) => {
      const member = due(account);
      const today = Math.floor((world.clock.now() + INDIAN_TIME) / DAY);
      const isCredited = member.isBonusDue || today > (member.lastBonusDay ?? today);
      member.isBonusDue = false;
      member.lastBonusDay = Math.max(today, member.lastBonusDay ?? today);
      if (isCredited) creditCoins(world, account, DAILY_BONUS, 'DAILY_BONUS');
      return { success: isCredited && !member.isBonusCardHidden };
    }),

    HIDE_COINS_POPUP: signedIn(({ account }) => {
      due(account).isBonusCardHidden = true;
      return { success: true };
    }),

    INTERSTITIAL_POPUP: signedIn(({ world, account }) => {
      if (!due(account).isPromotionDue) return { sucess: false };
      due(account).isPromotionDue = false;
      const interstitialData = {
        id: PROMOTION_ID,
        mobileImageLink: `${world.origin}/assets/app/providerApp/interstitial.png`,
        heading: 'Board exams are near',
        description: 'Offer a <b>revision batch</b> this month and reach students who are looking right now.',
        buttonText: 'Create a batch',
      };
      return { sucess: true, interstitialData };
    }),

    INTERSTITIAL: signedIn(({ account, params }) => {
      if (params.number('id') !== PROMOTION_ID) return { success: false };
      due(account).promotionAnswer = params.text('clickType');
      return { success: true };
    }),

    GET_USER_MISSING_ATTRIBUTE_INFO: signedIn(({ account }) => {
      const topicName = due(account).incompleteTopic;
      if (topicName === null) return { toShowMissingAttributePopUp: false };
      return { toShowMissingAttributePopUp: true, topicName, id: branchTopicIdOf(account) };
    }),

    PROVIDER_RANKING: signedIn(({ world, account }) => {
      const { showRank } = ranked(account);
      const { position: rank } = ladderOf(world, account, 0);
      const { reviews } = profile(account);
      return {
        showRank,
        rank,
        reviews,
        tierName: account.presentTier ?? 'UPGRADE',
        branchTopicId: branchTopicIdOf(account),
      };
    }),

    GET_PRODUCT_TIP: signedIn(({ world }) => [
      {
        productTip: { title: 'Let your students speak for you' },
        newDescription:
          `Profiles with five or more reviews get twice the replies. <a href="${world.origin}/invitation/newInvitation">Ask for a review</a>,\n` +
          ` or <a href="${world.origin}/register/referAndEarn">refer a student</a> and earn.`,
      },
    ]),

    LOAD_CUSTOMER_NUMBER: signedIn(({ account }) => ({
      customercarePhoneNumber: profile(account).customercarePhoneNumber,
    })),
  }),

  pageActions: [
    {
      label: 'Save the missing information',
      isOffered: ({ account, path }) =>
        path === '/branch/editCategory' && due(account).incompleteTopic !== null,
      run: ({ account }) => {
        due(account).incompleteTopic = null;
        return 'This category is complete.';
      },
    },
  ],
};
