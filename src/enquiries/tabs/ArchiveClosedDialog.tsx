import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { showToast } from '@/services/showToast';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { PopupCard } from '@/widgets';
import { archiveClosedEnquiries } from '../api';

/** Stays open when the server does not agree, so that the provider can try again. */
export function ArchiveClosedDialog({ onClose }: { onClose: () => void }) {
  const [archiveAllClosed, isSubmitting] = useSubmitOnce(async () => {
    await archiveClosedEnquiries(await StorageUtils.getUserId());
    onClose();
    showToast('All Closed Enquiries are Archived');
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
