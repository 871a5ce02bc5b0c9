export { BoostRankingPage } from './boost/BoostRankingPage';
export { RankingsPage } from './rankings/RankingsPage';
export { VelscoreIncreaseActions } from './VelscoreIncreaseActions';
