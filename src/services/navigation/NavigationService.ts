import type { NavigationAction, NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { isHalfTyped } from '@/platform/common/halfTyped';
import { noteUnseen } from '@/platform/common/touches';
import { loadCode } from '../codeOnDemand';
import { inBackground, logMistake } from '../log';
import type { ParamsArgument, RouteName, RouteParams } from './routes';
import { type OpenScreen, type RouteTable, stackAfterNavigating, stackAfterReplacing } from './stackRules';

type Navigator = Pick<NavigationContainerRef<ParamListBase>, 'getRootState' | 'resetRoot' | 'dispatch'>;
type LiveClassPopup = { getLiveClassEvents(payload?: unknown, fromPush?: boolean): void; hidePopup(): void };

let container: Navigator | undefined;
let table: RouteTable = {};
let liveClassPopup: LiveClassPopup | undefined;
let screensMade = 0;

/** The one way to change screens, inside screens and outside. */
export const NavigationService = {
  navigate,
  /** For a name that comes from a table or from the server. An unknown one opens nothing. */
  navigateByName: (name: string, params?: object) => navigateByName(name, params),

  /** For what comes from outside: it closes no call and nothing half typed, but opens on top. */
  openOver: (name: string, params?: object) => navigateByName(name, params, true),

  /** A fresh screen in the place of the one on top. */
  replace<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
    const open = openScreens();
    show(stackAfterReplacing(open, { name, params, interrupts: open.at(-1)?.interrupts }, table));
  },

  isInCheckout: () => isCheckout(openScreens().at(-1)),

  closeCheckout: () => show(screensOutsideCheckout()),

  /** A fresh screen in the place of the checkout's pages. */
  replaceCheckout<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
    show(stackAfterNavigating(screensOutsideCheckout(), { name, params }, table));
  },

  /** A fresh screen on top of what `popToTop` leaves. A later `useCloseScreen` of a closed screen does nothing. */
  restartAt<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
    const below = belowInterruption();
    show([...below, { name, params, interrupts: below.length > 1 }]);
  },

  /** A fresh screen, with all that was open closed. */
  openAlone<Name extends RouteName>(name: Name, params?: RouteParams[Name]) {
    if (isRoute(name)) show([{ name, params }]);
  },

  pop: () => show(openScreens().slice(0, -1)),
  /** Back to the stack's first screen, or to the work that something from outside has interrupted. */
  popToTop: () => show(belowInterruption()),
  closeAllButTop: () => show(openScreens().slice(-1)),
  close: (key: string) => show(openScreens().filter((screen) => screen.key !== key)),
  openScreens,

  /** Whether a call or something half typed lies between home and the screen on top. */
  isWorkBelow: () => openScreens().slice(1, -1).some(mustStay),

  /** Whether the home shell is at the bottom of the stack. */
  isHomeOpen() {
    const row = table[openScreens()[0]?.name ?? ''];
    return row?.stack === 'App' && row.isStackRoot === true;
  },

  /** Fetches the code of a screen that is likely to come next, so that it opens without a spinner. */
  preload(name: RouteName) {
    const screen = table[name]?.screen;
    if (screen) inBackground(loadCode(screen), `Loading ${name}`);
  },

  setTopLevelNavigator(given: Navigator | null | undefined, routeTable: RouteTable) {
    container = given ?? container;
    table = routeTable;
  },

  setLiveClassPopup(given: LiveClassPopup | null | undefined) {
    liveClassPopup = given ?? liveClassPopup;
  },
  showLiveClassPopup: (payload?: unknown, fromPush?: boolean) =>
    liveClassPopup?.getLiveClassEvents(payload, fromPush),
  hideLiveClassPopup: () => liveClassPopup?.hidePopup(),

  // Part of the documented interface. Nothing here uses it yet.
  dispatch: (action: NavigationAction) => container?.dispatch(action),
  /** `openAlone`, or without a route `pop`. */
  goBack<Name extends RouteName>(name?: Name, params?: RouteParams[Name]) {
    if (name === undefined) NavigationService.pop();
    else NavigationService.openAlone(name, params);
  },
};

/**
 * Opens a route. If it is open already with the same subject, returns to it and merges the parameters;
 * another subject opens on top; a route of the other stack discards this one. Work that something from outside has
 * interrupted stays open.
 */
export function navigate<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  navigateByName(name, params);
}

function navigateByName(name: string, params?: object, isFromOutside = false) {
  // The two stacks' own names stand for their first screens.
  const route = name === 'Auth' ? 'HomeScreen' : name === 'App' ? 'DashboardNavigationDrawer' : name;
  if (!isRoute(route)) return;
  const open = openScreens();
  const target = { name: route, params, interrupts: isFromOutside };
  const stack = stackAfterNavigating(open, target, table);
  const isOtherStack = stack[0]?.key !== open[0]?.key;
  const closed = (isFromOutside ? open : belowInterruption()).slice(stack.length);
  if (isOtherStack || !closed.some(mustStay)) return show(isFromOutside ? withoutAnswered(stack) : stack);
  // Home changes where it is, at the bottom. Else a fresh copy: phones cannot bring an open screen to the top.
  show(table[route]?.isStackRoot ? [...stack, ...closed] : [...open, target]);
}

/** The next notification takes the place of one of its kind, or Back would lead through a whole day of them. */
function withoutAnswered(stack: OpenScreen[]) {
  const isAnswered = (screen: OpenScreen, place: number) =>
    screen.interrupts &&
    screen.name === stack.at(-1)?.name &&
    // Nothing was opened from it.
    stack[place + 1]?.interrupts &&
    !mustStay(screen);
  return stack.filter((screen, place) => !isAnswered(screen, place));
}

/** Whether a screen holds what a later step must not take away: a call, or something half typed. */
const mustStay = ({ key = '', name }: OpenScreen) => isHalfTyped(key) || table[name]?.isCall === true;

/** What the newest interruption leaves open: all up to the work that it has interrupted, or the first screen. */
function belowInterruption() {
  const open = openScreens();
  const interruption = open.findLastIndex(({ interrupts }) => interrupts);
  const work = open.findLastIndex((screen, place) => place < interruption && mustStay(screen));
  return open.slice(0, Math.max(work, 0) + 1);
}

function openScreens(): OpenScreen[] {
  return (container?.getRootState()?.routes ?? []) as OpenScreen[];
}

const isCheckout = (screen?: OpenScreen) => table[screen?.name ?? '']?.isCheckout === true;
const screensOutsideCheckout = () => openScreens().filter((screen) => !isCheckout(screen));

function isRoute(name: string) {
  if (container && !Object.hasOwn(table, name)) logMistake(`No route is named "${name}"`);
  return Object.hasOwn(table, name);
}

function show(stack: OpenScreen[]) {
  const state = container?.getRootState();
  if (!state || stack.length === 0) return;
  noteUnseen();
  const routes = stack.map((screen) => ({ ...screen, key: screen.key ?? `${screen.name}-${++screensMade}` }));
  container?.resetRoot({ ...state, routes, index: routes.length - 1 });
}
