import type { EndpointName } from '@/services/network/endpointPaths';
import type { ValueOf } from '@/services/network/fields';
import type { ServerReply } from '@/services/network/readReply';
import type { Call, CheckedHandlers } from './feature';
import type { Servers } from './servers';

type Rows = Servers['rows'];
type KeysOf<Union> = Union extends unknown ? keyof Union : never;
type FieldOf<Union, Key> = Union extends unknown ? Union[Key & keyof Union] : never;
type EntryOf<Union> = Union extends readonly (infer Entry)[] ? Entry : never;

/** The endpoints that have a row in some `api.ts` of the app. */
type Declared = KeysOf<Rows> & EndpointName;

/** A value as the server may write it: null for an absent field. */
export type Written<Value> = unknown extends Value
  ? unknown
  : Value extends readonly (infer Entry)[]
    ? readonly Written<Entry>[]
    : Value extends object
      ? { [Key in keyof Value]: Written<Value[Key]> | (undefined extends Value[Key] ? null : never) }
      : Value;

/** A refusal comes without the fields of a success. */
type Answer<Reply> = unknown extends Reply
  ? unknown
  : Reply extends readonly unknown[]
    ? Written<Reply> | (ServerReply & { success: false })
    : Written<Partial<Reply>> & Omit<ServerReply, keyof Reply>;

type Takers<Name, Row = Rows> = Row extends unknown
  ? Name extends keyof Row
    ? (answer: Answer<ValueOf<Row[Name]>>) => void
    : never
  : never;

/** What a handler of the endpoint may answer: it fits every row that the app has for it. */
export type Sent<Name extends Declared> = Takers<Name> extends (answer: infer Fits) => void ? Fits : never;

/** The fields of `Given`, at any depth, that `Read` does not name. */
type Unnamed<Given, Read> = unknown extends Read
  ? never
  : Given extends readonly (infer Entry)[]
    ? Unnamed<Entry, EntryOf<Read>>
    : Given extends object
      ? {
          [Key in keyof Given]-?: Key extends KeysOf<Read>
            ? Unnamed<Given[Key], FieldOf<NonNullable<Read>, Key>>
            : Key;
        }[keyof Given]
      : never;

type Strays<Name, Handle> = Handle extends (call: Call) => infer Given
  ? Unnamed<Awaited<Given>, ValueOf<FieldOf<Rows, Name>> | ServerReply>
  : never;

// Nearly all fields are optional, so another endpoint's reply, or a misspelt field, would fit any row.
type OnlyNamedFields<Handlers> = {
  [Name in keyof Handlers]: Name extends Declared
    ? [Strays<Name, Handlers[Name]>] extends [never]
      ? unknown
      : { sendsFieldsThatNoRowNames: Strays<Name, Handlers[Name]> }
    : { hasNoRowInAnyApi: Name };
};

/** By endpoint constant. What a handler returns is sent as JSON with status 200. */
export function handlers<
  Handlers extends { [Name in Declared]?: (call: Call) => Sent<Name> | Promise<Sent<Name>> },
>(byEndpoint: Handlers & NoInfer<OnlyNamedFields<Handlers>>) {
  return byEndpoint as unknown as CheckedHandlers;
}
