import type { RankerDocument } from '@/profile/ranking/api';
import { type Feature, HttpError, signedIn } from '../../core/feature';
import { handlers, type Written } from '../../core/handlers';
import {
  enrolledStudents,
  FIRST_NAMES,
  LAST_NAMES,
  nth,
  paymentsOf,
  profileOf,
  standing,
  sumOf,
} from '../../tables';
import { type Account, fullName } from '../../world/accounts';
import { MINUTE } from '../../world/clock';
import type { World } from '../../world/world';
import { inboxFields } from '../enquiries';
import { categoryListsOf, categoryPlaceOf, ladderOf, providerIdOf, ranked } from './ladder';
import { boostScoreOf, factorsOf } from './score';

const TOP_COUNT = 3;
const FIRST_RIVAL_ID = 600_001;

export const rankings: Feature = {
  endpoints: handlers({
    FETCH_STAND_OUT_DETAILS: signedIn(({ world, account }) => {
      const categories = categoryListsOf(world, account);
      return {
        ...rankingOf(world, account, 0),
        ...categories,
        // A free tutor has no rank of their own, but is shown the partners'.
        showRank: ranked(account).showRank || account.tutorType === 'FREE_TUTOR',
        selectedBranchTopicId: categories.branchTopicList[0],
        person: { id: account.memberId, city: addressPart(world, account, -1) },
        providerInstance: { id: providerIdOf(account) },
        eligibleForAssuredPartnership: account.tutorType === 'FREE_TUTOR',
      };
    }),

    FETCH_CATEGORY_RANKINGS: signedIn(({ world, account, params }) => {
      const place = categoryPlaceOf(world, account, params.number('index'));
      if (place < 0) throw new HttpError(404, 'No such category');
      return rankingOf(world, account, place);
    }),

    FETCH_PENDING_VEL_SCORE_FACTORS: signedIn(({ world, account }) => ({
      pendingRankingFactors: [
        ...(account.isTransactionTutor ? [] : [{ shortName: 'APPLY_FOR_BRIVOLO_PARTNERSHIP' }]),
        { name: 'Velscore Boost', labelForIndividuals: 'Boost your Vel Score' },
        { name: 'Teach on Brivolo LIVE', labelForIndividuals: 'Teach on Brivolo LIVE', score: 1 },
        ...factorsOf(world, account)
          .filter(({ isDone }) => !isDone)
          .map(({ name, label, score, cta }) => ({ name, labelForIndividuals: label, score, cta })),
      ],
      providerInstance: providerIdOf(account),
      isTopTutor: ['ASSURED', 'SUPER_TUTOR'].includes(account.tutorType),
    })),
  }),
};

function rankingOf(world: World, account: Account, categoryPlace: number) {
  const { score, rivalScores, position } = ladderOf(world, account, categoryPlace);
  const rankers = rivalScores.map((rivalScore, place) =>
    rival(world, place + 17 * categoryPlace, rivalScore),
  );
  rankers.splice(position - 1, 0, ownDocument(world, account, score));
  const firstNearby = account.tutorType === 'FREE_TUTOR' ? position - 1 : Math.max(position - 2, 0);
  return {
    boostStatus: boostScoreOf(world, account) > 0,
    positionAndRanks: {
      showRankBlock: categoryListsOf(world, account).topiclist.length > 0,
      topDocuments: rankers.slice(0, TOP_COUNT),
      closeCmptrDocuments: rankers.slice(firstNearby, position + 1),
      position,
      totalCount: rankers.length,
    },
  };
}

function ownDocument(world: World, account: Account, searchRank: number): Written<RankerDocument> {
  const { isCertified, presentTier } = standing(account);
  const students = enrolledStudents(world, account);
  const fees = sumOf(students, (student) =>
    sumOf(paymentsOf(world, student), ({ instalment }) => instalment.amount),
  );
  return {
    memberId: String(account.memberId),
    name: fullName(account),
    locality: addressPart(world, account, -2),
    searchRank,
    partnershipTier: account.tutorType,
    verifiedBadgeEnabled: profileOf(world, account).identity?.status === 'ACTIVE' ? 1 : 0,
    certifiedTutor: isCertified ? 1 : false,
    studentsTaught: students.length,
    recommendationCount: profileOf(world, account).positiveReviews,
    avgFeeChargedPerStudent: fees / (students.length || 1),
    lastLogin: world.clock.now(),
    demoAvailabilityEnabled: inboxFields(account).demoAvailabilityStatus,
    pricingType: presentTier,
  };
}

function rival(world: World, number: number, searchRank: number): Written<RankerDocument> {
  return {
    memberId: String(FIRST_RIVAL_ID + number),
    image_extension: 'png',
    name: `${nth(FIRST_NAMES, number + 3)} ${nth(LAST_NAMES, 3 * number + 5)}`,
    locality: nth(['Indiranagar', 'Jayanagar', 'HSR Layout', 'Whitefield', 'Malleswaram'], number),
    searchRank,
    partnershipTier: nth(['SUPER_TUTOR', 'ASSURED', 'STANDARD', 'STANDARD'], number),
    verifiedBadgeEnabled: 1,
    certifiedTutor: number % 2 === 0 ? 1 : false,
    studentsTaught: 2 * searchRank,
    recommendationCount: Math.floor(searchRank / 3),
    answerCount: nth([48, 12, 31, 5], number),
    avgFeeChargedPerStudent: 115.5 * searchRank,
    conversionRate: nth([0.42, 0.355, 0.28, 0.19], number),
    lastLogin: new Date(world.clock.now() - nth([12, 190, 2000, 5000], number) * MINUTE).toISOString(),
    demoAvailabilityEnabled: number % 3 !== 2,
    pricingType: nth(['BUSINESS', 'PRO', 'STARTER'], number),
  };
}

/** Of "560034, Koramangala, Bangalore", counted from its end. */
const addressPart = (world: World, account: Account, place: number) =>
  profileOf(world, account).locality.split(', ').at(place);
