import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { showSnackBarMessage } from '@/services/snackBar';
import { PopupCard } from '@/widgets';
import { archiveEnquiry, type EnquiryId } from '../api';

export const ARCHIVED = 'Enquiry is successfully moved to Archived Enquiries';

type Props = {
  visible: boolean;
  enquiryId: EnquiryId;
  /** Closes the dialog. It may come when the dialog is closed already, so it must not flip. */
  toggleNotInterested: () => void;
  /** The enquiry is archived. Called also when the provider has left the page meanwhile. */
  goBackonNotInterested: () => void;
};

export function NotInterestedArchiveDialog(props: Props) {
  const { visible, enquiryId, toggleNotInterested, goBackonNotInterested } = props;

  const [archive, isSubmitting] = useSubmitOnce(async () => {
    await archiveEnquiry(enquiryId);
    toggleNotInterested();
    goBackonNotInterested();
    showSnackBarMessage('positive', ARCHIVED);
  });

  return (
    <PopupCard
      visible={visible}
      onClose={toggleNotInterested}
      closeIcon
      title="Are you sure you want to Archive this Enquiry?"
      buttons={[
        { label: 'Yes', onPress: archive, isSubmitting },
        { label: 'Cancel', onPress: toggleNotInterested, outlined: true },
      ]}
    />
  );
}
