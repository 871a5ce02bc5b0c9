import { record } from '../pretend/phoneState';
import { askOnSheet } from '../pretend/sheet';
import type { CheckoutOptions, CheckoutResult } from './paymentSheet';

const CANCELLED = 0;
const NO_NETWORK = 2;
const NOT_STARTED = 3;
const DECLINED = 100;

export async function openPaymentSheet(options: CheckoutOptions, serverUrl: string): Promise<CheckoutResult> {
  const { key, amount, currency, name, description, order_id, subscription_id, external } = options;
  record('opened payment sheet', description, options);
  if (!key || !(order_id || subscription_id)) return { outcome: 'failed', code: NOT_STARTED };

  const sum =
    amount === undefined ? [] : [(amount / 100).toLocaleString('en-IN', { style: 'currency', currency })];
  const wallets = external?.wallets ?? [];
  const answer = await askOnSheet({
    title: 'Payment gateway',
    lines: [name, description, ...sum],
    answers: ['Pay', ...wallets.map(walletLabel), 'Fail', 'Lose the network', 'Cancel'],
    onBack: 'Cancel',
  });

  if (answer === 'Pay') return pay(options, serverUrl).catch(() => ({ outcome: 'failed', code: NO_NETWORK }));
  const wallet = wallets.find((offered) => walletLabel(offered) === answer);
  if (wallet) return { outcome: 'wallet', wallet };
  return {
    outcome: 'failed',
    code: answer === 'Cancel' ? CANCELLED : answer === 'Fail' ? DECLINED : NO_NETWORK,
  };
}

const walletLabel = (wallet: string) => `Wallet: ${wallet}`;

async function pay(
  { order_id, subscription_id }: CheckoutOptions,
  serverUrl: string,
): Promise<CheckoutResult> {
  const body = JSON.stringify({ order_id, subscription_id });
  const reply = await fetch(`${serverUrl}/gateway/payments`, { method: 'POST', body });
  return reply.ok ? { outcome: 'paid', payment: await reply.json() } : { outcome: 'failed', code: DECLINED };
}
