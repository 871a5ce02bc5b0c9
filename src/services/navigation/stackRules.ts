import type { RouteRow } from './routes';

/** An open screen; one without a key is yet to be made. */
export type OpenScreen = {
  key?: string;
  name: string;
  params?: object;
  /** Something from outside has put it on top of what the provider was doing. */
  interrupts?: boolean;
};
export type RouteTable = Record<string, Omit<RouteRow, 'screen'> & { screen?: () => Promise<unknown> }>;

/** The stack, bottom first, after a navigation to `target`. */
export function stackAfterNavigating(
  stack: OpenScreen[],
  target: OpenScreen,
  table: RouteTable,
): OpenScreen[] {
  const row = table[target.name];
  if (!row) return stack;

  const activeStack = table[stack[0]?.name ?? '']?.stack;
  // Alone in its stack, so that Back cannot lead from a closed account's notice into the dashboard.
  if (row.stack === 'Loading' || (row.stack !== 'either' && row.stack !== activeStack)) return [target];

  const subject = subjectOf(target, row);
  const position = stack.findLastIndex((screen) => {
    if (row.isStackRoot) return table[screen.name]?.isStackRoot;
    if (screen.name !== target.name) return false;
    if (subject === undefined || subject === null) return true;
    return String(subjectOf(screen, row)) === String(subject);
  });

  const open = stack[position];
  // What is bought leads back to the page below it, so an interruption gets a checkout of its own.
  const isForOther = row.isCheckout && stack.slice(position + 1).some(({ interrupts }) => interrupts);
  if (!open || isForOther) return row.isStackRoot ? [target] : [...stack, target];

  const lasting = Object.entries(open.params ?? {}).filter(([name]) => !row.momentary?.includes(name));
  const params = { ...Object.fromEntries(lasting), ...target.params };
  return [...stack.slice(0, position), { ...open, params, interrupts: open.interrupts || target.interrupts }];
}

/** The stack once a fresh `target` stands in the place of the screen on top, and of its own copy right below. */
export function stackAfterReplacing(
  stack: OpenScreen[],
  target: OpenScreen,
  table: RouteTable,
): OpenScreen[] {
  const below = stack.slice(0, -1);
  const reached = stackAfterNavigating(below, target, table);
  if (reached.length === 1) return reached;
  const isCopyBelow = reached.length === below.length;
  return [...(isCopyBelow ? below.slice(0, -1) : below), target];
}

function subjectOf(screen: OpenScreen, { subject }: Pick<RouteRow, 'subject'>) {
  const params: Record<string, unknown> = { ...screen.params };
  return typeof subject === 'function' ? subject(params) : subject && params[subject];
}
