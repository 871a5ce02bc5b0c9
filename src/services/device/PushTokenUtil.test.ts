import { getPushToken } from '@/platform/messages/push';
import { phone } from '@/platform/pretend/phone';
import type { AcceptedLogin } from '../account/types';
import { ApiEndpoints } from '../network/ApiEndpoints';
import { beginSession } from '../session/beginSession';
import { signOut } from '../session/signOut';
import { StorageUtils } from '../storage/StorageUtils';
import { DeviceRegister } from './DeviceRegister';
import { PushTokenUtil } from './PushTokenUtil';

const { REGISTER_DEVICE, REFRESH_FCM_TOKEN } = ApiEndpoints;
let sent: { url: string; body: Record<string, unknown> }[];
let answer: (url: string) => Promise<Response>;

const signIn = (user: object = { email: 'asha@example.com' }, role = 'PROVIDER') =>
  beginSession({ accessToken: 'token', role, user: { userid: 7, ...user } } as AcceptedLogin);
const settled = () => new Promise((resolve) => setImmediate(resolve));

beforeEach(async () => {
  phone.reset();
  await StorageUtils.clearStorage();
  sent = [];
  answer = async () => new Response('{}');
  jest.spyOn(console, 'debug').mockImplementation();
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, request) => {
    sent.push({ url: String(url), body: JSON.parse(String(request?.body)) });
    return answer(String(url));
  });
});

afterEach(() => jest.useRealTimers());

test.each([
  ['android', /^browser-/, 'Android'],
  ['ios', /^iosbrowser-/, 'iOS'],
] as const)('an %s phone without an install referrer is registered', async (os, id, platform) => {
  phone.os(os);
  await DeviceRegister.initDeviceRegister();

  expect(sent[0]?.body).toMatchObject({
    appType: 'PROVIDER',
    appVersion: 105,
    resolution: '390X844',
    platform,
  });
  expect(sent[0]?.body).not.toHaveProperty('refCode');
  expect(sent[0]?.body.deviceId).toMatch(id);
  expect(await StorageUtils.getDeviceId()).toBe(sent[0]?.body.deviceId);
});

test('a registration that is answered with nonsense stores nothing', async () => {
  answer = async () => new Response('<html>');
  await DeviceRegister.initDeviceRegister();
  expect(await StorageUtils.getDeviceId()).toBeUndefined();
});

test('the first token registers the device first, and carries its id', async () => {
  await signIn();
  await PushTokenUtil.sendFcmEventOnLogin();

  const regId = await getPushToken();
  expect(sent.map(({ url }) => url)).toEqual([REGISTER_DEVICE, REFRESH_FCM_TOKEN]);
  expect(sent[1]?.body).toEqual({
    email: 'asha@example.com',
    regId,
    deviceId: sent[0]?.body.deviceId,
    appType: 'NEW_PROVIDER',
  });
  expect(await StorageUtils.getFcmToken()).toBe(regId);
});

// It must come before any test that calls `initFcmEvent`, whose listener stays.
test('a token that changes after a sign-in is heard, though the app started signed out', async () => {
  await signIn();
  await PushTokenUtil.sendFcmEventOnLogin();
  sent = [];
  phone.refreshPushToken();
  await settled();

  expect(sent).toMatchObject([{ url: REFRESH_FCM_TOKEN, body: { regId: await getPushToken() } }]);
});

test('a refreshed token is registered once, however often the service was started', async () => {
  await signIn();
  await PushTokenUtil.initFcmEvent();
  await PushTokenUtil.initFcmEvent();
  sent = [];
  phone.refreshPushToken();
  await settled();

  expect(sent).toMatchObject([{ url: REFRESH_FCM_TOKEN, body: { regId: await getPushToken() } }]);
  expect(phone.log().filter(({ subject }) => subject === 'FCM_token_refreshed')).toHaveLength(1);
});

test.each([
  ['nobody is signed in', async () => {}],
  ['the provider has no e-mail address', () => signIn({})],
  ['an administrator acts as a provider', () => signIn(undefined, 'ADMIN').then(() => signIn())],
])('no token is stored or sent while %s', async (_, prepare) => {
  await prepare();
  await PushTokenUtil.initFcmEvent();
  phone.refreshPushToken();
  await settled();

  expect(sent).toEqual([]);
  expect(await StorageUtils.getFcmToken()).toBeFalsy();
});

test("the former provider's token is not sent after another has signed in meanwhile", async () => {
  await signIn();
  answer = async () => {
    await signIn({ email: 'next@example.com' });
    return new Response('{}');
  };
  await PushTokenUtil.sendFcmEventOnLogin();
  expect(sent.map(({ url }) => url)).toEqual([REGISTER_DEVICE]);
});

test('a token that cannot be registered is tried again, about once a minute in the end, until it is or the session ends', async () => {
  jest.useFakeTimers();
  await signIn();
  const tries = () => sent.filter(({ url }) => url === REFRESH_FCM_TOKEN).length;
  const triesWithin = async (minutes: number) => {
    const before = tries();
    await jest.advanceTimersByTimeAsync(minutes * 60_000);
    return tries() - before;
  };
  answer = async () => new Response('', { status: 500 });
  await PushTokenUtil.sendFcmEventOnLogin();
  phone.refreshPushToken();
  await triesWithin(5);
  const triesInTenMinutes = await triesWithin(10);
  expect(triesInTenMinutes).toBeGreaterThanOrEqual(9);
  expect(triesInTenMinutes).toBeLessThanOrEqual(20);

  answer = async () => new Response('{}');
  expect([await triesWithin(30), await triesWithin(60)]).toEqual([1, 0]);
  expect(sent.at(-1)?.body.regId).toBe(await getPushToken());

  answer = async () => new Response('', { status: 500 });
  await PushTokenUtil.sendFcmEventOnLogin();
  await signOut();
  expect(await triesWithin(60)).toBe(0);
});

test('a phone whose own registration was lost is registered with the next try', async () => {
  jest.useFakeTimers();
  await signIn();
  answer = async (url) => new Response('{}', { status: url === REGISTER_DEVICE ? 500 : 200 });
  await PushTokenUtil.sendFcmEventOnLogin();
  answer = async () => new Response('{}');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(sent.at(-1)).toMatchObject({ url: REFRESH_FCM_TOKEN, body: { deviceId: expect.any(String) } });
});

test('signing out deletes the token, so that the next provider gets a new one', async () => {
  await signIn();
  const token = await getPushToken();
  await signOut();
  expect(await getPushToken()).not.toBe(token);
});
