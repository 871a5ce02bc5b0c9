import type { ChatOpenParams } from '@/messaging';
import type { EnquiryHeader } from '../records/EnquiryHeader';

/** Opens `NewMessageScreen` on the conversation with this enquiry's student. */
export function chatParamsOf(header: EnquiryHeader): ChatOpenParams {
  return {
    messageThreadId: '',
    headerTitle: header.name,
    seekerMemberId: header.seekerMemberId ?? '',
    enquiryItem: { ...header, messageMemberType: 'Enquiry', enquiryId: header.enqId },
  };
}
