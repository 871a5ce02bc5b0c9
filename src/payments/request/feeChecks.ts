import { plainMoney, tidy } from '../amounts';
import { type FeeForm, figure, type InstalmentRow, isPartial, netFeeOf, perHourOf, whole } from './feeForm';

/** Why the form cannot be sent. `under` names the field beneath which that is said too. */
export type Fault = { text: string; under?: 'hours' | 'instalments' };

export const USUAL_HOURS = 100;
const MOST_HOURS = 999;
export const AMOUNT_TOO_HIGH = 'Installment amount is higher than the Net Fee';
export const DISCOUNT_TOO_HIGH = 'The discount is higher than the fee';

const sumOf = ({ instalments }: FeeForm, figureOfRow: (row: InstalmentRow) => number) =>
  instalments.reduce((sum, row) => sum + figureOfRow(row), 0);

/** Below 0 where the instalments come to more than the fee. */
export const unplannedFeeOf = (form: FeeForm) => netFeeOf(form) - sumOf(form, (row) => whole(row.amount));

/** Less than an hour is a matter of rounding. */
const unplannedHoursOf = (form: FeeForm) =>
  Math.trunc(tidy(figure(form.hours) - sumOf(form, (row) => figure(row.instalmentHours))));

/** An instalment's price of an hour must lie within a fifth of the whole request's. Whole parts are compared. */
export function bandFault(form: FeeForm, perHour: number, currency: string): string | undefined {
  if (figure(form.hours) === 0) return undefined;
  const usual = tidy(netFeeOf(form) / figure(form.hours), 2);
  const [lowest, highest] = [tidy(0.8 * usual), tidy(1.2 * usual)];
  const money = plainMoney(currency);
  if (Math.trunc(perHour) < Math.trunc(lowest)) return `Can’t be less than ${money(lowest)} per hour`;
  if (Math.trunc(perHour) > Math.trunc(highest)) return `Can't be more than ${money(highest)} per hour`;
  return undefined;
}

export function firstFault(form: FeeForm, currency: string): Fault | undefined {
  const partial = isPartial(form);
  const unplannedFee = unplannedFeeOf(form);
  // A row without hours is told so below, rather than that the sum is off.
  const hasAllHours = form.instalments.every((row) => row.instalmentHours !== '');
  const unplannedHours = hasAllHours ? unplannedHoursOf(form) : 0;
  const rowFault = form.instalments.map((row) => faultOfRow(form, row, currency)).findLast(Boolean);

  const checks: [fails: boolean, text: string, under?: Fault['under']][] = [
    [!form.chargeType, 'Please add charge type'],
    [form.hours === '', 'Please add number of hours'],
    [form.price === '', 'Please add price'],
    [netFeeOf(form) < 0, DISCOUNT_TOO_HIGH],
    [partial && unplannedFee > 0, 'Installment amount is lower than the Net Fee', 'instalments'],
    [partial && unplannedFee < 0, AMOUNT_TOO_HIGH, 'instalments'],
    [form.isGroupClass && figure(form.groupSize) === 0, 'Please enter maximum students'],
    [whole(form.hours) > MOST_HOURS, "Number of hours can't be more than 999.", 'hours'],
    [partial && unplannedHours > 0, 'Total hours is lesser than Number of Hours specified', 'instalments'],
    [partial && unplannedHours < 0, 'Total hours is higher than Number of Hours specified', 'instalments'],
    [!form.hasDiscussedFee, 'Please select "I have discussed..." checkbox '],
    [!form.acceptsTerms, 'Please select "I understand that..." checkbox '],
    [partial && rowFault !== undefined, rowFault ?? '', 'instalments'],
  ];
  const failed = checks.find(([fails]) => fails);
  return failed && { text: failed[1], under: failed[2] };
}

function faultOfRow(form: FeeForm, row: InstalmentRow, currency: string) {
  if (row.isPaid) return undefined;
  if (row.dueDate === '') return 'Please enter due date';
  if (row.instalmentHours === '') return 'Please enter installment hours';
  const perHour = row.amount === '' ? 0 : perHourOf(row);
  return perHour === undefined ? undefined : bandFault(form, perHour, currency);
}
