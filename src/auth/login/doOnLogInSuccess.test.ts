import { fakeServer } from '@test/fakeServer';
import type { LoginReply, UserDetail } from '@/services/account/types';
import { PushTokenUtil } from '@/services/device/PushTokenUtil';
import { NavigationService } from '@/services/navigation/NavigationService';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { doOnLogInSuccess } from './doOnLogInSuccess';

fakeServer();

const UNFINISHED = { completeProfileUrl: '/complete', profileStatus: 'INCOMPLETE' };

const login = (user: Partial<UserDetail>, rest: LoginReply = {}): LoginReply => ({
  accessToken: 'token',
  nextStep: 'DASHBOARD',
  user: { userid: 7, ...user },
  ...rest,
});

let open: jest.SpyInstance;
let registerPush: jest.SpyInstance;
beforeEach(async () => {
  await StorageUtils.clearStorage();
  open = jest.spyOn(NavigationService, 'openAlone').mockClear();
  registerPush = jest.spyOn(PushTokenUtil, 'sendFcmEventOnLogin').mockClear().mockResolvedValue();
});

test.each([
  ['the next step', login({}, { nextStep: 'VERIFY_EMAIL' }), 'VerifyEmailOtp'],
  ['a due survey', login({}, { showNPSForm: true }), 'NpsPage'],
  ['a temporary password', login({ showTempPwd: true }, { showNPSForm: true }), 'ChangePassword'],
  ['an unfinished profile', login({ ...UNFINISHED, showTempPwd: true }, { showNPSForm: true }), 'Incomplete'],
  ['a step on the web site', login({}, { nextStep: 'GST_INFO' }), 'AuthLoadingScreen'],
  ['a closed account', login({ memberEnabled: false, profileStatus: 'ACTIVE' }), 'ProfileClosed'],
  ['a closed, unfinished account', login({ ...UNFINISHED, memberEnabled: false }), 'ProfileClosed'],
  [
    'a closed account with a temporary password',
    login({ memberEnabled: false, showTempPwd: true }),
    'ProfileClosed',
  ],
])('%s decides the first screen', async (_, reply, route) => {
  await doOnLogInSuccess(reply);
  expect(open.mock.calls.map(([name]) => name)).toEqual([route]);
});

test.each([
  ['LEARNER', { tutorType: undefined, hasRatingDate: false, newHome: undefined, pushes: 0 }],
  ['PROVIDER', { tutorType: 'STANDARD', hasRatingDate: true, newHome: true, pushes: 1 }],
])('what the sign-in of a %s leaves on the phone', async (memberType, expected) => {
  await doOnLogInSuccess(login({ memberType, tutorType: 'STANDARD' }, { toShowNewDashboard2: true }));
  expect(await StorageUtils.getAccessToken()).toBe('token');
  expect({
    tutorType: await StorageUtils.getTutorType(),
    hasRatingDate: (await StorageUtils.getFromDateForRateTheAppDialog()) !== undefined,
    newHome: (await StorageUtils.fetchUserDetail())?.toShowNewDashboard2,
    pushes: registerPush.mock.calls.length,
  }).toEqual(expected);
});

test.each([
  ['no token', login({}, { accessToken: '' })],
  ['no user', login({}, { user: undefined })],
  ['a user without an id', login({ userid: undefined })],
  ['an unknown step', login({}, { nextStep: 'SOMETHING_NEW' })],
])('a reply with %s is no sign-in', async (_, reply) => {
  await expect(doOnLogInSuccess(reply)).rejects.toThrow();
  expect(await StorageUtils.getAccessToken()).toBeUndefined();
  expect(open).not.toHaveBeenCalled();
});
