import { announceIgnored } from '@/enquiries';
import { useLoaded } from '@/services/hooks/useLoaded';
import { tellRefusal } from '@/services/network/outcome';
import { tellFailure } from '@/services/network/RequestError';
import { ignoreEnquiry, loadNextEnquiry } from '../api';
import type { TransactionEnquiryParams } from '../routes';
import type { Leaving } from './useLeaving';

export type NextEnquiry = ReturnType<typeof useNextEnquiry>;

/** Working through a list. The next enquiry is looked up at once, so that moving on never waits. */
export function useNextEnquiry(params: TransactionEnquiryParams, leaving: Leaving) {
  const { enquiryId, newEquiryPage, type } = params;
  const { data: nextId } = useLoaded(async () =>
    newEquiryPage ? (await loadNextEnquiry(type, enquiryId)).firstEnquiryId : undefined,
  );

  function viewNext() {
    if (!leaving.isOpen()) return;
    leaving.moveOnTo(nextId);
    leaving.reloadList();
  }

  async function ignoreAndViewNext() {
    if (!leaving.isOpen()) return;
    leaving.moveOnTo(nextId);
    const outcome = await ignoreEnquiry(enquiryId).catch(tellFailure);
    if (outcome?.isDone) announceIgnored(enquiryId);
    else if (outcome) tellRefusal(outcome);
    // Without a reply the enquiry may have been ignored, and charged for, all the same.
    leaving.reloadList();
  }

  return { viewNext, ignoreAndViewNext };
}
