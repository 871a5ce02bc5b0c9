import { tellFailedChange } from '@/services/network/changes';
import { Refusal } from '@/services/network/RequestError';
import { showSnackBarMessage } from '@/services/snackBar';
import { markEnquiryFavourite } from './api';
import { savedChanges } from './rowNews';

/**
 * Stars or unstars an enquiry and tells the provider how it went. Never rejects: settles with whether
 * the star has changed. `undo` is for a caller that has shown the new star already.
 */
export async function toggleStar(
  enqId: number | string,
  wasStarred: boolean | undefined,
  undo: () => void = () => undefined,
) {
  try {
    await markEnquiryFavourite(enqId);
    showSnackBarMessage(
      'positive',
      wasStarred ? 'Enquiry is removed from Starred list' : 'Enquiry is added to Starred list',
    );
    savedChanges.send({ enqId: Number(enqId), isStarred: !wasStarred });
    return true;
  } catch (error) {
    undo();
    tellFailedChange(
      error instanceof Refusal ? new Refusal('Unable to mark this enquiry as favourite') : error,
    );
    return false;
  }
}
