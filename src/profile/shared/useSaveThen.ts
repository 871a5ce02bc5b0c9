import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { useIsInFront } from '@/services/navigation/screenHooks';

/** Sends once and goes on, unless the provider has left in the meantime. */
export function useSaveThen<Args extends unknown[]>(
  save: (...args: Args) => Promise<unknown>,
  goOn: (...args: Args) => void,
) {
  const isInFront = useIsInFront();
  return useSubmitOnce(async (...args: Args) => {
    await save(...args);
    if (isInFront()) goOn(...args);
  });
}
