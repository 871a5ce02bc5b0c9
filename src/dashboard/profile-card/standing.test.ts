import { rankOf, ratingOf } from './standing';

const REVIEWS = '/providerRecommendation/branchReviewCount';
const INVITE = '/invitation/newInvitation';

test.each([
  [
    { showRank: true, rank: 3, reviews: 4.25 },
    { text: '3', medal: 'rank_3' },
    { text: '4.3', path: REVIEWS },
  ],
  [{ showRank: true, rank: 4, reviews: 4 }, { text: '4' }, { text: '4.0', path: REVIEWS }],
  [{ showRank: true, rank: 0, reviews: 0 }, { text: '-' }, { path: REVIEWS }],
  [{ showRank: false, rank: 1, reviews: 5 }, { text: '-' }, { path: INVITE }],
  [{ showRank: true }, { text: '-' }, { path: INVITE }],
])('rank and rating of %j', (reply, rank, rating) => {
  expect([rankOf(reply), ratingOf(reply)]).toEqual([rank, rating]);
});
