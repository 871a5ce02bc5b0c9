import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { type Outcome, tellRefusal } from '@/services/network/outcome';

/** Sends once and tells a refusal. Otherwise it goes on, unless the provider has left in the meantime. */
export function useSaveThen<Args extends unknown[]>(
  save: (...args: Args) => Promise<Outcome>,
  goOn: (...args: Args) => void,
) {
  const isInFront = useIsInFront();
  return useSubmitOnce(async (...args: Args) => {
    const outcome = await save(...args);
    if (!outcome.isDone) tellRefusal(outcome);
    else if (isInFront()) goOn(...args);
  });
}
