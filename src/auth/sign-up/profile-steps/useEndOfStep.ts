import type { RouteParams } from '@/services/navigation/routes';
import { useCloseScreen, useIsInFront } from '@/services/navigation/screenHooks';

/**
 * Ends a step that another page can open on top of itself: back to that page if it did, else by `moveOn`.
 * Of a save and a skip that are both under way, the later finds the screen gone and does nothing.
 */
export function useEndOfStep(
  { fromDetailScreen, refreshScreen }: RouteParams['IdentityUploadPage'],
  moveOn: (nextStep: string | undefined) => unknown,
) {
  const close = useCloseScreen();
  const isInFront = useIsInFront();
  return (nextStep: string | undefined) => {
    if (!fromDetailScreen) return isInFront() && moveOn(nextStep);
    refreshScreen?.();
    return close();
  };
}
