import type { Untyped } from '../screen/views';
import { ABSENT, expoModules, type Hardware, turboModules } from './modules';
import { createPermissions } from './permissions';
import { SharedObject } from './sharedObject';

export type Asked = { call: string; values: unknown[] }[];

const NO_METHOD = /^(then$|toJSON$|_|\$|[A-Z]|is[A-Z][a-z]*$)/;
/** How the worklets library knows a native object, which it must not copy. */
const NATIVE_MARK = 'REANIMATED_MAGIC_KEY';

/** The globals through which the bundle reaches native code. */
export function nativeGlobals(hardware: Hardware, asked: Asked) {
  const { engine, screen } = hardware;

  function lenient(name: string, written: Untyped) {
    const constants = engine.handOver(written.constants ?? {});
    const events = new SharedObject();
    const module = {
      // React Native's kind is only told the event's name.
      addListener: (event: string, listener = () => {}) => events.addListener(event, listener),
      getConstants: () => constants,
      ...constants,
      ...written,
    };
    return new Proxy(module, {
      has: (_module, key) => key in module || key === NATIVE_MARK,
      get: (_module, key) =>
        key in module || typeof key !== 'string' || NO_METHOD.test(key)
          ? module[key]
          : async (...values: unknown[]) => void asked.push({ call: `${name}.${key}`, values }),
    });
  }

  const lenientAll = (table: object) =>
    Object.fromEntries(Object.entries(table).map(([name, written]) => [name, lenient(name, written)]));
  const noteCall = (call: string) => void asked.push({ call, values: [] });
  const permissions = createPermissions(hardware, noteCall);
  const turbo = {
    ...lenientAll(turboModules(hardware, asked, permissions)),
    NativeReactNativeFeatureFlagsCxx: answeringAll(undefined),
  };
  const expo = lenientAll(expoModules(hardware, noteCall, permissions));

  const heardOf = new Set([...Object.keys(turbo), ...Object.keys(expo), ...ABSENT]);
  const registry = (modules: Record<string, unknown>, table: string) =>
    new Proxy(modules, {
      get(_modules, name) {
        if (typeof name !== 'string') return undefined;
        if (!heardOf.has(name)) {
          heardOf.add(name);
          engine.complain(
            `The native module ${name} is unknown: add it to ${table} in phones/native/modules.ts`,
          );
        }
        return modules[name];
      },
    });

  return {
    nativeModuleProxy: registry(turbo, 'turboModules'),
    nativeFabricUIManager: screen.uiManager,
    expo: {
      modules: registry(expo, 'expoModules'),
      EventEmitter: SharedObject,
      NativeModule: SharedObject,
      SharedObject,
      SharedRef: SharedObject,
      uuidv4: () => crypto.randomUUID(),
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    __nativeComponentRegistry__hasComponent: () => true,
    __workletsModuleProxy: worklets(engine.handOver),
    __reanimatedModuleProxy: answeringAll([]),
  };
}

const answeringAll = (answer: unknown) => new Proxy({}, { get: () => () => answer });

/** Worklets run on a second engine, which this phone lacks: they are accepted and never run. */
function worklets(handOver: (value: object) => object) {
  const keep = (copy?: unknown) => ({ [NATIVE_MARK]: true, copy });
  function unwrap(kept: Untyped): unknown {
    const copy = kept?.[NATIVE_MARK] && 'copy' in kept ? kept.copy : kept;
    if (Array.isArray(copy)) return copy.map(unwrap);
    if (copy === kept || !copy || typeof copy !== 'object') return copy;
    return Object.assign(
      handOver({}),
      ...Object.entries(copy).map(([key, part]) => ({ [key]: unwrap(part) })),
    );
  }
  const written: Untyped = {
    createShareable: (_engine: unknown, first: unknown) =>
      Object.defineProperty(keep(), 'getSync', { get: () => () => unwrap(first), set() {} }),
    synchronizableGetBlocking: () => false,
    synchronizableGetDirty: () => false,
  };
  return new Proxy(written, { get: (_written, key) => written[key] ?? keep });
}
