import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { errorText, refused } from '@/services/network/readReply';
import { tellNews } from '@/services/news';
import { showToast } from '@/services/showToast';
import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '@/services/snackBar';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { PopupCard } from '@/widgets';
import { archiveClosedEnquiries } from '../api';

/** Stays open when the server does not agree, so that the provider can try again. */
export function ArchiveClosedDialog({ onClose }: { onClose: () => void }) {
  const [archiveAllClosed, isSubmitting] = useSubmitOnce(async () => {
    const reply = await archiveClosedEnquiries(await StorageUtils.getUserId());
    if (refused(reply)) return showSnackBarMessage('', errorText(reply) || SOMETHING_WENT_WRONG);
    onClose();
    showToast('All Closed Enquiries are Archived');
    tellNews();
  });

  return (
    <PopupCard
      visible
      title="Are you sure you want to Archive all the Closed Enquiries?"
      onClose={onClose}
      buttons={[
        { label: 'Yes', onPress: archiveAllClosed, isSubmitting },
        { label: 'No', onPress: onClose, outlined: true },
      ]}
    />
  );
}
