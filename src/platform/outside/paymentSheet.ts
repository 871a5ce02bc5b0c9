import RazorpayCheckout from 'react-native-razorpay';
import { modalsAtRest } from '../common/ModalTurn';
import { isAndroid } from '../device';

/** The gateway's own names. */
export type CheckoutOptions = {
  key: string;
  /** In paise. A subscription has its own at the gateway. */
  amount?: number;
  currency: string;
  name: string;
  description: string;
  image?: string;
  order_id?: string;
  subscription_id?: string;
  external?: { wallets: string[] };
  prefill?: { email?: string; contact?: string; name?: string };
  theme?: { color: string };
};

export type GatewayPayment = {
  razorpay_payment_id: string;
  razorpay_order_id?: string;
  razorpay_subscription_id?: string;
  razorpay_signature?: string;
};

export type CheckoutResult =
  /** Only the gateway's word: the server has yet to verify it. */
  | { outcome: 'paid'; payment: GatewayPayment }
  /** 0: cancelled, 2: no network, 3: the sheet could not start. An iPhone tells only a cancel. */
  | { outcome: 'failed'; code: number | undefined }
  /** The sheet has closed, and nothing is paid. */
  | { outcome: 'wallet'; wallet: string };

let sheetsOpened = 0;

/** Never rejects, and never settles if the phone has closed the sheet without a word. `serverUrl` is where a browser finds the stand-in gateway. */
export async function openPaymentSheet(
  options: CheckoutOptions,
  _serverUrl: string,
): Promise<CheckoutResult> {
  await modalsAtRest();
  const sheet = ++sheetsOpened;
  return new Promise((settle) => {
    // The library tells the end of a sheet also to those before it that have heard of none.
    const resolve = (result: CheckoutResult) => sheet === sheetsOpened && settle(result);
    RazorpayCheckout.open(options).then(
      (payment) => resolve({ outcome: 'paid', payment }),
      (error) => resolve({ outcome: 'failed', code: codeOf(error) }),
    );
    // After a wallet is chosen, the library's own promise never settles.
    RazorpayCheckout.onExternalWalletSelection(({ external_wallet }) =>
      resolve({ outcome: 'wallet', wallet: external_wallet }),
    );
  });
}

/** An iPhone's codes mean other things, and have changed. Its description holds the gateway's own word for a cancel. */
function codeOf(error?: { code?: unknown; description?: unknown }) {
  if (!isAndroid()) return String(error?.description).includes('payment_cancelled') ? 0 : undefined;
  return typeof error?.code === 'number' ? error.code : undefined;
}
