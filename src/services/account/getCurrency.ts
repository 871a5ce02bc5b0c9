import { logFailure } from '../log';
import { isEnrolling } from '../navigation/forAuth';
import { accountSnapshot, StorageUtils } from '../storage/StorageUtils';
import { loadInternationalTutor } from './api';

/** Keeps the provider's country and currency current for every screen that shows a price. */
export async function getCurrency() {
  const reply = await loadInternationalTutor();
  await Promise.all([
    StorageUtils.setInternationalTutor(reply.isInternationalTutor),
    StorageUtils.setCurrencySymbolForTutor(reply.currencySymbol),
  ]);
  return reply;
}

/** Before prices are drawn: in sign-up no home has asked yet. Never rejects; without an answer they are in rupees. */
export async function knowCurrency() {
  if (accountSnapshot().currencySymbol && !isEnrolling()) return;
  await getCurrency().catch((error) => logFailure('The currency could not be read', error));
}
