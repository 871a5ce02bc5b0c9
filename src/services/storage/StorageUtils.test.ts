import { fakeServer, signIn } from '@test/fakeServer';
import { keyValue } from '@/platform/storage/keyValue';
import { patchUser } from '../account/storedAccount';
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

test('a read sees a write that nobody waited for, and a failed write stops nothing behind it', async () => {
  jest.spyOn(keyValue, 'set').mockRejectedValueOnce(new Error('Disk full'));
  const failed = StorageUtils.setTutorType('FREE_TUTOR');
  void StorageUtils.setCurrencySymbolForTutor('$');
  void StorageUtils.setCurrencySymbolForTutor(undefined);

  expect(await StorageUtils.getCurrencySymbolForTutor()).toBe('$');
  await expect(failed).rejects.toThrow('Disk full');
  expect(await StorageUtils.getTutorType()).toBeUndefined();
});

test('broken JSON counts as absent', async () => {
  await keyValue.set('USER', '{"userid":');
  expect(await StorageUtils.fetchUserDetail()).toBeUndefined();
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
