/** Missing, null, "", [] and {} are empty. 0, false, a blank, a function and a date are not. */
export function isEmpty(value: unknown): boolean {
  if (value === undefined || value === null || value === '') return true;
  if (Array.isArray(value)) return value.length === 0;
  return Object.prototype.toString.call(value) === '[object Object]' && Object.keys(value).length === 0;
}

/** The opposite of `isEmpty`, in the form that narrows a type. */
export function isPresent<T>(value: T): value is NonNullable<T> {
  return !isEmpty(value);
}

/** Without its absent fields, so that it wipes nothing out where it is spread over another record. */
export function withoutAbsent<Fields extends object>(fields: Fields): Fields {
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Fields;
}
