import { announceIgnored } from '@/enquiries';
import { useLoaded } from '@/services/hooks/useLoaded';
import { tellRefusal } from '@/services/network/outcome';
import { tellFailure } from '@/services/network/RequestError';
import { StoreActions, store } from '@/services/store/store';
import { ignoreEnquiry, loadNextEnquiry } from '../api';
import type { TransactionEnquiryParams } from '../routes';
import type { Leaving } from './useLeaving';

export type NextEnquiry = ReturnType<typeof useNextEnquiry>;

/** Working through a list. The next enquiry is looked up at once, so that moving on never waits. */
export function useNextEnquiry(params: TransactionEnquiryParams, leaving: Leaving) {
  const { enquiryId, newEquiryPage, type, onRefresh } = params;
  const { data: nextId } = useLoaded(async () => {
    const id = newEquiryPage ? (await loadNextEnquiry(type, enquiryId)).firstEnquiryId : undefined;
    return typeof id === 'number' || (typeof id === 'string' && id !== '') ? id : undefined;
  });

  function viewNext() {
    if (leaving.isOpen()) leaving.moveOnTo(nextId);
  }

  function ignoreAndViewNext() {
    if (!leaving.isOpen()) return;
    viewNext();
    void ignore();
  }

  async function ignore() {
    const outcome = await ignoreEnquiry(enquiryId).catch(tellFailure);
    if (outcome && !outcome.isDone) return tellRefusal(outcome);
    if (outcome) announceIgnored(enquiryId);
    // Without a reply the enquiry may have been ignored, and charged for, all the same.
    if (onRefresh) onRefresh();
    else store.dispatch(StoreActions.refreshCoins());
  }

  return { viewNext, ignoreAndViewNext };
}
