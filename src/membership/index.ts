import { StorageUtils } from '@/services/storage/StorageUtils';

export { NumberedPoints, type Point, TestimonialRow, VideoBlock } from './partnership/explainerParts';

/** For home. Its code is loaded only when a payment is stored that no server has verified. */
export async function finishEarlierPayment() {
  if (!(await StorageUtils.getUnverifiedPayment())) return;
  const { finishEarlierPayment: finish } = await import('./payment/finishEarlierPayment');
  await finish();
}
