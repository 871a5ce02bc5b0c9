const email =
  /^(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}])|(([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$/;
const phone = /^[1-9]\d{9,18}$/;

/** The patterns that forms test their fields against. */
export const inputValidations = {
  fullName: /^[a-zA-Z.' ]{3,}$/,
  email,
  phone,
  internationalOrPhone: /^[6-9]\d{9}$|^[0-9]{10,18}$/,
  dateValidate: /^\d{2}[./-]\d{2}[./-]\d{4}$/,
  time: /^([0-1]?[0-9]|2[0-3]):[0-5][0-9]$/,
  wholeNumber: /^\d+$/,
  floatingNumber: /^\d+(?:\.\d+)?$/,
  moneyValidate: /^\d+(?:\.\d{1,2})?$/,
  notEmpty: /\S$/,
  distanceValidation: /^(0?[1-9]|1[0-9]|2[0-5])$/,
  emailORPhone: new RegExp(`${email.source}|${phone.source}`),
} as const;

/** A row of the table, or a mark for a kind of field that its form checks itself. */
export type ValidationName = keyof typeof inputValidations | 'autocomplete' | 'otp' | 'email-address';

/** Whether the trimmed value passes. Nothing for a name without a row: such a field is not judged here. */
export function passesValidation(name: ValidationName | undefined, value: string | null | undefined) {
  if (!name || !hasRow(name)) return undefined;
  return inputValidations[name].test(value?.trim() ?? '');
}

function hasRow(name: string): name is keyof typeof inputValidations {
  return Object.hasOwn(inputValidations, name);
}
