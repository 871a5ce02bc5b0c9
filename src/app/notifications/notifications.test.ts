import { fakeServer, settled, signIn } from '@test/fakeServer';
import type { PushData, PushMessage } from '@/platform/messages/push';
import { openPage } from '@/platform/outside/browser';
import { phone } from '@/platform/pretend/phone';
import { phoneState } from '@/platform/pretend/phoneState';
import { AnalyticsLogger } from '@/services/AnalyticsLogger';
import { NavigationService } from '@/services/navigation/NavigationService';
import { newsCount } from '@/services/news';
import { signOut } from '@/services/session/signOut';
import { dismissSnackBar } from '@/services/snackBar';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { store } from '@/services/store/store';
import { listenForPushes } from '../startup/pushMessages';

const server = fakeServer();
const logged = (wanted: string) => phone.log().filter(({ action }) => action === wanted);
const openOver = jest.fn();

beforeAll(listenForPushes);
beforeEach(() => {
  phone.reset();
  openOver.mockClear();
  jest.spyOn(NavigationService, 'isHomeOpen').mockReturnValue(true);
  jest.spyOn(NavigationService, 'openOver').mockImplementation(openOver);
});
afterEach(() => jest.useRealTimers());
afterAll(() => dismissSnackBar());

async function press(data: PushData) {
  phone.pressNotification(data);
  await settled();
}

const HELPDESK = JSON.stringify({ author: 'Mira', message: 'Hello', notificationId: 4, avatar: null });

test.each<[PushData, object[], string[]]>([
  [{ title: 'Hi', body: 'There', badge: '3', customData: '{' }, [{ title: 'Hi', body: 'There' }], ['3']],
  [{ title: 'Hi', badge: 'many' }, [{ title: 'Hi' }], []],
  [{ data: HELPDESK, badge: '3' }, [{ id: '4', title: 'New Message From Mira', body: 'Hello' }], []],
  [{ data: '{', title: 'Hi' }, [], []],
  [{ body: 'Silent', badge: '3' }, [], []],
  [{ customData: '{}', title: '' }, [], []],
])('the push %j shows %j and the badge %j, in front and behind', async (data, shown, badges) => {
  await signIn();
  for (const background of [false, true]) {
    phone.reset();
    phone.os('ios');
    phone.push(data, { background });
    await settled();
    expect(logged('notified').map(({ detail }) => detail)).toMatchObject(shown);
    expect(logged('set badge').map(({ subject }) => subject)).toEqual(badges);
  }
});

const WORDS = { title: 'Hi', body: 'There' };

test.each<PushMessage>([
  { data: WORDS },
  { data: { destination: 'Browser' }, notification: WORDS },
  { data: { customData: '{}' }, notification: WORDS },
  { data: WORDS, notification: WORDS },
])(
  'the message %j is one notification, in front and behind, and stays one when it comes twice',
  async (message) => {
    await signIn();
    for (const background of [false, true]) {
      phone.reset();
      for (const times of [1, 2]) {
        phone.receive({ messageId: 'push-1', ...message }, { background });
        await settled();
        expect(logged('notified')).toHaveLength(times);
      }
      const [first, second] = logged('notified').map(({ detail }) => detail);
      expect(first).toMatchObject({ ...WORDS, data: message.data });
      expect(second).toEqual(first);
      if (!background) expect(first).toHaveProperty('id', 'push-1');
    }
  },
);

test('a press is news, as the phone may have shown the notification by itself', async () => {
  await signIn();
  const before = newsCount();
  await press({ destination: 'DEFAULT' });
  expect(newsCount()).toBeGreaterThan(before);
});

test('a sign-out ends the pushes, and takes back what they have shown', async () => {
  await signIn();
  phone.os('ios');
  phone.push({ title: 'Hi', badge: '3' });
  await settled();
  expect(phoneState().notification?.title).toBe('Hi');
  await signOut();
  expect(phoneState().notification).toBeUndefined();
  expect(logged('set badge').map(({ subject }) => subject)).toEqual(['3', '0']);
  expect(logged('deleted push token')).toHaveLength(1);

  const call = { messageType: 'INCOMING_CALL', messageId: 1, member: 41 };
  for (const data of [{ title: 'Hi' }, { customData: JSON.stringify(call) }]) phone.push(data);
  await settled();
  await settled();
  expect([phoneState().notification, phoneState().call]).toEqual([undefined, undefined]);
});

test("the score's page is asked for with the ranking's id, and with the last one when the ranking fails", async () => {
  await signIn();
  const pages = jest.spyOn(AnalyticsLogger, 'logEvent');
  for (const ranking of [{ branchTopicId: 12 }, 'no JSON']) {
    pages.mockClear();
    server.answerWith = ({ url }) => (url.includes('providerRankings') ? ranking : { _lt: 'once' });
    await press({ destination: 'VEL_SCORE' });
    await settled();
    expect(pages).toHaveBeenCalledWith('MW_PAGE_VIEWS', {
      url: expect.stringMatching(/velScoreLog\?id=12$/),
    });
  }
});

test.each([
  [true, [['Dashboard'], ['BuyMoreCoinsPage', { isCoinsPage: true }]], 0],
  [false, [['Dashboard']], 1],
])('with a retail plan %s, coins are bought at %j or on %i page', async (isRetailPlan, screens, pages) => {
  jest.useFakeTimers();
  await signIn();
  await StorageUtils.updateUserDetail({ userid: 7, isRetailPlan });
  await press({ messageType: 'BUY_COINS' });
  await jest.advanceTimersByTimeAsync(1000);
  await settled();
  expect(openOver.mock.calls).toEqual(screens);
  expect(server.requests).toHaveLength(pages);
});

test('a press that is still on its way opens nothing for the next account', async () => {
  await signIn(7);
  await press({ destination: 'VEL_SCORE' });
  const ranking = await server.request();
  await signIn(8);
  ranking.answer({ branchTopicId: 12 });
  await settled();
  await settled();
  expect(server.requests).toHaveLength(1);
});

test('the step after home is left out when something else has been opened meanwhile', async () => {
  jest.useFakeTimers();
  await press({ messageType: 'TRIAL_CLASS_BOOKED' });
  jest
    .spyOn(NavigationService, 'openScreens')
    .mockReturnValueOnce([{ name: 'Dashboard' }, { name: 'Awards' }]);
  await jest.advanceTimersByTimeAsync(500);
  expect(openOver.mock.calls).toEqual([['Dashboard']]);
});

test.each([{ seekerMemberId: 7 }, { batchId: 6 }])(
  'a pressed message of %j is loaded into its open chat',
  async (about) => {
    const loads = () => store.getState().filter.refreshChatScreenCount;
    const before = loads();
    await press({ destination: 'CONTACTED_CHAT_BOX', customData: JSON.stringify(about) });
    expect(loads() - before).toBe(1);
  },
);

test('a page of the marketplace gives way to what a press opens', async () => {
  const closed = openPage('https://a.example/plans');
  await press({ destination: 'RankingsPage' });
  await closed;
  expect(openOver).toHaveBeenCalled();
});

test('an address that is no web page is not opened', async () => {
  await press({ destination: 'Browser', url: 'javascript:alert(1)' });
  await press({ destination: 'Browser', url: 'https://a.example/tip' });
  expect(logged('opened page').map(({ subject }) => subject)).toEqual(['https://a.example/tip']);
});
