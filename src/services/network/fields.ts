/** Reads one field of a reply. Whatever is not of the field's kind counts as absent, so no screen meets it. */
export type Field<Value> = (given: unknown) => Value | undefined;

/** The type that a reader gives, so that a reply is declared once. */
export type ValueOf<Reader> = Reader extends Field<infer Value> ? Value : never;

export const text: Field<string> = (given) =>
  typeof given === 'string' ? given : Number.isFinite(given) ? String(given) : undefined;

/** For a token or a symbol, where a number can only be a mistake. */
export const exactText: Field<string> = (given) => (typeof given === 'string' ? given : undefined);

/** Also for an id that is compared with others: "12" and 12 are then the same. */
export const number: Field<number> = (given) => {
  const read = typeof given === 'string' && given.trim() !== '' ? Number(given) : given;
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined;
};

const GROUPED_DIGITS = /^\s*-?\d{1,3}(,\d{2,3})*,\d{3}(\.\d+)?\s*$/;

/** Money and coins, which may come written out as "1,23,456.50". */
export const amount: Field<number> = (given) =>
  number(typeof given === 'string' && GROUPED_DIGITS.test(given) ? given.replaceAll(',', '') : given);

/** The server writes some flags as 0 and 1. */
export const flag: Field<boolean> = (given) =>
  typeof given === 'boolean' || typeof given === 'number' ? Boolean(given) : undefined;

/** For a flag that only true itself may raise. */
export const exactFlag: Field<boolean> = (given) => (typeof given === 'boolean' ? given : undefined);

/** For ids that go back as they came, and for times, which come as a text or in milliseconds. */
export const textOrNumber: Field<string | number> = (given) =>
  typeof given === 'number' ? number(given) : text(given) || undefined;

/** For what the app only hands on, or asks no more of than whether it is there. */
export const anything: Field<unknown> = (given) => given;

/** A code that the app does not know counts as absent. */
export function oneOf<const Code extends string | number>(...codes: Code[]): Field<Code> {
  return (given) => codes.find((code) => code === given);
}

/** For a field that comes in two shapes. Null is neither. */
export function either<First, Second>(first: Field<First>, second: Field<Second>): Field<First | Second> {
  return (given) => (given === null ? undefined : (first(given) ?? second(given)));
}

/** Where null says something else than an absent field. */
export function orNull<Value>(field: Field<Value>): Field<Value | null> {
  return (given) => (given === null ? null : field(given));
}

/** A text that holds JSON. The value itself is taken too. */
export function jsonText<Value>(field: Field<Value>): Field<Value> {
  return (given) => {
    try {
      return field(typeof given === 'string' ? JSON.parse(given) : given);
    } catch {
      return undefined;
    }
  };
}

/** Entries that cannot be read are left out. Null is an empty list. */
export function list<Entry>(entry: Field<Entry>): Field<Entry[]> {
  return (given) => {
    if (given === null) return [];
    return Array.isArray(given)
      ? given.map((each) => entry(each)).filter((each) => each !== undefined)
      : undefined;
  };
}

/** A list that is one page of a longer one. Whether more follow is told by `sentCount`, not by its length. */
export function page<Entry>(entry: Field<Entry>): Field<Entry[] & { sentCount: number }> {
  return (given) => {
    const entries = list(entry)(given);
    return entries && Object.assign(entries, { sentCount: Array.isArray(given) ? given.length : 0 });
  };
}

/** A record whose keys are data, such as dates or ids. What holds for a `list` holds for it. */
export function dictionary<Entry>(entry: Field<Entry>): Field<Record<string, Entry>> {
  return (given) => {
    if (given === null) return {};
    if (!isRecord(given)) return undefined;
    const entries = Object.entries(given).map(([key, each]) => [key, entry(each)]);
    return Object.fromEntries(entries.filter(([, each]) => each !== undefined));
  };
}

type Needed = { isRequired: true };

/** Without this field its record counts as absent: a list leaves it out, and a whole reply fails. */
export function required<Value>(field: Field<Value>): Field<Value> & Needed {
  return Object.assign((given: unknown) => field(given), { isRequired: true } as const);
}

export type Fields = Record<string, Field<unknown>>;

type RecordOf<Named> = Flat<
  { [Name in keyof Named as Named[Name] extends Needed ? Name : never]: ValueOf<Named[Name]> } & {
    [Name in keyof Named as Named[Name] extends Needed ? never : Name]?: ValueOf<Named[Name]>;
  }
>;
type Flat<Value> = { [Name in keyof Value]: Value[Name] } & {};

/** Fields that are not named stay in the record: other screens, to which it is handed on, may read them. */
export function record<Named extends Fields>(fields: Named): Field<RecordOf<Named>> {
  const named = Object.entries(fields);
  return (given) => {
    if (!isRecord(given)) return undefined;
    const read = { ...given };
    for (const [name, field] of named) {
      if (name in read) read[name] = field(read[name]);
      if ('isRequired' in field && read[name] === undefined) return undefined;
    }
    return read as RecordOf<Named>;
  };
}

/** For a record that is compared as a whole. It holds only what is named, in that order: the rest may differ each time. */
export function strictRecord<Named extends Fields>(fields: Named): Field<RecordOf<Named>> {
  const read = record(fields);
  return (given) => {
    if (!isRecord(given)) return undefined;
    const names = Object.keys(fields).filter((name) => name in given);
    return read(Object.fromEntries(names.map((name) => [name, given[name]])));
  };
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
