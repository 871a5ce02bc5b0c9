import { fakeServer, settled, signIn } from '@test/fakeServer';
import { phone } from '@/platform/pretend/phone';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { endSession } from '@/services/session/endSession';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { checkForNotificationSetting, onFocusFunction, type Popup } from './duePopups';

const DAY = 86_400_000;
const NOW = new Date(2027, 0, 10, 12);

const server = fakeServer();
let shown: string[] = [];
const show = ({ kind }: Popup) => void shown.push(kind);
const batches = () => server.requests.filter(({ url }) => url === ApiEndpoints.INTERSTITIAL_POPUP).length;

beforeEach(async () => {
  jest.useFakeTimers({ now: NOW, doNotFake: ['nextTick', 'queueMicrotask'] });
  phone.reset();
  shown = [];
  await signIn();
  server.answerWith = () => ({});
});
afterEach(() => jest.useRealTimers());

test.each([
  [undefined, 1],
  [DAY, 0],
  [DAY + 1, 1],
])('with the last batch %s ms ago, two focus steps at once send %d', async (age, sent) => {
  await StorageUtils.setLastFetchTime(age && NOW.getTime() - age);
  onFocusFunction(show);
  onFocusFunction(show);
  await settled();
  expect(batches()).toBe(sent);
});

test('a batch that failed is not sent again that day', async () => {
  server.answerWith = undefined;
  onFocusFunction(show);
  await settled();
  for (const request of server.requests) request.lose();
  await settled();
  onFocusFunction(show);
  await settled();
  expect([batches(), shown]).toEqual([1, []]);
});

test.each([
  [{ success: true, toShowAppReviewPopUp: true }, ['appRating', 'coins']],
  [{ success: true, toShowAppReviewPopUp: true, nextStep: 'CREATE_CONTACT' }, ['coins']],
  [{ success: false, toShowAppReviewPopUp: true, interstitialData: { id: 1, heading: 'Exams' } }, []],
  [
    { sucess: true, interstitialData: { id: 1, heading: 'Exams' }, toShowMissingAttributePopUp: true },
    ['interstitial', 'missingInformation'],
  ],
  [{ sucess: true, interstitialData: null }, []],
  [{ sucess: true, interstitialData: { id: 1 } }, []],
])('the replies %j raise %j', async (reply, popups) => {
  server.answerWith = () => reply;
  onFocusFunction(show);
  await settled();
  expect(shown.sort()).toEqual(popups);
});

test("a sign-out in the middle leaves no date that would cost the next account its day's pop-ups", async () => {
  onFocusFunction(show);
  await Promise.all([checkForNotificationSetting(show), endSession()]);
  await settled();
  expect(await StorageUtils.getLastFetchTime()).toBeUndefined();
  expect(await StorageUtils.getFromDateForNotificationCheck()).toBeUndefined();
});

test.each([
  ['android', false, undefined, true],
  ['android', false, 4, true],
  ['android', false, 3, false],
  ['android', true, 4, false],
  ['ios', false, 4, false],
] as const)(
  '%s, notifications allowed: %s, last check %s days ago: reminds: %s',
  async (os, notificationsAllowed, days, reminds) => {
    phone.set({ os, notificationsAllowed });
    if (days) await StorageUtils.setFromDateForNotificationCheck(new Date(2027, 0, 10 - days));
    await checkForNotificationSetting(show);
    expect(shown).toEqual(reminds ? ['notifications'] : []);
    expect(await StorageUtils.getFromDateForNotificationCheck()).toBe(new Date(2027, 0, 10).toISOString());
  },
);
