import { navigate } from '@/services/navigation/NavigationService';
import type { UpdateStateOnBack } from '@/services/navigation/routes';
import type { AccountFlags, EnquiryListItem } from '../api';

type Opener = {
  isTransactionTutor: boolean | undefined;
  /** Of the list's last reply. */
  flags: AccountFlags | undefined;
  itemIndex: number;
  updateStateOnBack: UpdateStateOnBack;
};

/** Opens a row in the page that suits the provider and the enquiry. */
export type OpenEnquiry = (item: EnquiryListItem, opener: Opener) => void;

export const isContacted = (item: EnquiryListItem) => item.enquiryStatus === 'CONTACTED';
export const isInContact = (item: EnquiryListItem) =>
  isContacted(item) || Boolean(item.isBrivoloLive && item.isStudentAllowedToContactTutor);

/** What every page is told of its row. */
export const rowParamsOf = (item: EnquiryListItem, { itemIndex, updateStateOnBack }: Opener) => ({
  enquiryId: item.enqId,
  isArchived: false,
  headerTitle: item.name,
  itemIndex,
  updateStateOnBack,
});

/** `from` names the list to the page. `opensConversation` holds for a provider who is not a transaction tutor. */
export function openingFrom(
  from: 'all' | 'contacted' | undefined,
  opensConversation: (item: EnquiryListItem) => boolean,
): OpenEnquiry {
  return (item, opener) => {
    const enquiry = rowParamsOf(item, opener);
    const details = {
      ...enquiry,
      numberOfDayLeft: opener.flags?.numberOfDaysLeftForIdCheck,
      date: opener.flags?.idCheckEndDate,
      isExpiryState: opener.flags?.idCheckFlag,
    };

    if (opener.isTransactionTutor) {
      navigate('TransactionEnquiryPage', { ...details, from });
    } else if (opensConversation(item)) {
      navigate('ContactedMessageBoxPage', { ...enquiry, enquiryItem: item, from });
    } else navigate('EnquiryDetailPage', details);
  };
}
