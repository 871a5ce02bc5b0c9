import { fakeServer, signIn } from '@test/fakeServer';
import { keyValue } from '@/platform/storage/keyValue';
import { patchUser } from '../account/storedAccount';
import { signOut } from '../session/signOut';
import { accountSnapshot, StorageUtils } from './StorageUtils';

fakeServer();
afterEach(() => jest.useRealTimers());

test('a login is stored in its fixed forms, the token apart from the rest', async () => {
  await signIn(7, {
    nextStep: 'DASHBOARD',
    providerType: 'COMPANY',
    user: { userid: 7, profileStatus: 'ACTIVE', showCoins: false, completeProfileUrl: '/p' },
  });
  const keys = [
    'ACCESS_TOKEN',
    'USERID',
    'PROFILE_STATUS',
    'COINS_PLAN',
    'COMPLETE_PROFILE_URL',
    'USER_ROLE',
  ];
  expect(await Promise.all(keys.map((key) => keyValue.get(key)))).toEqual([
    null,
    '7',
    'ACTIVE',
    'false',
    '"/p"',
    null,
  ]);
  expect(accountSnapshot()).toMatchObject({ memberId: '7', isCompany: true, isCoinsPlan: false });

  await StorageUtils.setActiveStep('DASHBOARD');
  expect(await StorageUtils.getProfileStatus()).toBeUndefined();
});

test('a read sees a write that nobody waited for', async () => {
  void StorageUtils.setCurrencySymbolForTutor('$');
  void StorageUtils.setCurrencySymbolForTutor(undefined);
  expect(await StorageUtils.getCurrencySymbolForTutor()).toBe('$');
});

test('with no storage left one provider signs out and the next one in, but no order is taken for stored', async () => {
  await signIn(7, { role: 'ADMIN' });
  await StorageUtils.saveIntroScript({ intro: 'I am Asha' });
  const full = async () => Promise.reject(new Error('The disk is full'));
  const writes = [
    jest.spyOn(keyValue, 'set').mockImplementation(full),
    jest.spyOn(keyValue, 'clear').mockImplementation(full),
  ];
  await signOut();
  await signIn(8);
  expect(await StorageUtils.loadAccount()).toMatchObject({ memberId: '8', adminMemberId: undefined });
  expect(await StorageUtils.getAccessToken()).toBe('token-8');
  expect(await StorageUtils.getIntroScript()).toBeUndefined();
  await expect(StorageUtils.setOpenOrders([])).rejects.toThrow('The disk is full');
  for (const write of writes) write.mockRestore();
});

test('broken JSON counts as absent', async () => {
  await keyValue.set('USER', '{"userid":');
  expect(await StorageUtils.fetchUserDetail()).toBeUndefined();
});

test.each([
  ['{}', undefined],
  ['[null, {"transactionId":4}, {"transactionId":5,"placedAt":1}]', [{ transactionId: 5, placedAt: 1 }]],
])('of the open orders %s only what can be read counts', async (stored, orders) => {
  await keyValue.set('OPEN_ORDERS', stored);
  expect(await StorageUtils.getOpenOrders()).toEqual(orders);
});

test('two screens patch the user at once without undoing each other; no user, no write', async () => {
  await patchUser({ firstName: 'Nobody' });
  expect(await StorageUtils.fetchUserDetail()).toBeUndefined();

  await signIn(7, { user: { userid: 7, firstName: 'Asha' } });
  await Promise.all([
    patchUser({ email: 'a@b.in' }),
    patchUser({ isRetailPlan: true, firstName: undefined }),
  ]);
  expect(await StorageUtils.fetchUserDetail()).toEqual({
    userid: 7,
    firstName: 'Asha',
    email: 'a@b.in',
    isRetailPlan: true,
  });
});

test.each([
  ['2026-03-08T23:59:00', false],
  ['2026-03-09T00:01:00', true],
])('a period that began late on the 1st, on %s: over is %s', async (now, isOver) => {
  await StorageUtils.setFromDateForRateTheAppDialog(new Date('2026-03-01T23:00:00'));
  jest.useFakeTimers({ now: new Date(now) });
  expect(await StorageUtils.isgreaterThanSevenDays()).toBe(isOver);
});
