import { daysLater, introVideos, isAccepted, profileOf, spendCoins, sumOf, webMediaOf } from '../../tables';
import { type Account, defineAccountFields } from '../../world/accounts';
import { defineTable, type World } from '../../world/world';

export const SCORE_PER_COIN = 2;

interface Boost {
  isOn: boolean;
  coinsPerDay: number;
  /** Both are the starts of days. */
  lastDay: number;
  nextDay: number;
  /** The latest day that was paid for. */
  paid?: { coins: number; until: number };
}

export const boosting = defineAccountFields({ boost: null as Boost | null });

type Factor = { name: string; label: string; score: number; cta: string; isDone: boolean };

/** What a provider can add to the profile for a higher Vel Score. */
export function factorsOf(world: World, account: Account): Factor[] {
  const { photo, identity } = profileOf(world, account);
  const { photos, videos, documents } = webMediaOf(world, account);
  const factor = (name: string, label: string, score: number, path: string, done: unknown) => ({
    name,
    label,
    score,
    cta: `${path}?providerId=\${providerId}`,
    isDone: Boolean(done),
  });
  return [
    factor('Profile Photo', 'Upload your profile photo', 15, '/provider/photo', isAccepted(photo)),
    factor(
      'Intro Video',
      'Upload an Intro Video',
      12,
      '/provider/introVideo',
      introVideos.of(world, account)[0],
    ),
    factor('Identity', 'Verify your identity', 10, '/newProvider/addIdentityDocument', isAccepted(identity)),
    factor('Photos', 'Add photos of your classes', 5, '/gallery/photos', photos),
    factor('Videos', 'Add a video of a class', 8, '/gallery/videos', videos),
    factor('Documents', 'Share your study material', 4, '/gallery/documents', documents),
  ];
}

const earnedScore = (world: World, account: Account) =>
  sumOf(factorsOf(world, account), ({ score, isDone }) => (isDone ? score : 0));

const seededScores = defineTable(
  (world) => new Map(world.accounts.all.map((account) => [account, earnedScore(world, account)])),
);

/** Takes the coins of the days that have begun since it was last asked. A day that cannot be paid is left out. */
export function settledBoost(world: World, account: Account): Boost | null {
  const { boost } = boosting(account);
  while (boost?.isOn && boost.nextDay <= world.clock.now()) {
    const until = daysLater(account, boost.nextDay, 1);
    boost.isOn = boost.nextDay <= boost.lastDay;
    if (boost.isOn && spendCoins(world, account, boost.coinsPerDay, 'BOOST')) {
      boost.paid = { coins: boost.coinsPerDay, until };
    }
    boost.nextDay = until;
  }
  return boost;
}

export function boostScoreOf(world: World, account: Account) {
  const paid = settledBoost(world, account)?.paid;
  return paid && world.clock.now() < paid.until ? paid.coins * SCORE_PER_COIN : 0;
}

/** What has come to the account's seeded Vel Score, or gone from it. */
export const gainedScore = (world: World, account: Account) =>
  earnedScore(world, account) - (seededScores(world).get(account) ?? 0) + boostScoreOf(world, account);
