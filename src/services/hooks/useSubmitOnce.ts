import { useRef, useState } from 'react';
import { useIsInFront } from '../navigation/screenHooks';
import { failedWith, failureText, Refusal, tellFailure } from '../network/RequestError';
import { tellNews } from '../news';
import { currentSnackBar, dismissSnackBar, outdateFailure, type SnackBar } from '../snackBar';
import { useStableCallback } from './useStableCallback';

/**
 * One press, one run: presses are ignored until `action` has settled, and the button returns in every outcome. If it
 * throws, `onFailure` runs, which by default tells the provider, unless the session has ended.
 */
export function useSubmitOnce<Args extends unknown[]>(
  action: (...args: Args) => Promise<unknown>,
  onFailure: (error: unknown) => void = tellFailure,
) {
  const [isSubmitting, setSubmitting] = useState(false);
  // State alone is too slow: both halves of a double tap can come before the next draw.
  const isRunning = useRef(false);
  const toldOfFailure = useRef<SnackBar>(undefined);

  const submit = useStableCallback((...args: Args) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setSubmitting(true);
    outdateFailure();
    void (async () => {
      try {
        await action(...args);
        // What was said of the last try would lie over this one's success.
        if (toldOfFailure.current && toldOfFailure.current === currentSnackBar()) dismissSnackBar();
      } catch (error) {
        if (failedWith(error, 'sessionEnded')) return;
        // What failed may be done all the same, and what is gone must not stay on its page.
        tellNews();
        onFailure(error);
        toldOfFailure.current = currentSnackBar();
      } finally {
        isRunning.current = false;
        setSubmitting(false);
      }
    })();
  });

  return [submit, isSubmitting] as const;
}

/** The `onFailure` of a page that shows a refusal itself. Whoever has left the page is told all the same. */
export function useTellRefusalBy(show: (text: string) => void) {
  const isInFront = useIsInFront();
  return (error: unknown) => {
    if (error instanceof Refusal) show(failureText(error));
    if (!(error instanceof Refusal && isInFront())) tellFailure(error);
  };
}
