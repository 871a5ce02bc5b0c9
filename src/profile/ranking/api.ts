import { doneUnlessRefused } from '@/services/network/changes';
import {
  amount,
  anything,
  either,
  exactFlag,
  flag,
  list,
  number,
  record,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export type RankerDocument = ValueOf<typeof readRanker>;
export type StandOutDetails = ValueOf<typeof server.rows.FETCH_STAND_OUT_DETAILS>;
export type CategoryRanking = ValueOf<typeof server.rows.FETCH_CATEGORY_RANKINGS>;
export type BoostDetails = ValueOf<typeof server.rows.FETCH_BOOST_VELSCORE_PAGE_DETAILS>;
export type CoinTable = ValueOf<typeof server.rows.FETCH_COINS_FOR_CATEGORY>;
export type PendingRankingFactor = ValueOf<typeof readFactor>;

type Id = string | number | undefined;

const readRanker = record({
  memberId: text,
  image_extension: text,
  name: text,
  locality: text,
  /** The Vel Score. */
  searchRank: number,
  partnershipTier: text,
  verifiedBadgeEnabled: number,
  /** 1 and true are told apart, and so are 0 and false. */
  certifiedTutor: either(exactFlag, number),
  studentsTaught: number,
  recommendationCount: number,
  answerCount: number,
  avgFeeChargedPerStudent: amount,
  /** From 0 to 1. */
  conversionRate: number,
  lastLogin: textOrNumber,
  demoAvailabilityEnabled: flag,
  pricingType: text,
});

const rankingFields = {
  boostStatus: flag,
  positionAndRanks: record({
    hideTheRankingBlock: flag,
    showRankBlock: flag,
    topDocuments: list(readRanker),
    /** The provider among the nearest competitors, in the order of their ranks. */
    closeCmptrDocuments: list(readRanker),
    position: number,
    totalCount: number,
    getCertifiedLink: anything,
  }),
};

/** Labels and ids, aligned by their places. */
const categoryFields = { topiclist: list(text), branchTopicList: list(textOrNumber) };

const readFactor = record({
  shortName: text,
  name: text,
  labelForIndividuals: text,
  score: number,
  cta: text,
});

export const server = requestsOf({
  FETCH_STAND_OUT_DETAILS: record({
    ...rankingFields,
    ...categoryFields,
    showRank: exactFlag,
    selectedBranchTopicId: textOrNumber,
    person: record({ id: textOrNumber, city: text }),
    providerInstance: record({ id: textOrNumber }),
    eligibleForAssuredPartnership: flag,
  }),
  FETCH_CATEGORY_RANKINGS: record(rankingFields),
  FETCH_PENDING_VEL_SCORE_FACTORS: record({
    pendingRankingFactors: list(readFactor),
    providerInstance: textOrNumber,
    isTopTutor: flag,
  }),
  FETCH_BOOST_VELSCORE_PAGE_DETAILS: record({
    ...categoryFields,
    isPhoto: flag,
    isMemberPremium: flag,
    checkIfIsShowCoins: flag,
    /** Hardly sent while a gate is closed. */
    coinToScore: number,
    userCoinBalance: amount,
    providerInstance: textOrNumber,
    boostEnable: flag,
    /** "DD-MM-YYYY". */
    boostExpiryDate: text,
    boostCoins: amount,
  }),
  FETCH_COINS_FOR_CATEGORY: record({ selectedCategoryCoins: list(text), allCategoryCoins: list(text) }),
  SAVE_BOOST_CONFIG: serverReply,
});

export const loadStandOutDetails = () => server.get('FETCH_STAND_OUT_DETAILS');

export const loadCategoryRanking = ({ providerInstance, person }: StandOutDetails, categoryId: Id) =>
  server.get('FETCH_CATEGORY_RANKINGS', {
    index: categoryId,
    providerInstance: providerInstance?.id,
    person: person?.id,
  });

export const loadPendingFactors = () => server.get('FETCH_PENDING_VEL_SCORE_FACTORS');

export const loadBoostDetails = () => server.get('FETCH_BOOST_VELSCORE_PAGE_DETAILS');

export const loadCoinTable = (providerInstance: Id, categoryId: Id) =>
  server.get('FETCH_COINS_FOR_CATEGORY', { index: categoryId, providerInstance });

/** The date is written "DD/MM/YYYY". */
export const saveBoost = async (providerInstance: Id, boostCoins: string, boostExpiryDate: string) =>
  doneUnlessRefused(
    await server.post('SAVE_BOOST_CONFIG', {
      providerInstance,
      boostEnable: true,
      boostCoins,
      boostExpiryDate,
    }),
  );

export const disableBoost = async (providerInstance: Id) =>
  doneUnlessRefused(await server.post('SAVE_BOOST_CONFIG', { providerInstance, boostEnable: false }));
