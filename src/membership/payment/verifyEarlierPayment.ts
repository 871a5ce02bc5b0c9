import { showSnackBarMessage } from '@/services/snackBar';
import { announcePurchase, loadAndRecordPurchase, PAYMENT_RECEIVED } from './afterPaying';
import { NOT_VERIFIED, verifyPayment } from './api';
import { unconfirmedPayment } from './unconfirmedPayment';

/** Has a payment verified whose page was left, or whose app was closed, before the server's answer came. */
export async function verifyEarlierPayment() {
  const paid = await unconfirmedPayment.recall();
  if (!paid) return;
  const { transactionId } = paid.order;
  const isVerified = await verifyPayment(paid.payment);
  // Its own page may have told of it meanwhile, and a newer payment may be waiting for its answer.
  if (!unconfirmedPayment.release(transactionId)) return;
  if (!isVerified) return showSnackBarMessage('negetive', NOT_VERIFIED);
  announcePurchase();
  showSnackBarMessage('positive', PAYMENT_RECEIVED);
  await loadAndRecordPurchase(transactionId);
}
