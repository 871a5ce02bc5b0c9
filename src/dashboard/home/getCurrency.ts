import { loadInternationalTutor } from '@/services/account/contactApi';
import { StorageUtils } from '@/services/storage/StorageUtils';

/** Keeps the provider's country and currency current for every screen that shows a price. */
export async function getCurrency() {
  const { isInternationalTutor, currencySymbol } = await loadInternationalTutor();
  await Promise.all([
    StorageUtils.setInternationalTutor(isInternationalTutor),
    StorageUtils.setCurrencySymbolForTutor(currencySymbol),
  ]);
}
