import { createSignal } from '@/platform/common/signal';
import { closePage } from '@/platform/outside/browser';
import { clock } from '../clock';
import { inBackground } from '../log';
import { onSessionChange } from '../session/sessionNumber';
import { NavigationService } from './NavigationService';
import type { ParamsArgument, RouteName } from './routes';

/** First screens of somebody who may not see what a link, a notification or a call leads to. */
const TURNED_AWAY: string[] = [
  'HomeScreen',
  'WrongAppScreen',
  'ProfileClosed',
  'Reject',
  'Inactive',
] satisfies RouteName[];

const openings = createSignal();
/** Tells of each target just before it opens. */
export const onOpenFromOutside = openings.listen;

type Opening = {
  name?: RouteName;
  open: () => void;
  /** A student is ringing: any first screen will do. */
  isUrgent?: boolean;
  /** Whoever signs in later may be somebody else. */
  lapsesAt?: number;
};

const TIME_TO_SIGN_IN = 10 * 60_000;

let waiting: Opening | undefined;

/** What was shared comes from the phone and belongs to no account, so it waits for the sign-in. */
function turnAway() {
  if (waiting?.name !== 'ShareContentScreen') waiting = undefined;
  else waiting.lapsesAt ??= clock.moment() + TIME_TO_SIGN_IN;
}

onSessionChange(turnAway);

/** The one door for links, notifications, calls and shared files. The newest target waits for home. */
export function openFromOutside<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  waiting = { name, open: () => NavigationService.openOver(name, params) };
  openWaitingTarget();
}

/** The same door, for what may lead to a web page or take several steps. */
export function actFromOutside(open: () => void, isUrgent?: boolean) {
  waiting = { open, isUrgent };
  openWaitingTarget();
}

/** The root navigator calls this after every change. */
export function openWaitingTarget() {
  if (waiting?.lapsesAt && waiting.lapsesAt < clock.moment()) waiting = undefined;
  const target = waiting;
  if (!target) return;
  const first = NavigationService.openScreens()[0]?.name;
  if (TURNED_AWAY.includes(first ?? '')) return turnAway();
  const hasFirstScreen = first !== undefined && first !== 'AuthLoadingScreen';
  if (NavigationService.isHomeOpen() || (target.isUrgent && hasFirstScreen)) {
    waiting = undefined;
    openings.send();
    // An iPhone would open it under the web page.
    inBackground(closePage().then(target.open), 'Opening what came from outside');
  }
}
