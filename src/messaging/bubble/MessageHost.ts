import type { UpdateStateOnBack } from '@/services/navigation/routes';
import type { ChatMessage } from '../chatMessage';
import type { ChatEnquiry, Id } from '../routes';

/** What a chat gives its bubbles. A control whose callback is missing does nothing. */
export type MessageHost = {
  /** Shows the sender's name above texts and files. */
  isBatch?: boolean;
  /** Unknown in a chat that a link opened. */
  seekerName?: string | null;
  seekerMemberId?: Id;
  enquiryId?: Id;
  enquiryItem?: ChatEnquiry & { enqId?: Id };
  latestMessageId?: number;
  showWhatsAppMsgLink?: boolean;
  whatsAppOptdIn?: boolean;
  showCallRecordings?: boolean;
  doGetVirtualCall?: (link?: string) => void;
  showVirtualCallConvertedPopup?: () => void;
  callViaMobData?: () => void;
  onRetryMessage?: (item: ChatMessage) => void;
  deletePendingMessage?: (id: number) => void;
  refreshList?: () => unknown;
  togglewhatAppModal?: () => void;
  updateStateOnBack?: UpdateStateOnBack;
};

export type MessageProps = MessageHost & { item: ChatMessage };
