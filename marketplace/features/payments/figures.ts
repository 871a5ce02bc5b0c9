import type { ProposalData } from '@/payments/request/FeeProposal';
import type { Written } from '../../core/handlers';
import { type FeeRequest, formatTime, type paymentsOf, sumOf, transferOf } from '../../tables';
import { type Account, HOME_COUNTRY_ID } from '../../world/accounts';
import { countryWithId } from '../../world/catalogue';
import type { World } from '../../world/world';

export type Paid = ReturnType<typeof paymentsOf>[number];

export function currencyOf(account: Account) {
  const country = countryWithId(account.countryId ?? HOME_COUNTRY_ID);
  return { code: country?.currencyCode ?? 'INR', symbol: country?.currencySymbol ?? '₹' };
}

export const wallTime = (account: Account, instant: number) =>
  formatTime(account, instant, 'YYYY-MM-DDTHH:mm:ss');

export const paymentLinkOf = (world: World, request: FeeRequest) => `${world.origin}/pay/${request.id}`;

/** Every screen's figures. `earnings` are those after tax, so that they are `transferred` plus `pending`. */
export function totalsOf(world: World, account: Account, payments: Paid[]) {
  const transfers = payments.map((paid) => transferOf(world, account, paid));
  const earnings = sumOf(transfers, ({ amount }) => amount);
  const transferred = sumOf(transfers, ({ amount, isDone }) => (isDone ? amount : 0));
  return {
    fees: sumOf(payments, ({ instalment }) => instalment.amount),
    charges: sumOf(payments, ({ charges }) => charges),
    tax: sumOf(payments, ({ tax }) => tax),
    earnings,
    transferred,
    pending: earnings - transferred,
  };
}

/** What has gone to the bank of these payments, each with its payment. */
export function transfersOf(world: World, account: Account, payments: Paid[]) {
  return payments.flatMap((paid) => {
    const { at, isDone, amount, reference } = transferOf(world, account, paid);
    return isDone && at !== null && amount > 0 ? [{ at, amount, reference, paid }] : [];
  });
}

export function proposalDataOf(world: World, account: Account, request: FeeRequest): Written<ProposalData> {
  const { pricing, hours, amount, discount, instalments } = request;
  const paid = instalments.filter(({ payment }) => payment);
  const paidAmount = sumOf(paid, (instalment) => instalment.amount);
  return {
    paymentType: instalments.length > 1 ? 'PARTIAL' : 'FULL',
    duration: hours,
    // Rounded up, since the app cuts the fraction off price times hours.
    perClassPricing: pricing === 'PER_HOUR' ? Math.ceil((100 * amount) / hours) / 100 : amount,
    discount,
    totalNetFee: amount - discount,
    paidAmount,
    remainingAmount: amount - discount - paidAmount,
    paidInstalmet: paid.length,
    created: formatTime(account, request.createdAt, 'DD MMM YYYY'),
    shortUrl: paymentLinkOf(world, request),
    instalmentlist: instalments.map(({ id, amount, hours, dueAt, payment }) => ({
      id,
      amount,
      hoursCommitted: hours,
      dueDate: wallTime(account, dueAt),
      paidDate: payment && wallTime(account, payment.paidAt),
    })),
  };
}
