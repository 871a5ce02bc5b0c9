import { createQueue } from '@/platform/common/queue';
import { createSignal } from '@/platform/common/signal';
import { keyValue } from '@/platform/storage/keyValue';
import { secret } from '@/platform/storage/secret';
import { logFailure } from '../log';
import { type Field, jsonText, list } from '../network/fields';

/** One key of the session store. */
type StoredValue<Value, Given = Value> = {
  get(): Promise<Value>;
  /** `undefined` stores nothing, so a server field can be passed as it comes. */
  set(value: Given | null | undefined): Promise<void>;
  /** Reads and writes with no other operation in between. */
  update(change: (value: Value) => Given | undefined): Promise<Value>;
  remove(): Promise<void>;
  /** The value as last read or written. */
  peek(): Value;
};

const SECRET_KEYS = ['ACCESS_TOKEN'];
/** These outlive a sign-out. */
const KEPT_KEYS = ['CALENDAR_COPIED_FOR', 'OPEN_ORDERS', 'PUSH_TOKEN_IS_OUTDATED'];
/** Rejects if it cannot be written. A phone without storage left keeps the others in memory alone. */
const STRICT_KEY = 'OPEN_ORDERS';

const known = new Map<string, string | null>();
/** What was stored could not be removed. It counts for nobody any more. */
let isStoreStale = false;
const changes = createSignal();
/** Operations run in the order of their calls, so a read sees a write that nobody waited for. */
const inTurn = createQueue();

export function storedText(key: string): StoredValue<string | undefined, string | number | boolean> {
  return storedValue(key, (text) => text ?? undefined, asText);
}

/** Text that reads as "" while nothing is stored. */
export function storedTextOrEmpty(key: string): StoredValue<string, string | number> {
  return storedValue(key, (text) => text ?? '', asText);
}

/** True only for the stored text "true". */
export function storedFlag(key: string): StoredValue<boolean, boolean | 'true' | 'false'> {
  return storedValue(key, (text) => text === 'true', asText);
}

/** Setting null clears the value. */
export function storedJson<Value, Given = Value>(key: string): StoredValue<Value | undefined, Given> {
  const decode = (text: string | null) => {
    try {
      return text ? ((JSON.parse(text) as Value | null) ?? undefined) : undefined;
    } catch {
      logFailure(`The stored ${key} is not JSON and counts as absent`);
      return undefined;
    }
  };
  return storedValue<Value | undefined, Given>(key, decode, JSON.stringify);
}

/** What cannot be read is left out, as it is of a reply's list. */
export function storedList<Entry>(
  key: string,
  entry: Field<Entry>,
): StoredValue<Entry[] | undefined, Entry[]> {
  const read = jsonText(list(entry));
  return storedValue(key, (text) => read(text ?? undefined), JSON.stringify);
}

export function clearStoredValues() {
  return inTurn(async () => {
    isStoreStale = false;
    await Promise.all([keyValue.clear(KEPT_KEYS), ...SECRET_KEYS.map((key) => secret.remove(key))]).catch(
      (error) => {
        logFailure('Emptying the session store failed', error);
        isStoreStale = true;
      },
    );
    known.clear();
    changes.send();
  });
}

export const onStoredValueChange = changes.listen;

function storedValue<Value, Given>(
  key: string,
  decode: (text: string | null) => Value,
  encode: (value: Given | null | undefined) => string | undefined,
): StoredValue<Value, Given> {
  const place = () => (SECRET_KEYS.includes(key) ? secret : keyValue);
  const peek = () => decode(known.get(key) ?? null);

  const remember = (text: string | null) => {
    if (known.get(key) === text) return;
    known.set(key, text);
    changes.send();
  };
  const read = async () => {
    const isStale = isStoreStale && !KEPT_KEYS.includes(key);
    if (!known.has(key)) remember(isStale ? null : ((await place().get(key)) ?? null));
    return peek();
  };
  const write = async (text: string | null | undefined) => {
    if (text === undefined) return;
    try {
      await (text === null ? place().remove(key) : place().set(key, text));
    } catch (error) {
      if (key === STRICT_KEY) throw error;
      logFailure(`${key} is kept in memory alone`, error);
    }
    remember(text);
  };

  return {
    peek,
    get: () => inTurn(read),
    set: (value) => {
      const text = encode(value);
      return inTurn(() => write(text));
    },
    update: (change) =>
      inTurn(async () => {
        await write(encode(change(await read())));
        return peek();
      }),
    remove: () => inTurn(() => write(null)),
  };
}

function asText(value: unknown) {
  return value === undefined || value === null ? undefined : String(value);
}
