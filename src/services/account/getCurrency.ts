import { StorageUtils } from '../storage/StorageUtils';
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
