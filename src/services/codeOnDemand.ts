/** A `() => import(…)` that hands back a screen or a tab. */
export type CodeLoader<Code> = () => Promise<Code>;

// Not React's `lazy`: that remembers a failed load for good, and holds a loaded screen back for 300 ms.
const loaded = new WeakMap<CodeLoader<unknown>, unknown>();

/** What the loader has brought already, so that it can be drawn without a spinner first. */
export function loadedCode<Code>(loader: CodeLoader<Code>) {
  return loaded.get(loader) as Code | undefined;
}

export async function loadCode<Code>(loader: CodeLoader<Code>) {
  const code = loadedCode(loader) ?? (await loader());
  loaded.set(loader, code);
  return code;
}
