import { readFigure } from '@/widgets';
import type { Conversion } from '../api';

export const PRICINGS = [
  { value: 'Monthly', label: 'Monthly', durationLabel: 'Number of Classes', feeLabel: 'Monthly Fee' },
  { value: 'Hourly', label: 'Hourly', durationLabel: 'Total Hours', feeLabel: 'Total Fee' },
  { value: 'Course', label: 'Course', durationLabel: 'Total Hours', feeLabel: 'Course Fee' },
] as const;

/** Where a student is taught. These are not the codes of an enquiry's `classLocPref`. */
export const LOCATIONS = [
  { value: 'ONLINE', label: 'Online' },
  { value: 'STUDENT_HOME', label: "Student's Home" },
  { value: 'MY_HOME', label: 'My Home' },
] as const;

/** Nothing is chosen where the opener, such as a chat, does not know the enquiry's own. */
export function locationFor(classLocPref: string | null | undefined): string {
  if (!classLocPref) return '';
  if (classLocPref === 'HOME') return 'STUDENT_HOME';
  return classLocPref === 'REGULAR' || classLocPref === 'ATINSTITUTE' ? 'MY_HOME' : 'ONLINE';
}

export type AgreedTerms = { pricingType: string; numberOfClasses: string; price: string; location: string };

/** What is sent, or the first thing that is wrong with what was typed. */
export function readConversion({
  numberOfClasses,
  price,
  ...chosen
}: AgreedTerms): Conversion | { error: string } {
  if (!numberOfClasses) return { error: 'Please add number of classes' };
  if (!price) return { error: 'Please add price' };
  if (!chosen.location) return { error: 'Please select Location' };
  const duration = wholeNumber(numberOfClasses);
  const amount = wholeNumber(price);
  if (duration === undefined) return { error: 'Please enter the number of classes as a whole number' };
  if (amount === undefined) return { error: 'Please enter the price as a whole number' };
  return { ...chosen, amount, duration };
}

function wholeNumber(typed: string) {
  const figure = readFigure(typed);
  return figure && !figure.includes('.') ? Number(figure) : undefined;
}
