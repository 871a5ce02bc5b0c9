import { latinDigits } from '@/platform/common/plainText';
import type { CountryId, CountryListReply } from './api';

export type PhoneCountry = { label: string; isHome: boolean };

export const HOME_COUNTRY_ID = 99;

/** The home country until another is picked. */
export function phoneCountryOf(countries: CountryListReply | undefined, id: CountryId): PhoneCountry {
  const { countryList = [], indiaId = HOME_COUNTRY_ID } = countries ?? {};
  const picked = Number(id ?? indiaId);
  const isHome = picked === indiaId;
  const country = countryList.find(({ value }) => value === picked);
  return { label: country?.label ?? (isHome ? '(+91)' : ''), isHome };
}

/** Digits, with the signs that people and address books write between them. */
export const readsAsNumber = (typed: string) => /^[+\d\s()./\u2010-\u2015-]+$/.test(latinDigits(typed));

/** Ten digits are the home country's rule. What holds elsewhere the server knows. */
export const isPhoneValid = (typed: string, country: PhoneCountry) =>
  readsAsNumber(typed) && (country.isHome ? /^[1-9]\d{9}$/ : /^\d{4,15}$/).test(localNumber(typed, country));

/** Where a 0 in front belongs to the number itself: Italy, San Marino, Benin, Ivory Coast, Gabon and Congo. */
const KEEPS_ZERO = /^(39|378|22[59]|24[12])$/;

/**
 * As the marketplace knows it, where the label ends in "(+91)": "+91 98765 01234" and "098765 01234" are
 * "9876501234". At home, where ten digits are the rule, the code before them is known without its "+" too.
 * "00" in front of a code is its "+".
 */
export function localNumber(typed: string, { label, isHome }: PhoneCountry) {
  const dialled = latinDigits(typed).replace(/\D/g, '');
  const digits = dialled.replace(/^00/, '');
  const code = /\(\+(\d+)\)/.exec(label)?.[1] ?? '';
  const hasPlus = typed.includes('+') || digits !== dialled;
  // Another country's. It stays whole, and is not valid here.
  if (hasPlus && !digits.startsWith(code)) return `+${digits}`;
  const hasCode = hasPlus || (isHome && digits.length === code.length + 10);
  const local = hasCode && digits.startsWith(code) ? digits.slice(code.length) : digits;
  return KEEPS_ZERO.test(code) ? local : local.replace(/^0/, '');
}
