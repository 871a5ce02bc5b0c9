import { fakeServer, signIn } from '@test/fakeServer';
import { StorageUtils } from '../storage/StorageUtils';
import { refreshUser } from './refreshUser';
import { patchUser } from './storedAccount';

const server = fakeServer();

test('the number can still be verified when only sign-up has named the contact', async () => {
  await signIn(7);
  await patchUser({ contactId: 70, missedCallNo: '08000012345' });
  server.answerWith = () => ({ user: { userid: 7, firstName: 'Asha' } });
  await refreshUser();
  expect(await StorageUtils.fetchUserDetail()).toMatchObject({ contactId: 70, missedCallNo: '08000012345' });

  server.answerWith = () => ({ user: { userid: 7, contactId: 71 } });
  await refreshUser();
  expect((await StorageUtils.fetchUserDetail())?.contactId).toBe(71);
});
