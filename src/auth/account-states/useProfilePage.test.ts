import { stepAfterRefresh } from './useProfilePage';

const user = (profileStatus: string, completeProfileUrl?: string, memberEnabled = true) => ({
  userid: 7,
  profileStatus,
  completeProfileUrl,
  memberEnabled,
});

test.each([
  [user('ACTIVE'), 'DASHBOARD', 'DASHBOARD'],
  [user('ACTIVE'), undefined, undefined],
  [user('INCOMPLETE', '/complete'), 'VERIFY_PHONE', 'VERIFY_PHONE'],
  [user('INCOMPLETE', '/complete'), 'DASHBOARD', 'INCOMPLETE'],
  [user('REJECTED', '/complete'), 'NPS', 'REJECTED'],
  [user('ACTIVE', undefined, false), 'DASHBOARD', 'PROFILE_CLOSED'],
])('%j with the next step %s goes on to %s', (member, nextStep, step) => {
  expect(stepAfterRefresh({ user: member, nextStep })).toBe(step);
});
