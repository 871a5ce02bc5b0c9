import type { CountryListReply } from './api';

export type PhoneCountry = { label: string; isHome: boolean } | undefined;

export function phoneCountryOf(countries: CountryListReply | undefined, id: unknown): PhoneCountry {
  const country = countries?.countryList?.find(({ value }) => value === id);
  return country && { label: country.label, isHome: id === countries?.indiaId };
}

/** Ten digits are the home country's rule. What holds elsewhere the server knows. */
export const isPhoneValid = (typed: string, country: PhoneCountry) =>
  (country?.isHome === false ? /^\d{4,15}$/ : /^[1-9]\d{9}$/).test(localNumber(typed, country));

/**
 * As it is dialled within its country: "+91 98765 01234" is "9876501234" where the label ends in "(+91)". At
 * home, where ten digits are the rule, the code before them is known without its "+" too.
 */
export function localNumber(typed: string, country: PhoneCountry) {
  const digits = typed.replace(/\D/g, '');
  const code = /\(\+(\d+)\)/.exec(country?.label ?? '')?.[1] ?? '';
  const hasCode = typed.trim().startsWith('+') || (country?.isHome && digits.length === code.length + 10);
  return hasCode && digits.startsWith(code) ? digits.slice(code.length) : digits;
}
