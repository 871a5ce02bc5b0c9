import { fakeServer, signIn } from '@test/fakeServer';
import { phone } from '@/platform/pretend/phone';
import { patchUser } from '../account/storedAccount';
import { clock } from '../clock';
import { StorageUtils } from '../storage/StorageUtils';
import { StoreActions, store } from '../store/store';
import { signOut } from './signOut';

const server = fakeServer();

test('twice is once, the request still carries the session, and its 403 spares the next account', async () => {
  await signIn(7);
  await StorageUtils.setFcmToken('push-1');
  await Promise.all([signOut({ tellServer: true }), signOut({ tellServer: true })]);
  expect(await StorageUtils.fetchUserDetail()).toBeUndefined();
  expect(phone.log().findLast(({ action }) => action === 'tracked user')?.subject).toBe('');

  const request = await server.request();
  expect(server.requests).toHaveLength(1);
  expect(request.url).toContain('prevRegId=push-1&memberId=7');
  expect(request.headers['X-Auth-Token']).toBe('token-7');

  await signIn(8);
  request.answer({}, 403);
  await server.request();
  expect(await StorageUtils.getAccessToken()).toBe('token-8');
});

test('a sign-out that waits for the server keeps the session when it fails, and can be tried again', async () => {
  await signIn();
  const first = signOut({ tellServer: true, waitForReply: true });
  (await server.request()).lose();
  await expect(first).rejects.toThrow();
  expect(await StorageUtils.getAccessToken()).toBe('token-7');

  server.answerWith = () => ({});
  await signOut({ tellServer: true, waitForReply: true });
  expect(await StorageUtils.getAccessToken()).toBeUndefined();
});

test('filters, timers and pending writes end with the session; counters go on', async () => {
  await signIn(7);
  store.dispatch(StoreActions.updateFilterObj([{ branchList: [3] }]));
  store.dispatch(StoreActions.refreshCoins());
  const { planUpdateCount, initialFilterObj } = store.getState().filter;
  const poll = jest.fn();
  clock.session.after(1, poll);

  const lateWrite = patchUser({ firstName: 'Former' });
  await Promise.all([signOut(), signIn(8), lateWrite]);
  await new Promise((resolve) => setTimeout(resolve, 5));

  expect(store.getState().filter).toMatchObject({ planUpdateCount, filterObj: initialFilterObj });
  expect(store.getState().filter.user.firstName).toBeUndefined();
  expect((await StorageUtils.fetchUserDetail())?.firstName).toBeUndefined();
  expect(poll).not.toHaveBeenCalled();
});

test('a token that can no longer be read does not stand in the way out', async () => {
  await signIn(7);
  jest.spyOn(StorageUtils, 'getAccessToken').mockRejectedValueOnce(new Error('Could not decrypt'));
  await signOut({ tellServer: true });
  expect(await StorageUtils.fetchUserDetail()).toBeUndefined();
});
