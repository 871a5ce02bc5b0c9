import { announceIgnored, announceRead } from '@/enquiries';
import { useLoaded } from '@/services/hooks/useLoaded';
import { logFailure } from '@/services/log';
import { failedWith, Refusal } from '@/services/network/RequestError';
import { showSnackBarMessage } from '@/services/snackBar';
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
  }

  function ignoreAndViewNext(student = 'this student') {
    if (!leaving.isOpen()) return;
    leaving.markListTold();
    leaving.moveOnTo(nextId);
    return ignore(student);
  }

  /** Another student's enquiry is open by the time that this fails, so the provider is told by name. */
  async function ignore(student: string) {
    const tell = (why = '') => {
      announceRead(enquiryId);
      showSnackBarMessage('', `The enquiry from ${student} could not be ignored. ${why}`, undefined, 10_000, {
        text: 'Try again',
        onPress: () => ignore(student),
      });
    };
    try {
      await ignoreEnquiry(enquiryId);
      announceIgnored(enquiryId);
    } catch (error) {
      logFailure('Ignoring an enquiry failed', error);
      if (!failedWith(error, 'sessionEnded')) tell(error instanceof Refusal ? error.words : undefined);
    }
  }

  return { viewNext, ignoreAndViewNext };
}
