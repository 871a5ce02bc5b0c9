import { showSnackBarMessage } from '@/services/snackBar';
import { announcePurchase, loadAndRecordPurchase, PAYMENT_RECEIVED } from './afterPaying';
import { NOT_VERIFIED, verifyPayment } from './api';
import { unconfirmedPayment } from './unconfirmedPayment';

/** Has a payment verified whose page was left, or whose app was closed, before the server's answer came. */
export async function verifyEarlierPayment() {
  const paid = await unconfirmedPayment.recall();
  if (!paid) return;
  const isVerified = await verifyPayment(paid.payment);
  unconfirmedPayment.release();
  if (!isVerified) return showSnackBarMessage('negetive', NOT_VERIFIED);
  announcePurchase();
  showSnackBarMessage('positive', PAYMENT_RECEIVED);
  await loadAndRecordPurchase(paid.order.transactionId);
}
