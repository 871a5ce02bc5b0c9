import { fakeServer, settled, signIn } from '@test/fakeServer';
import { loadUserDetails } from '../account/api';
import { sessionNumber } from '../session/sessionNumber';
import { signOut } from '../session/signOut';
import { currentSnackBar } from '../snackBar';
import { StorageUtils } from '../storage/StorageUtils';
import { StoreActions, store } from '../store/store';
import { ApiEndpoints } from './ApiEndpoints';
import { createRequest } from './ApiUtil';
import { list, required, text } from './fields';
import { withQuery } from './query';
import { type RequestError, tellFailure } from './RequestError';
import { accepted, errorText, refused, replyWith } from './readReply';
import { anyAnswer, requestsOf } from './replies';
import { getRequestObject } from './requestObject';

const getJson = async (address: string) => (await createRequest(address)).json();
const server = fakeServer();
const { GET_USER_DETAILS, REGISTER_DEVICE, GET_UPGRADE_DETAIL } = ApiEndpoints;
const failureOf = (request: Promise<unknown>) =>
  request.then(
    () => 'none',
    (error) => error.failure,
  );

describe('who a request is from', () => {
  const identity = async (address: string) => {
    const { headers } = await getRequestObject(address);
    return [headers['X-Auth-Token'], headers.memberId, headers.adminMemberId, headers.visitor];
  };

  test('a visitor, a member, an administrator, and an administrator acting as a member', async () => {
    expect(await identity(GET_USER_DETAILS)).toEqual(['null', undefined, undefined, 'true']);
    await signIn(1, { role: 'ADMIN' });
    expect(await identity(GET_USER_DETAILS)).toEqual(['token-1', '1', undefined, undefined]);
    await signIn(2);
    expect(await identity(GET_USER_DETAILS)).toEqual(['token-2', '2', '1', undefined]);
    expect(await identity(REGISTER_DEVICE)).toEqual(['token-2', undefined, undefined, 'true']);
    const { headers } = await getRequestObject(GET_USER_DETAILS);
    expect(headers).toMatchObject({ source: 'PROVIDER_APP', appType: 'NEW_PROVIDER', iosApp: 'false' });
  });

  test.each(['https://evil.example/x', 'http://127.0.0.1:8090@evil.example/x', 'http://127.0.0.1:80901/x'])(
    '%s is not told',
    async (address) => {
      await signIn();
      expect(await identity(address)).toEqual(['null', undefined, undefined, 'true']);
    },
  );
});

test.each([
  ['/a', { title: 'C++ & R#D', 'a b': '50%' }, '/a?title=C%2B%2B%20%26%20R%23D&a%20b=50%25'],
  ['/a', { list: [1, 2], none: null, absent: undefined, zero: 0 }, '/a?list=%5B1%2C2%5D&none=null&zero=0'],
  ['/a?x=1', { y: false }, '/a?x=1&y=false'],
  ['/a', { cut: '😀😀'.slice(0, 3) }, '/a?cut=%F0%9F%98%80%EF%BF%BD'],
  ['/a', {}, '/a?'],
])('%s with %j is %s', (address, params, expected) => {
  expect(withQuery(address, params)).toBe(expected);
});

test.each([
  [200, '<html>', 'foreign', 'Oops! Something went wrong. Please try again.'],
  [200, 'null', 'foreign', 'Oops! Something went wrong. Please try again.'],
  [201, {}, 'badStatus', 'Oops! Something went wrong. Please try again.'],
  [401, {}, 'badStatus', 'Oops! Something went wrong. Please try again.'],
  [503, {}, 'badStatus', 'We are performing an Upgrade... Please wait.'],
])(
  'status %d with %j fails as %s, says so only if told to, and keeps the session',
  async (status, body, failure, words) => {
    await signIn();
    const outcome = getJson(GET_USER_DETAILS).catch((error: RequestError) => error);
    (await server.request()).answer(body, status);
    const error = await outcome;
    expect(error).toMatchObject({ failure });
    expect(currentSnackBar()).toBeUndefined();
    tellFailure(error);
    expect(currentSnackBar()?.text).toBe(words);
    expect(await StorageUtils.getAccessToken()).toBe('token-7');
  },
);

test('a server that never answers is given up on', async () => {
  const outcome = failureOf(createRequest(GET_USER_DETAILS, 'GET', undefined, { timeout: 5 }));
  expect(await outcome).toBe('noAnswer');
});

