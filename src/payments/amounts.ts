import { getFormattedCurrency, NumberFormatUtils } from '@/services/money';

/** Takes off what binary fractions add to a sum or a product: 0.8 × 333.33 is 266.664. */
export const tidy = (value: number, decimals = 3) => Number(value.toFixed(decimals));

/** "1234567.5" */
export const ungrouped = (value = 0) => String(tidy(value));

/** "1,234,567.5", for the fee request's form. */
const numberWithCommas = (value = 0) => ungrouped(value).replace(/\B(?=(\d{3})+(?!\d))/g, ',');

/** Writes an amount after its currency; a missing one as 0. */
export type Money = (value: number | undefined) => string;

const writtenBy =
  (write: (value: number) => string) =>
  (currency: string | undefined): Money =>
  (value = 0) =>
    `${currency ?? ''} ${write(value)}`.trim();

export const plainMoney = writtenBy(ungrouped);
export const requestMoney = writtenBy(numberWithCommas);
export const studentMoney = writtenBy(getFormattedCurrency);
/** "₹ 12,34,567" */
export const summaryMoney = writtenBy(NumberFormatUtils.currencyFormatter);
