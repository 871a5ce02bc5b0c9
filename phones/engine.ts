import vm from 'node:vm';
import type { Untyped } from './screen/views';

export type Engine = ReturnType<typeof createEngine>;

/** By how much the phone's clock differs: every run begins on the same Wednesday morning. */
export const AHEAD = new Date(2027, 2, 17, 10).getTime() - Date.now();

const MISSING_IN_HERMES: Record<string, string> = {
  globalThis: 'WebAssembly SharedArrayBuffer Atomics console FinalizationRegistry Iterator',
  Intl: 'PluralRules RelativeTimeFormat ListFormat DisplayNames Segmenter Locale supportedValuesOf',
  'Intl.DateTimeFormat.prototype': 'formatRange formatRangeToParts',
  'Intl.NumberFormat.prototype': 'formatRange formatRangeToParts',
  Array: 'fromAsync',
  'Array.prototype': 'toSorted',
  'Object.getPrototypeOf(Int8Array.prototype)': 'toReversed toSorted with',
  'ArrayBuffer.prototype': 'resize transfer transferToFixedLength',
  Object: 'groupBy',
  Map: 'groupBy',
  RegExp: 'escape',
};

const LIKE_HERMES = `
  ${Object.entries(MISSING_IN_HERMES)
    .map(([owner, names]) => `for (const name of '${names}'.split(' ')) delete ${owner}[name];`)
    .join('\n')}
  {
    const onlyStandard = (value) =>
      typeof value === 'string' && !/^\\d{4}-\\d\\d|^\\w{3}, .* GMT$/.test(value) ? NaN : value;
    const { parse, now } = Date;
    Date.parse = (text) => parse(onlyStandard(text));
    Date.now = () => now() + ${AHEAD};
    Date = new Proxy(Date, {
      construct: (date, values, kind) =>
        Reflect.construct(date, values.length > 1 ? values : [values.length ? onlyStandard(values[0]) : Date.now()], kind),
    });
  }`;

/** A bare JavaScript engine, without any of Node's or a browser's globals. */
export function createEngine() {
  const globals: Untyped = vm.createContext();
  const json: JSON = vm.runInContext('JSON', globals);
  const faults = new Set<string>();
  const callable: Record<string, Untyped> = {};
  const timers = new Map<number, NodeJS.Timeout>();
  const work = new Set<unknown>();
  let lastTimer = 0;
  let isOn = true;
  let enteredAt = 0;

  function complain(fault: Untyped) {
    if (isOn)
      faults.add(
        String(fault?.stack ?? fault)
          .split('\n')
          .slice(0, 5)
          .join('\n'),
      );
  }

  const guarded =
    <Values extends unknown[]>(run: (...values: Values) => unknown) =>
    (...values: Values) => {
      enteredAt = performance.now();
      try {
        if (isOn) run(...values);
      } catch (error) {
        complain(error);
      }
    };

  const timer =
    (start: typeof setInterval) =>
    (run: (...values: unknown[]) => void, wait = 0, ...values: unknown[]) => {
      timers.set(++lastTimer, start(guarded(run), wait, ...values));
      return lastTimer;
    };
  const clear = (id: number) => clearTimeout(timers.get(id));

  /** Native work that the app is waiting for. */
  function working<Result>(promise: Promise<Result>) {
    work.add(promise);
    return promise.finally(() => work.delete(promise));
  }

  Object.assign(globals, {
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, get: unknown) => Object.assign(callable, { [name]: get }),
    RN$handleException(error: unknown) {
      complain(error);
      return true;
    },
    HermesInternal: {
      hasPromise: () => true,
      enablePromiseRejectionTracker() {},
      getRuntimeProperties: () => ({}),
    },
    nativeLoggingHook: (text: string, level: number) => level >= 2 && complain(text),
    nativePerformanceNow: () => performance.now(),
    setTimeout: timer(setTimeout),
    setInterval: timer(setInterval),
    requestAnimationFrame: (run: (now: number) => void) =>
      timer(setTimeout)(() => run(performance.now()), 16),
    clearTimeout: clear,
    clearInterval: clear,
    cancelAnimationFrame: clear,
    TextEncoder,
    atob,
    btoa,
  });
  vm.runInContext(LIKE_HERMES, globals);

  return {
    globals,
    faults,
    complain,
    guarded,
    working,
    /** When the app's present task began: a slow machine does not move it. */
    now: () => enteredAt,
    workLeft: () => work.size,
    soon: (run: () => void) => void working(new Promise((done) => setImmediate(done)).then(guarded(run))),
    /** A copy made of the app's own arrays and objects. */
    handOver: <Value>(value: Value): Value => json.parse(JSON.stringify(value)),
    emit: guarded((name: string, event: unknown) => callable.RCTDeviceEventEmitter().emit(name, event)),
    switchOff() {
      isOn = false;
      for (const each of timers.values()) clearTimeout(each);
    },
  };
}
