import { StorageUtils } from '@/services/storage/StorageUtils';

/** For home. The code of the checkout is loaded only when a payment is stored that no server has verified. */
export async function finishEarlierPayment() {
  if (!(await StorageUtils.getUnverifiedPayment())) return;
  const { verifyEarlierPayment } = await import('./verifyEarlierPayment');
  await verifyEarlierPayment();
}
