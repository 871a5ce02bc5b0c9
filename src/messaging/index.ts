// The chat itself and its socket libraries stay behind the route table: nothing here may import them.
export { CallRecordingPlayer } from './bubble/CallRecordingPlayer';
export { loadVirtualNumber, type VirtualNumberReply } from './calls/api';
export { CallsNotAllowedPopup } from './calls/CallRefusedPopups';
export { decideCall } from './calls/decideCall';
export { useStudentCall } from './calls/useStudentCall';
export { VirtualCallPopup, type VirtualCallPopupProps } from './calls/VirtualCallPopup';
export { EmbeddedChat } from './chat/EmbeddedChat';
export { InputRow } from './conversation/InputRow';
export type { ChatOpenParams } from './routes';
export { PaymentScamNotice } from './safety/PaymentScamNotice';
export { SafetyCard } from './safety/SafetyCard';

/** The list of conversations, for the "Messages" tab. */
export const loadNewMessageList = () => import('./threads/NewMessageList').then((m) => m.NewMessageList);

/** An enquiry's messages with their input bar, for a page that embeds them. */
export const loadEnquiryMessageList = () =>
  import('./enquiry/EnquiryMessageList').then((m) => m.EnquiryMessageList);
