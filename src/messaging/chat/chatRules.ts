import { isEmpty } from '@/services/isEmpty';
import { textOf } from '@/services/textFormats';
import type { ChatEnquiry, Id } from '../routes';

type BlockState = 'none' | 'byMe' | 'byOther' | 'unknown';

export function blockStateOf(blockedMemberId: Id | null | undefined, peer: Id, ownId: Id): BlockState {
  if (isEmpty(blockedMemberId)) return 'none';
  if (String(blockedMemberId) === String(peer)) return 'byMe';
  return String(blockedMemberId) === String(ownId) ? 'byOther' : 'unknown';
}

/** Where the number to call comes from. */
export function phoneSourceOf({ enquiryId, messageMemberType }: ChatEnquiry, isTransactionTutor: boolean) {
  if (isEmpty(enquiryId) || messageMemberType === 'Student') return 'student';
  if (isTransactionTutor) return 'masked';
  return messageMemberType === 'Enquiry' ? 'enquiry' : 'student';
}

/** The page that the chat's title leads to. */
export function profilePageOf({ enquiryId, enquiryStatus }: ChatEnquiry, isTransactionTutor: boolean) {
  if (isEmpty(enquiryId) || enquiryStatus === 'HIRED') return 'LiveStudentView';
  if (isTransactionTutor) return 'TransactionEnquiryPage';
  return enquiryStatus === 'CONTACTED' ? 'ContactedMessageBoxPage' : 'EnquiryDetailPage';
}

/** Which number in which message a call link stands for. */
export function callLinkDetails(link = ''): { messageId?: string; index?: string } {
  const pairs = (link.split('?')[1] ?? '').split('&').map((pair) => pair.split('='));
  const valueOfName = (wanted: string) => pairs.find(([name]) => name === wanted)?.[1];
  const messageId = valueOfName('msgId');
  return messageId === undefined ? {} : { messageId, index: valueOfName('index') };
}

/** The line under a student's name, in the chat's header and in the thread list. */
export function subjectOf({ enquiryType, masterClassTitle, messageMemberType, categoryName }: ChatEnquiry) {
  if (enquiryType === 'MASTER_CLASS') return masterClassTitle ?? '';
  return joined(messageMemberType, categoryName);
}

export const joined = (...parts: unknown[]) => parts.map(textOf).filter(Boolean).join(' - ');
