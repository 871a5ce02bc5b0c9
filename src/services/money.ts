let indianFormat: Intl.NumberFormat | undefined;

export const NumberFormatUtils = {
  /** 1234567 is "12,34,567". The caller puts the currency before it. */
  currencyFormatter(value: number | string): string {
    indianFormat ??= new Intl.NumberFormat('en-IN');
    return indianFormat.format(Number(value));
  },
};

export function rupees(amount: number | undefined) {
  return amount === undefined ? '' : `₹${NumberFormatUtils.currencyFormatter(amount)}`;
}

let amountFormat: Intl.NumberFormat | undefined;

/** 1234567.5 is "1,234,567.5". The caller puts the currency before it. What is no number is "". */
export function getFormattedCurrency(amount: number | string | null | undefined): string {
  if (amount === null || amount === undefined || amount === '' || Number.isNaN(Number(amount))) return '';
  amountFormat ??= new Intl.NumberFormat('en-US');
  return amountFormat.format(Number(amount));
}

/** 1234567.8 is "12,34,567": the fraction is dropped, not rounded. */
export const groupIndian = (amount = 0) => NumberFormatUtils.currencyFormatter(Math.trunc(amount));

/** Grouped as the phone's language groups numbers, with up to three decimals. */
export const groupByLocale = (amount = 0) => amount.toLocaleString();

/** Sums of fractions would otherwise print as 0.30000000000000004. */
export const toPaise = (amount: number) => Math.round(amount * 100) / 100;
