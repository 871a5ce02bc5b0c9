import { DESTINATION, WEB_STEP } from '@/services/navigation/DESTINATION';
import { type OpenScreen, stackAfterNavigating, stackAfterReplacing } from '@/services/navigation/stackRules';
import { routeTable } from './routeTable';

const home = {
  key: 'home',
  name: 'DashboardNavigationDrawer',
  params: { routeName: 'CALENDAR', demoNav: 'Cancelled' },
};
const chat = (seekerMemberId?: unknown, key?: string) => ({
  key,
  name: 'NewMessageScreen',
  params: { seekerMemberId },
});
const student = (attendeeId: number, key?: string) => ({
  key,
  name: 'LiveStudentView',
  params: { enquiryItem: { attendeeId } },
});
const coinPacks = { key: 'coins', name: 'BuyMoreCoinsPage', params: { isCoinsPage: true } };
const awards = { key: 'awards', name: 'Awards' };
const welcome = { key: 'welcome', name: 'HomeScreen' };

test('every step leads to a route', () => {
  const unknown = Object.values(DESTINATION).filter((route) => route !== WEB_STEP && !routeTable[route]);
  expect(unknown).toEqual([]);
});

test.each<[string, OpenScreen[], OpenScreen, string[]]>([
  ['the same subject returns, as number or text', [home, chat(5, 'a'), awards], chat('5'), ['home', 'a']],
  ['another subject opens on top', [home, chat(5, 'a')], chat(6), ['home', 'a', 'new']],
  [
    'no subject returns to the nearest',
    [home, chat(5, 'a'), chat(6, 'b'), awards],
    chat(),
    ['home', 'a', 'b'],
  ],
  ['a subject inside a record returns', [home, student(5, 'a'), student(6, 'b')], student(5), ['home', 'a']],
  [
    'an extension, which has no plan yet, is not the order that is open',
    [home, { key: 'order', name: 'OrderSummaryPage', params: { pricingPlanId: 112, tierName: 'GOLD' } }],
    { name: 'OrderSummaryPage', params: { tierName: 'GOLD' } },
    ['home', 'order', 'new'],
  ],
  [
    'the partnership plans are not the coin packs',
    [home, coinPacks],
    { name: 'BuyMoreCoinsPage' },
    ['home', 'coins', 'new'],
  ],
  [
    'coins that are bought for the student of a notification are not those for the one before',
    [home, coinPacks, { key: 'enquiry', name: 'TransactionEnquiryPage', interrupts: true }],
    { ...coinPacks, key: undefined },
    ['home', 'coins', 'enquiry', 'new'],
  ],
  ['home is one screen under two names', [home, awards], { name: 'Dashboard' }, ['home']],
  ['nothing stays under home', [{ key: 'survey', name: 'NpsPage' }], { name: 'Dashboard' }, ['new']],
  ['the other stack stands alone', [welcome], { name: 'ProfileClosed' }, ['new']],
  ['a route of both stacks opens on top', [welcome], { name: 'FullScreenVideoView' }, ['welcome', 'new']],
  ['the loading screen starts afresh', [home], { name: 'AuthLoadingScreen' }, ['new']],
  ['an unknown name opens nothing', [home], { name: 'Nowhere' }, ['home']],
])('%s', (_, stack, target, keys) => {
  expect(stackAfterNavigating(stack, target, routeTable).map(({ key }) => key ?? 'new')).toEqual(keys);
});

test('a replaced screen leaves no older copy of the new one right below it', () => {
  const [first, photo, summary] = [
    { key: 'first', name: 'VerifyPhone' },
    { key: 'photo', name: 'UploadPhotoEnrollPage' },
    { key: 'summary', name: 'SummaryPage' },
  ];
  const replaced = (...stack: OpenScreen[]) =>
    stackAfterReplacing(stack, { name: 'UploadPhotoEnrollPage' }, routeTable).map(({ key }) => key ?? 'new');
  expect(replaced(first, photo, summary)).toEqual(['first', 'new']);
  expect(replaced(first, summary, summary)).toEqual(['first', 'summary', 'new']);
});

test('returning merges parameters, but an old choice of tab is not repeated', () => {
  const [returned] = stackAfterNavigating(
    [home, awards],
    { name: 'Dashboard', params: { x: 1 } },
    routeTable,
  );
  expect(returned?.params).toEqual({ demoNav: 'Cancelled', x: 1 });
});
