/*
 * Answers the success feed and the leaderboards with other tutors who are not stored anywhere: a
 * number stands for each tutor, and names, picture, tier and rating are picked by it. Both
 * endpoints first turn the offset into a page of places, then build a row for each place. The feed
 * uses the place itself as the number, while a leaderboard shifts it by where its stretch begins.
 * The same number therefore shows the same tutor wherever it turns up.
 */
import { type Feature, HttpError, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import type { Params } from '../../core/params';
import { FIRST_NAMES, LAST_NAMES, nth, TOPICS } from '../../tables';
import { HOUR } from '../../world/clock';
import type { World } from '../../world/world';

const PAGE_SIZE = 10;
const PAYMENT_COUNT = 45;

/** Each leaderboard is another stretch of the other tutors. */
const LEADERBOARDS = new Map([
  ['LAST_30_DAYS', { first: 0, count: 34 }],
  ['CURRENT_YEAR', { first: 2, count: 100 }],
  ['PREVIOUS_YEAR', { first: 5, count: 100 }],
  ['EMERGING_TUTOR', { first: 19, count: 7 }],
]);

export const partnerSuccess: Feature = {
  endpoints: handlers({
    FETCH_TUTOR_SUCCESS_COUNT: signedIn(({ world, params }) => ({
      dataList: placesOnPage(params, params.flag('fromDashboard') ? 1 : PAYMENT_COUNT).map((place) => ({
        ...storyOf(world, place),
        ...standingOf(world, place),
        title: nth(TOPICS, place).topic.topicName,
        isCertified: place % 2 === 0,
        reviews: nth([24, 8, 1, 57], place),
      })),
      totalAmount: 64_250.5,
      conversionRate: '32',
      top100TutorsLink: `${world.origin}/tutors/top-100`,
    })),

    GET_LIST_OF_TOP_PERFORMING_TUTORS: signedIn(({ world, params }) => {
      // A status that is not a key of the map ends in a 400, not in an empty board.
      const board = LEADERBOARDS.get(params.text('status'));
      if (!board) throw new HttpError(400, 'No such leaderboard');
      return {
        result: placesOnPage(params, board.count).map((place) => {
          // Rank follows the place in the board, while the tutor follows the shifted number. In
          // PREVIOUS_YEAR place 0 is number 5 with rank 1; in CURRENT_YEAR that same tutor is at
          // place 3, with rank 4.
          const number = board.first + place;
          return {
            ...otherTutor(world, number),
            ...standingOf(world, number),
            rank: place + 1,
            isTutorCertified: number % 2 === 0 ? (1 as const) : (0 as const),
            reviewsCount: nth([24, 8, 1, 57], number),
          };
        }),
      };
    }),
  }),
};

/**
 * Gives places, not rows. With a count of 34 and an offset of 30 it returns 30 to 33, and an
 * offset at or past the count returns an empty page.
 */
const placesOnPage = (params: Params, count: number) =>
  [...Array(count).keys()].slice(params.number('offset', 0)).slice(0, PAGE_SIZE);

/**
 * There are eight portraits, so number 8 shows portrait-1 again, as number 0 does.
 */
export function otherTutor(world: World, number: number) {
  return {
    tutorName: `${nth(FIRST_NAMES, number + 6)} ${nth(LAST_NAMES, number + 11)}`,
    imageUrl: `${world.origin}/assets/app/providerApp/portrait-${(number % 8) + 1}.png`,
  };
}

function standingOf(world: World, number: number) {
  return {
    tutorSeoUrl: `${world.origin}/tutors/${number + 1}`,
    partnershipTier: nth(['ASSURED', 'STANDARD', 'SUPER_TUTOR'], number),
    ratings: nth([5, 4.5, 4], number),
  };
}

/** Another provider's success; the further down, the longer ago. */
export function storyOf(world: World, place: number) {
  // Place 0 is 2 hours old and place 3 is 2 + 5 * 3 = 17 hours old, counted from the world's clock
  // and not the system's.
  return {
    ...otherTutor(world, place),
    date: new Date(world.clock.now() - (2 + 5 * place) * HOUR).toISOString(),
    studentName: nth(FIRST_NAMES, place + 13),
  };
}
