import { tellFailure } from '@/services/network/RequestError';
import { refused } from '@/services/network/readReply';
import { showSnackBarMessage } from '@/services/snackBar';
import { markEnquiryFavourite } from './api';
import { savedChanges } from './rowNews';

/**
 * Stars or unstars an enquiry and tells the provider how it went. Never rejects: settles with whether
 * the star has changed, after which the caller asks the lists to reload.
 */
export async function toggleStar(enqId: number | string, wasStarred: boolean | undefined) {
  try {
    if (refused(await markEnquiryFavourite(enqId), 'status')) {
      showSnackBarMessage('negetive', 'Unable to mark this enquiry as favourite');
      return false;
    }
    showSnackBarMessage(
      'positive',
      wasStarred ? 'Enquiry is removed from Starred list' : 'Enquiry is added to Starred list',
    );
    savedChanges.send({ enqId: Number(enqId), isStarred: !wasStarred });
    return true;
  } catch (error) {
    tellFailure(error);
    return false;
  }
}
