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
