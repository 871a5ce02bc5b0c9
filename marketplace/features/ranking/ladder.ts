import { answeredCategories, profileOf, standing } from '../../tables';
import { type Account, defineAccountFields } from '../../world/accounts';
import type { World } from '../../world/world';
import { gainedScore } from './score';

/** `rank` is where the account starts in its main category. */
export const ranked = defineAccountFields(
  { showRank: true, rank: 14 },
  { partner: { rank: 7 }, newhome: { rank: 2 }, institute: { rank: 1 }, free: { showRank: false } },
);

export const providerIdOf = (account: Account) => account.memberId + 30_000;

/** The place of one of the provider's own categories; -1 for any other. */
export const categoryPlaceOf = (world: World, account: Account, id: number | undefined) =>
  answeredCategories(profileOf(world, account)).findIndex(({ branchTopicId }) => branchTopicId === id);

export function categoryListsOf(world: World, account: Account) {
  const categories = answeredCategories(profileOf(world, account));
  return {
    topiclist: categories.map(({ topicName }) => topicName),
    branchTopicList: categories.map(({ branchTopicId }) => branchTopicId),
  };
}

/** The rivals' scores stand still, best first, and the provider's own moves among them. */
export function ladderOf(world: World, account: Account, categoryPlace: number) {
  const seededScore = standing(account).memberVelscore;
  const rivalsAhead = ranked(account).rank - 1 + 5 * categoryPlace;
  const rivalScores = Array.from({ length: rivalsAhead + 110 - 7 * (categoryPlace % 10) }, (_, place) =>
    place < rivalsAhead
      ? seededScore + 3 * (rivalsAhead - place)
      : Math.floor(seededScore * 0.97 ** (place - rivalsAhead + 1)),
  );
  const score = seededScore + gainedScore(world, account);
  return { score, rivalScores, position: rivalScores.filter((rival) => rival > score).length + 1 };
}
