import type { ChatOpenParams } from '@/messaging';
import type { UpdateStateOnBack } from '@/services/navigation/routes';
import type { EnquiryHeader } from '../records/EnquiryHeader';

/** Opens `NewMessageScreen` on the conversation with this enquiry's student. */
export function chatParamsOf(header: EnquiryHeader, updateStateOnBack?: UpdateStateOnBack): ChatOpenParams {
  return {
    messageThreadId: '',
    headerTitle: header.name,
    seekerMemberId: header.seekerMemberId ?? '',
    updateStateOnBack,
    enquiryItem: { ...header, messageMemberType: 'Enquiry', enquiryId: header.enqId },
  };
}
