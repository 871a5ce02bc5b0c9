import { fakeServer, signIn } from '@test/fakeServer';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { getCurrency } from './getCurrency';

const server = fakeServer();

test.each([36, { sign: '$' }])('%p is never stored to stand before a price', async (currencySymbol) => {
  await signIn();
  server.answerWith = () => ({ isInternationalTutor: true, currencySymbol });
  await getCurrency();
  expect(await StorageUtils.getCurrencySymbolForTutor()).toBeFalsy();
});
