import { useForgetTyping } from '@/platform/common/halfTyped';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { useIsInFront } from '@/services/navigation/screenHooks';

/** Sends once and goes on, unless the provider has left in the meantime. */
export function useSaveThen<Args extends unknown[]>(
  save: (...args: Args) => Promise<unknown>,
  goOn: (...args: Args) => void,
) {
  const isInFront = useIsInFront();
  const forgetTyping = useForgetTyping();
  return useSubmitOnce(async (...args: Args) => {
    await save(...args);
    forgetTyping();
    if (isInFront()) goOn(...args);
  });
}