test('an answer whose text never ends, or breaks off, is none', async () => {
  const endless = { status: 200, text: () => new Promise(() => {}) } as Response;
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(endless);
  const outcome = failureOf(createRequest(GET_USER_DETAILS, 'GET', undefined, { timeout: 5 }));
  expect(await outcome).toBe('noAnswer');

  server.answerWith = () => '{"success":tr';
  expect(await failureOf(getJson(GET_USER_DETAILS))).toBe('noAnswer');
});

test('several refused requests sign out once, silently, and leave nothing of the account', async () => {
  await signIn();
  store.dispatch(StoreActions.updatePlanData({ coins: 90 }));
  const session = sessionNumber();
  const outcomes = Promise.all([1, 2, 3].map(() => failureOf(createRequest(GET_USER_DETAILS))));
  await settled();
  for (const request of server.requests) request.answer({}, 403);

  expect(await outcomes).toEqual(['sessionEnded', 'sessionEnded', 'sessionEnded']);
  expect(sessionNumber()).toBe(session + 1);
  expect(await StorageUtils.getAccessToken()).toBeUndefined();
  expect(store.getState().filter.planData).toEqual({});
  expect(currentSnackBar()).toBeUndefined();
});

test.each([200, 403, 500])('a late %d to the former account does nothing to the next', async (status) => {
  await signIn(1);
  const outcome = failureOf(createRequest(GET_USER_DETAILS));
  const late = await server.request();
  await signIn(2);
  late.answer({}, status);

  expect(await outcome).toBe('sessionEnded');
  expect(await StorageUtils.getAccessToken()).toBe('token-2');
  expect(currentSnackBar()).toBeUndefined();
});

test('a request ends with its session, though the server is silent', async () => {
  await signIn();
  const outcome = failureOf(createRequest(GET_USER_DETAILS));
  await server.request();
  await signOut();
  expect(await outcome).toBe('sessionEnded');
});

test('the update check holds across a sign-in', async () => {
  const reply = getJson(GET_UPGRADE_DETAIL);
  const request = await server.request();
  await signIn();
  request.answer({ isForceUpdate: true });
  expect(await reply).toEqual({ isForceUpdate: true });
});

test('callers at one moment share a request, but not with one from before coins were spent', async () => {
  await signIn();
  const early = [loadUserDetails(), loadUserDetails()];
  store.dispatch(StoreActions.refreshCoins());
  const late = loadUserDetails();
  (await server.request(0)).answer({ coins: 90 });
  (await server.request(1)).answer({ coins: 60 });

  expect(await Promise.all([...early, late])).toEqual([{ coins: 90 }, { coins: 90 }, { coins: 60 }]);
  expect(server.requests).toHaveLength(2);
});

test.each([
  [{ success: true }, true, false, ''],
  [{ success: 'true' }, false, false, ''],
  [
    { status: false, message: '', errMsg: 'Too <b>few</b><br>coins &amp; more' },
    false,
    true,
    'Too few coins & more',
  ],
  [{ success: false, message: ['First', 'Second'] }, false, true, 'First'],
  [{ success: false, message: { odd: 1 }, errorMsg: '1 < 2' }, false, true, '1 < 2'],
])('reading %j', (reply, isAccepted, isRefused, text) => {
  expect([accepted(reply as object), refused(reply as object), errorText(reply as object)]).toEqual([
    isAccepted,
    isRefused,
    text,
  ]);
});

test('an empty list in a refusal is none', async () => {
  await signIn();
  const rows = requestsOf({ GET_USER_DETAILS: replyWith({ dataList: required(list(text)) }) });
  server.answerWith = () => ({ success: true, dataList: null });
  expect(await rows.get('GET_USER_DETAILS')).toMatchObject({ dataList: [] });
  server.answerWith = () => ({ success: false, dataList: null });
  expect(await failureOf(rows.get('GET_USER_DETAILS'))).toBe('unusable');
});

test.each(['', 'done', '<!doctype html>'])('where any answer will do, %j is one', async (body) => {
  await signIn();
  server.answerWith = () => body;
  expect(await failureOf(requestsOf({ LOGOUT_USER: anyAnswer }).get('LOGOUT_USER'))).toBe('none');
});
