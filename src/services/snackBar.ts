import { announce } from '@/platform/accessibility/screenReader';
import { acts } from '@/platform/common/acts';
import { useWatched, Watched } from '@/platform/common/signal';
import { Palette } from '@/theme';
import { type CancelTimer, clock } from './clock';
import { onSessionChange } from './session/sessionNumber';

type SnackBarAction = {
  text: string;
  textColor?: string;
  onPress?: () => void;
  /** What it acts on. Stands under the bar's text. */
  about?: string;
};
export type SnackBar = { tone: 'positive' | 'negative' | 'dark'; text: string; action?: SnackBarAction };

export const UNTIL_DISMISSED = Number.POSITIVE_INFINITY;
export const SOMETHING_WENT_WRONG = 'Oops! Something went wrong. Please try again.';

const TIME_TO_READ = 3000;

const shown = new Watched<{ bar?: SnackBar }>({});
let cancelHiding: CancelTimer | undefined;
let shownAt = 0;

/**
 * Shows the app's one bar, replacing the one before. "positive" is green for two seconds, "negetive"
 * (so spelt) is red until "OK" is pressed, any other kind is dark and takes `duration` and `action`.
 * A red one also goes with whatever the provider presses or types once it could be read.
 */
export function showSnackBarMessage(
  kind: 'positive' | 'negetive' | '',
  text: string | null | undefined,
  onOk?: () => void,
  duration = TIME_TO_READ,
  action?: SnackBarAction,
) {
  if (!text) return;
  if (kind === 'positive') show({ tone: 'positive', text }, 2000);
  else if (kind === 'negetive') {
    show({ tone: 'negative', text, action: { text: 'OK', textColor: Palette.barAction, onPress: onOk } });
  } else show({ tone: 'dark', text, action }, duration);
}

acts.listen(() => {
  if (shown.getState().bar?.tone === 'negative' && clock.moment() - shownAt >= TIME_TO_READ)
    dismissSnackBar();
});

/** The provider tries again: a red bar from before must not outlast what has gone well by then. */
export function outdateFailure() {
  if (shown.getState().bar?.tone !== 'negative') return;
  cancelHiding?.();
  cancelHiding = clock.app.after(shownAt + TIME_TO_READ - clock.moment(), dismissSnackBar);
}

export function dismissSnackBar() {
  show(undefined);
}

// It may name the account's students, and its button would act for the next one.
onSessionChange(dismissSnackBar);

export function currentSnackBar() {
  return shown.getState().bar;
}

/** For the widget that draws the bar. */
export function useSnackBar() {
  return useWatched(shown).bar;
}

function show(bar: SnackBar | undefined, duration = UNTIL_DISMISSED) {
  cancelHiding?.();
  shown.replace({ bar });
  shownAt = clock.moment();
  if (bar) announce(bar.text);
  if (duration !== UNTIL_DISMISSED) cancelHiding = clock.app.after(duration, dismissSnackBar);
}
