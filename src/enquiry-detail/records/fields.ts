/** Reads one field of a reply. Whatever is not of the field's kind counts as absent, so no screen meets it. */
type Field<Value> = (given: unknown) => Value | undefined;

export type ValueOf<Reader> = Reader extends Field<infer Value> ? Value : never;

export const text: Field<string> = (given) =>
  typeof given === 'string' ? given : Number.isFinite(given) ? String(given) : undefined;

export const number: Field<number> = (given) => {
  const read = typeof given === 'string' && given.trim() !== '' ? Number(given) : given;
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined;
};

/** The server writes some flags as 0 and 1. */
export const flag: Field<boolean> = (given) =>
  typeof given === 'boolean' || typeof given === 'number' ? Boolean(given) : undefined;

/** For ids, which go back as they came, and for times, which come as a text or in milliseconds. */
export const textOrNumber: Field<string | number> = (given) =>
  typeof given === 'number' ? number(given) : text(given) || undefined;

export function list<Entry>(entry: Field<Entry>): Field<Entry[]> {
  return (given) => (Array.isArray(given) ? given.flatMap((each) => entry(each) ?? []) : undefined);
}

/** Fields that are not named stay in the record: other screens, to which it is handed on, may read them. */
export function record<Fields extends Record<string, Field<unknown>>>(fields: Fields) {
  return (given: unknown) => {
    if (typeof given !== 'object' || given === null || Array.isArray(given)) return undefined;
    const read: Record<string, unknown> = { ...given };
    for (const [name, field] of Object.entries(fields)) if (name in read) read[name] = field(read[name]);
    return read as { [Name in keyof Fields]?: ValueOf<Fields[Name]> };
  };
}
