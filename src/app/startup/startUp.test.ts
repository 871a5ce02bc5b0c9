import { fakeServer, signIn } from '@test/fakeServer';
import { phone } from '@/platform/pretend/phone';
import { firstStepOf } from '@/services/navigation/steps';
import { settings } from '@/services/settings';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { backEffect } from './hardwareBack';
import { listenForLinks, targetOfLink } from './incomingLinks';
import { createLogInHistory, updateAppSessionCount } from './SessionCounterUtil';
import { startUp } from './startUp';

const server = fakeServer();
listenForLinks();
afterEach(() => jest.useRealTimers());

test.each([
  [{ memberEnabled: true }, { nextStep: 'SUMMARY_ENROLL' }, 'SUMMARY_ENROLL'],
  [{ memberEnabled: true }, { nextStep: 'SUMMARY_ENROLL', showNPSForm: true }, 'NPS'],
  [
    { memberEnabled: true, completeProfileUrl: '/p', profileStatus: 'INACTIVE' },
    { showNPSForm: true },
    'INACTIVE',
  ],
  [{ memberEnabled: false, completeProfileUrl: '/p', profileStatus: 'ACTIVE' }, {}, 'PROFILE_CLOSED'],
  [{ memberEnabled: false }, { nextStep: 'DASHBOARD' }, 'PROFILE_CLOSED'],
  [{ memberEnabled: false }, { nextStep: 'VERIFY_PHONE' }, 'VERIFY_PHONE'],
])('the user %j with %j starts at %s', (user, reply, step) => {
  expect(firstStepOf({ ...reply, user: { userid: 1, ...user } })).toBe(step);
});

test.each([
  [['AuthLoadingScreen'], undefined, 'nothing'],
  [['ProfileClosed'], undefined, 'askToClose'],
  [['HomeScreen', 'Login'], 'ACTIVE', 'pop'],
  [['VerifyPhone', 'SummaryPage'], 'ENROLLMENT', 'askToClose'],
  [['VerifyPhone', 'BuyCoinsPageForAuth'], 'ENROLLMENT', 'nothing'],
  [['BuyCoinsPageForAuth', 'OrderSummaryPageForAuth'], 'ENROLLMENT', 'pop'],
])('Back on %j with status %s: %s', (stack, status, effect) => {
  const screens = stack.map((name) => ({ name }));
  expect(backEffect(screens, status)).toBe(effect);
});

test.each([
  ['https://b.example/course2/liveClass?x=1&id=42', { kind: 'liveClass', id: '42' }],
  ['https://b.example/course2/liveClass?id=42%26admin=1', undefined],
  ['https://b.example/course2/liveClass?paid=42', undefined],
  ['https://b.example/other?id=42&x=1', undefined],
  ['https://b.example/course2/liveClass&id=42', undefined],
  ['BrivoloShare://course2/liveClass?id=42', { kind: 'sharedItems' }],
  ['https://b.example/list?showReducedCoins=true&id=1', { kind: 'reducedCoins' }],
  ['brivoloshare://files', { kind: 'sharedItems' }],
])('the link %s leads to %j', (link, target) => {
  expect(targetOfLink(link)).toEqual(target);
});

test.each([
  ['ios', '/register/resetPassword?key=a1', true],
  ['ios', '/course2/liveClass?id=42', false],
  ['ios', '.elsewhere.example/', false],
  ['android', '/register/resetPassword?key=b2', false],
] as const)('on %s the link …%s is passed on to the browser: %s', (os, rest, isPassedOn) => {
  phone.os(os);
  const url = settings.SERVER_BASE_URL + rest;
  phone.openLink(url);
  expect(phone.log().some(({ subject }) => subject === url)).toBe(isPassedOn);
});

test('the number on an iPhone’s icon goes whenever the app comes to the front', async () => {
  server.answerWith = () => ({});
  phone.os('ios');
  const stop = startUp();
  await phone.background();
  stop();
  await phone.background();
  const badges = phone.log().filter(({ action }) => action === 'set badge');
  expect(badges.map(({ subject }) => subject)).toEqual(['0', '0']);
});

test('only a change of screen after a break of over 30 minutes is a login, and only once', async () => {
  jest.useFakeTimers();
  server.answerWith = () => ({});
  await signIn();
  const sentAfter = async (minutes: number) => {
    jest.setSystemTime(Date.now() + minutes * 60_000);
    await Promise.all([createLogInHistory(), createLogInHistory()]);
    return server.requests.length;
  };
  expect([await sentAfter(0), await sentAfter(29), await sentAfter(29), await sentAfter(31)]).toEqual([
    0, 0, 0, 1,
  ]);
});

test('launches are counted by the week', async () => {
  const counts = [];
  for (const day of [1, 1, 8, 9]) {
    jest.useFakeTimers({ now: new Date(2026, 2, day, 12) });
    await updateAppSessionCount();
    counts.push(await StorageUtils.getSessionCount());
  }
  expect(counts).toEqual([undefined, 1, 2, 1]);
});
