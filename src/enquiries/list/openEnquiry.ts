import { navigate } from '@/services/navigation/NavigationService';
import type { UpdateStateOnBack } from '@/services/navigation/routes';
import type { AccountFlags, EnquiryListItem } from '../api';
import type { ListSettings } from './listSettings';

type Opener = Pick<ListSettings, 'from' | 'opensConversation' | 'opensAnswerFlow'> & {
  isTransactionTutor: boolean | undefined;
  /** Of the list's last reply. */
  flags: AccountFlags | undefined;
  itemIndex: number;
  updateStateOnBack: UpdateStateOnBack;
  onRefresh: () => void;
};

/** Opens a row in the page that suits the provider and the enquiry. */
export function openEnquiry(item: EnquiryListItem, opener: Opener) {
  const { from, flags, itemIndex, updateStateOnBack } = opener;
  const enquiry = {
    enquiryId: item.enqId,
    isArchived: false,
    headerTitle: item.name,
    itemIndex,
    updateStateOnBack,
  };
  const details = {
    ...enquiry,
    imageUrl: item.seekerImageUrl,
    numberOfDayLeft: flags?.numberOfDaysLeftForIdCheck,
    date: flags?.idCheckEndDate,
    isExpiryState: flags?.idCheckFlag,
  };

  if (opener.opensAnswerFlow) {
    const type = item.isFree ? 'FREE_ENQUIRY' : 'NEW_ENQUIRY';
    navigate('TransactionEnquiryPage', {
      ...enquiry,
      newEquiryPage: true,
      type,
      onRefresh: opener.onRefresh,
    });
  } else if (opener.isTransactionTutor) {
    navigate('TransactionEnquiryPage', { ...details, enquiryType: item.enquiryStatus, from });
  } else if (opener.opensConversation(item)) {
    navigate('ContactedMessageBoxPage', { ...enquiry, enquiryItem: item, from });
  } else navigate('EnquiryDetailPage', details);
}
