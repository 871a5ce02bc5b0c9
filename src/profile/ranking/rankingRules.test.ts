import { areCoinsValid, isLastDayValid, storedDateText } from './boost/boostRules';
import {
  compactRank,
  formatLastLogin,
  isRankingShown,
  nearbyRanks,
  showsVerified,
} from './rankings/rankingRules';
import { adviceFor, factorAction } from './scoreActions';

beforeEach(() => jest.useFakeTimers({ now: new Date(2027, 0, 15, 18) }));
afterEach(() => jest.useRealTimers());

test.each([
  [
    ['a', 'me', 'b', 'c'],
    [13, 14, 15, 16],
  ],
  [
    ['a', 'b'],
    [15, 16],
  ],
])('the neighbours %j of rank 14 hold %j', (ids, ranks) => {
  const nearby = ids.map((memberId) => ({ memberId }));
  expect(nearbyRanks(nearby, 'me', 14).map(({ rank }) => rank)).toEqual(ranks);
});

test('ranks above 999 are shortened', () => {
  expect([999, 1000, 1150, 1250, 12345].map(compactRank)).toEqual(['999', '1.0k', '1.1k', '1.3k', '12.3k']);
});

test.each([
  [0.5, 'Now'],
  [1, '1 minutes ago'],
  [-5, '5 minutes ago'],
  [60, '1 hours ago'],
  [36 * 60, 'Yesterday'],
  [49 * 60, '2 days ago'],
])('a login %d minutes back reads "%s"', (minutes, text) => {
  const time = new Date(2027, 0, 15, 18).getTime() - minutes * 60_000;
  expect([formatLastLogin(time), formatLastLogin(new Date(time).toISOString())]).toEqual([text, text]);
});

test.each([
  [{ positionAndRanks: { showRankBlock: true } }, true],
  [{ positionAndRanks: { showRankBlock: true }, showRank: false }, false],
  [{ positionAndRanks: { showRankBlock: true, hideTheRankingBlock: true } }, false],
  [{ positionAndRanks: {} }, false],
])('%j shows a ranking: %s', (details, isShown) => {
  expect(isRankingShown(details)).toBe(isShown);
});

test.each([
  ['STANDARD', 1, true, true],
  ['ASSURED', false, false, true],
  ['ASSURED', false, true, false],
  ['SUPER_TUTOR', 1, false, false],
])('tier %s, certified %s, own row %s: verified %s', (partnershipTier, certifiedTutor, isOwn, isShown) => {
  expect(showsVerified({ verifiedBadgeEnabled: 1, partnershipTier, certifiedTutor }, isOwn)).toBe(isShown);
});

test('a boost needs whole coins and a real day that has not passed', () => {
  const coins = ['', '0', '00', '12a', '1.5', '-5', ' 5', '007'];
  expect(coins.filter(areCoinsValid)).toEqual(['007']);
  const dates = ['No Expiry', '31/02/2027', '14/01/2027', '01/02/27', '01/02/2027x', '15/01/2027'];
  expect(dates.filter(isLastDayValid)).toEqual(['15/01/2027']);
  expect([storedDateText('05-01-2028'), storedDateText(undefined)]).toEqual(['05/01/2028', 'No Expiry']);
});

test('the next level is advised only once the server has said that the tutor is no top tutor', () => {
  const fifth = (...facts: Parameters<typeof adviceFor>) => adviceFor(...facts)[4]?.title;
  expect(fifth('STANDARD', false)).toBe('Apply for Top Tutor Partnership');
  expect(fifth('ASPIRING_TUTOR', false)).toBe('Move up to Tutor Partner level');
  expect(
    fifth('STANDARD', undefined) ?? fifth('STANDARD', true) ?? fifth('FREE_TUTOR', false),
  ).toBeUndefined();
});

test('the partnership card wins over the name, and a factor without a page opens nothing', () => {
  expect(factorAction({ shortName: 'APPLY_FOR_BRIVOLO_PARTNERSHIP', name: 'Velscore Boost' }).link).toBe(
    'Learn More',
  );
  expect(factorAction({ name: 'Photos' }).open).toBeUndefined();
});
