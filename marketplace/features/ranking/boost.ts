import { type Feature, HttpError, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { atHour, daysLater, formatTime, isAccepted, planDaysLeftOf, profileOf, readTime } from '../../tables';
import type { Account } from '../../world/accounts';
import type { World } from '../../world/world';
import { categoryListsOf, categoryPlaceOf, ladderOf, providerIdOf } from './ladder';
import { boosting, boostScoreOf, SCORE_PER_COIN, settledBoost } from './score';

const TOP_RANKS = [0, 1, 2];

export const scoreBoost: Feature = {
  endpoints: handlers({
    FETCH_BOOST_VELSCORE_PAGE_DETAILS: signedIn(({ world, account }) => {
      const boost = settledBoost(world, account);
      const gates = gatesOf(world, account);
      if (!gates.isPhoto) return gates;
      return {
        ...gates,
        ...categoryListsOf(world, account),
        coinToScore: SCORE_PER_COIN,
        userCoinBalance: account.coins,
        providerInstance: providerIdOf(account),
        boostEnable: boost?.isOn ?? false,
        boostExpiryDate: boost && formatTime(account, boost.lastDay, 'DD-MM-YYYY'),
        boostCoins: boost?.coinsPerDay ?? 0,
      };
    }),

    FETCH_COINS_FOR_CATEGORY: signedIn(({ world, account, params }) => {
      const chosen = categoryPlaceOf(world, account, params.number('index'));
      if (chosen < 0) throw new HttpError(404, 'No such category');
      const coinsFor = (rank: number, categoryPlace: number) => {
        const { score, rivalScores } = ladderOf(world, account, categoryPlace);
        const lacking = (rivalScores[rank] ?? 0) - score + boostScoreOf(world, account);
        return Math.max(0, Math.ceil(lacking / SCORE_PER_COIN));
      };
      const { topiclist } = categoryListsOf(world, account);
      return {
        selectedCategoryCoins: TOP_RANKS.map((rank) => String(coinsFor(rank, chosen))),
        allCategoryCoins: TOP_RANKS.map((rank) =>
          String(Math.max(...topiclist.map((_, place) => coinsFor(rank, place)))),
        ),
      };
    }),

    SAVE_BOOST_CONFIG: signedIn(({ world, account, params }) => {
      const before = settledBoost(world, account);
      if (!params.flag('boostEnable')) {
        if (before) before.isOn = false;
        return { success: true };
      }
      if (Object.values(gatesOf(world, account)).includes(false)) {
        return { success: false, message: 'A boost needs a profile photo, a plan and coins.' };
      }
      const coinsPerDay = params.number('boostCoins', 0);
      const lastDay = readTime(account, params.text('boostExpiryDate'), 'DD/MM/YYYY') ?? 0;
      const nextDay = atHour(account, daysLater(account, world.clock.now(), 1));
      if (!Number.isInteger(coinsPerDay) || coinsPerDay <= 0 || lastDay < nextDay) {
        return { success: false, message: 'Please enter coins, and an end date after today.' };
      }
      boosting(account).boost = { isOn: true, coinsPerDay, lastDay, nextDay, paid: before?.paid };
      return { success: true };
    }),
  }),
};

function gatesOf(world: World, account: Account) {
  return {
    isPhoto: isAccepted(profileOf(world, account).photo),
    isMemberPremium: planDaysLeftOf(world, account) > 0,
    checkIfIsShowCoins: account.coins > 0,
  };
}
